import { copyFileSync, existsSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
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
// What the app keeps belongs to this phone: a backup would carry a player's session to another one.
change('android/app/src/main/AndroidManifest.xml', [[/android:allowBackup="true"/, 'android:allowBackup="false"']])

const sdk = process.env.ANDROID_HOME ?? process.env.ANDROID_SDK_ROOT
if (process.argv.includes('--project-only')) console.log('The Android project is in android/.')
else if (!sdk) console.log('The Android project is in android/. For the package, set ANDROID_HOME to an Android SDK.')
else if (run('android/gradlew --project-dir android assembleRelease')) {
  console.log('The package is in android/app/build/outputs/apk/release/.')
} else process.exit(1)

function change(file: string, replacements: [RegExp, string][]): void {
  let text = readFileSync(file, 'utf8')
  for (const [pattern, replacement] of replacements) {
    if (!pattern.test(text)) throw new Error(`${file} has no ${pattern}`)
    text = text.replace(pattern, replacement)
  }
  writeFileSync(file, text)
}
