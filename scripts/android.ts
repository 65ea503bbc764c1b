import { copyFileSync, existsSync, globSync, mkdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import config from '../capacitor.config.ts'
import { run } from './shell.ts'

// Makes the Android project of a brand anew, and its package where the Android SDK is at hand.

const name = process.env.BRAND ?? 'demo'
const brand = JSON.parse(readFileSync(`brands/${name}.json`, 'utf8'))

rmSync('android', { recursive: true, force: true })
if (!run('vite build --logLevel warn') || !run('cap add android')) process.exit(1)

change('android/app/build.gradle', [
  [/versionCode \d+/, `versionCode ${brand.build}`],
  [/versionName "[^"]*"/, `versionName "${brand.version}"`]
])
// Google sign-in needs its own libraries, and the brand's file from its Firebase project.
change('android/variables.gradle', [[/ext \{/, 'ext {\n    rgcfaIncludeGoogle = true']])
const services = `brands/${name}.google-services.json`
if (existsSync(services)) copyFileSync(services, 'android/app/google-services.json')
else console.log(`Without ${services} nobody can sign in with Google.`)
change('android/app/src/main/AndroidManifest.xml', [
  // What the app keeps belongs to this phone: a backup would carry a player's session to another one.
  [/android:allowBackup="true"/, 'android:allowBackup="false"'],
  [/\s+android:roundIcon="[^"]*"/, '']
])
setIcon()
if (!brand.databaseUrl)
  console.log(`brands/${name}.json names no configuration database: on a phone the app finds no site.`)

const sdk = process.env.ANDROID_HOME ?? process.env.ANDROID_SDK_ROOT
if (process.argv.includes('--project-only')) console.log('The Android project is in android/.')
else if (!sdk) console.log('The Android project is in android/. For the package, set ANDROID_HOME to an Android SDK.')
else if (run('android/gradlew --project-dir android assembleRelease')) {
  console.log(
    'The package is in android/app/build/outputs/apk/release/. Phones take it once it is signed with your key.'
  )
} else process.exit(1)

/** The brand's picture in place of the template's, and one ground from the tap on it to the app's own splash. */
function setIcon(): void {
  const own = `brands/${name}.png`
  if (!existsSync(own)) console.log(`Without ${own} the app has the icon of the demo.`)
  const resources = 'android/app/src/main/res'
  for (const folder of globSync(`${resources}/{drawable,mipmap}*`)) rmSync(folder, { recursive: true })
  mkdirSync(`${resources}/mipmap-xxxhdpi`)
  mkdirSync(`${resources}/mipmap-anydpi-v26`)
  for (const file of ['ic_launcher', 'picture'])
    copyFileSync(existsSync(own) ? own : 'brands/demo.png', `${resources}/mipmap-xxxhdpi/${file}.png`)
  // Phones cut a shape of their own out of the middle, two thirds wide.
  writeFileSync(
    `${resources}/mipmap-anydpi-v26/ic_launcher.xml`,
    `<?xml version="1.0" encoding="utf-8"?>
<adaptive-icon xmlns:android="http://schemas.android.com/apk/res/android">
    <background android:drawable="@mipmap/picture" />
    <foreground><inset android:drawable="@mipmap/picture" android:inset="16.7%" /></foreground>
</adaptive-icon>
`
  )
  const ground = config.backgroundColor
  change(`${resources}/values/styles.xml`, [
    [
      /<item name="android:background">@drawable\/splash<\/item>/,
      `<item name="windowSplashScreenBackground">${ground}</item>
        <item name="windowSplashScreenAnimatedIcon">@mipmap/ic_launcher</item>`
    ],
    [
      /<item name="android:background">@null<\/item>/,
      `$&\n        <item name="android:windowBackground">${ground}</item>`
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
