import { copyFileSync, existsSync, globSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import config, { minSdkVersion } from '../capacitor.config.ts'
import { run } from './shell.ts'

// Creates the Android project of a brand. If there is an Android SDK, also builds the package.

const name = process.env.BRAND ?? 'demo'
const brand = JSON.parse(readFileSync(`brands/${name}.json`, 'utf8'))
// With `--try`, the app uses the demo site of this computer, over a USB cable.
const isTry = process.argv.includes('--try')
const sitePort = process.env.PORT ?? '4100'
const settings: Record<string, string> = isTry ? { DEMO_SITE: `http://127.0.0.1:${sitePort}` } : {}

const icon = `brands/${name}.png`
if (existsSync(icon) && !isIcon(readFileSync(icon))) {
  console.error(`${icon} must be a square PNG with at least 512 pixels on each side.`)
  process.exit(1)
}

rmSync('android', { recursive: true, force: true })
if (!run('vite build --logLevel warn', settings) || !run('cap add android', settings)) process.exit(1)

change('android/app/build.gradle', [
  // By default, every release is checked by Android's lint. Nobody writes code in this generated project.
  [/android \{/, '$&\n    lint { checkReleaseBuilds = false }'],
  [/versionCode \d+/, `versionCode ${brand.build}`],
  [/versionName "[^"]*"/, `versionName "${brand.version}"`]
])
change('android/variables.gradle', [
  [/minSdkVersion = \d+/, `minSdkVersion = ${minSdkVersion}`],
  // Adds the libraries for Google sign-in.
  [/ext \{/, 'ext {\n    rgcfaIncludeGoogle = true']
])
// Capacitor's template gives Gradle 1.5 GB, which is not enough for the libraries of Firebase.
change('android/gradle.properties', [[/-Xmx1536m/, '-Xmx4g -XX:MaxMetaspaceSize=1g']])
const services = `brands/${name}.google-services.json`
if (existsSync(services)) copyFileSync(services, 'android/app/google-services.json')
else console.log(`Without ${services}, Google sign-in and push messages do not work.`)
change('android/app/src/main/AndroidManifest.xml', [
  // A backup or a transfer to a new phone would contain the session of the player.
  [
    /android:allowBackup="true"/,
    'android:allowBackup="false"\n        android:dataExtractionRules="@xml/data_extraction_rules"'
  ],
  [/\s+android:roundIcon="[^"]*"/, ''],
  // From Android 9 on, plain http is forbidden by default. The demo site has no https.
  [/<application/, `$&\n        android:usesCleartextTraffic="${isTry}"`],
  [/<manifest /, '$&xmlns:tools="http://schemas.android.com/tools" '],
  // The plug-in for external pages asks for the camera, and each of these pages could then use it. Photos do not need this.
  [/<\/manifest>/, `${withoutPermission('CAMERA')}$&`],
  // The plug-in for notifications asks for it. The app shows them at once, not at a set time.
  [/<\/manifest>/, `${withoutPermission('SCHEDULE_EXACT_ALARM')}$&`]
])
keepDataOnPhone()
extendActivity()
setIcon()
if (!isTry) {
  const missing = ['identityUrl', 'databaseUrl'].filter((setting) => !brand[setting])
  if (missing.length > 0)
    console.log(`brands/${name}.json has no ${missing.join(' and no ')}: on a phone the app finds no site.`)
}

const gradle = 'android/gradlew --project-dir android'
const sdk = process.env.ANDROID_HOME ?? process.env.ANDROID_SDK_ROOT
if (process.argv.includes('--project-only')) console.log('The Android project is in android/.')
else if (!sdk) console.log('The Android project is in android/. For the package, set ANDROID_HOME to an Android SDK.')
else if (isTry) {
  if (!run(`${gradle} installDebug`)) process.exit(1)
  console.log(`The app is on the phone. It needs "adb reverse tcp:${sitePort} tcp:${sitePort}" to find the demo site.`)
} else if (run(`${gradle} assembleRelease`)) {
  console.log('The package is in android/app/build/outputs/apk/release/. Sign it with your key, as the README shows.')
} else process.exit(1)

function withoutPermission(name: string): string {
  return `    <uses-permission android:name="android.permission.${name}" tools:node="remove" />\n`
}

function extendActivity(): void {
  const [activity = ''] = globSync('android/app/src/main/java/**/MainActivity.java')
  change(activity, [
    [/com\.getcapacitor\.BridgeActivity/, 'app.player.PlayerActivity'],
    [/extends BridgeActivity/, 'extends PlayerActivity']
  ])
}

/** From Android 12 on, `allowBackup` does not prevent a transfer from phone to phone. */
function keepDataOnPhone(): void {
  const domains = ['root', 'file', 'database', 'sharedpref', 'external']
  const excludes = [...domains, ...domains.slice(0, 4).map((domain) => `device_${domain}`)]
    .map((domain) => `        <exclude domain="${domain}" path="." />`)
    .join('\n')
  writeFileSync(
    'android/app/src/main/res/xml/data_extraction_rules.xml',
    `<?xml version="1.0" encoding="utf-8"?>
<data-extraction-rules>
    <cloud-backup>
${excludes}
    </cloud-backup>
    <device-transfer>
${excludes}
    </device-transfer>
</data-extraction-rules>
`
  )
}

/** Android would stretch or blur another picture, or fail without naming this file. */
function isIcon(file: Buffer): boolean {
  if (file.length < 24 || file.toString('latin1', 1, 4) !== 'PNG') return false
  const [width, height] = [file.readUInt32BE(16), file.readUInt32BE(20)]
  return width === height && width >= 512
}

/** Sets the icon of the brand. Its background, Android's splash screen and the splash of the app have the same colour. */
function setIcon(): void {
  if (!existsSync(icon)) console.log(`Without ${icon} the app has the icon of the demo.`)
  const resources = 'android/app/src/main/res'
  for (const folder of globSync(`${resources}/{drawable,mipmap}*`)) rmSync(folder, { recursive: true })
  mkdirSync(`${resources}/mipmap-xxxhdpi`)
  mkdirSync(`${resources}/mipmap-anydpi-v26`)
  for (const file of ['ic_launcher', 'picture'])
    copyFileSync(existsSync(icon) ? icon : 'brands/demo.png', `${resources}/mipmap-xxxhdpi/${file}.png`)
  const background = config.backgroundColor
  change(`${resources}/values/ic_launcher_background.xml`, [[/#[\dA-F]{6}/i, `${background}`]])
  // Android shows only the middle two thirds of an icon, in a circle or another shape.
  writeFileSync(
    `${resources}/mipmap-anydpi-v26/ic_launcher.xml`,
    `<?xml version="1.0" encoding="utf-8"?>
<adaptive-icon xmlns:android="http://schemas.android.com/apk/res/android">
    <background android:drawable="@color/ic_launcher_background" />
    <foreground><inset android:drawable="@mipmap/picture" android:inset="16.7%" /></foreground>
</adaptive-icon>
`
  )
  change(`${resources}/values/styles.xml`, [
    [
      /<item name="android:background">@drawable\/splash<\/item>/,
      `<item name="windowSplashScreenBackground">${background}</item>
        <item name="windowSplashScreenAnimatedIcon">@mipmap/ic_launcher</item>`
    ],
    [
      /<item name="android:background">@null<\/item>/,
      `$&\n        <item name="android:windowBackground">${background}</item>`
    ]
  ])
}

function change(file: string, replacements: [RegExp, string][]): void {
  let text = readFileSync(file, 'utf8')
  for (const [pattern, replacement] of replacements) {
    if (!pattern.test(text)) throw new Error(`${file} has no ${pattern}`)
    text = text.replace(pattern, replacement)
  }
  writeFileSync(file, text)
}
