import { globSync, readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import babel from '@rolldown/plugin-babel'
import react, { reactCompilerPreset } from '@vitejs/plugin-react'
import { defineConfig } from 'vitest/config'
import { minWebViewVersion } from './capacitor.config.ts'

const brand = JSON.parse(readFileSync(`brands/${process.env.BRAND ?? 'demo'}.json`, 'utf8'))
// `npm start` and `npm run android -- --try`: the demo site also takes the place of the configuration database.
const { DEMO_SITE } = process.env
if (DEMO_SITE !== undefined) Object.assign(brand, { identityUrl: DEMO_SITE, databaseUrl: DEMO_SITE })

// The app fetches the built-in themes as files. Imported, they would be in the script that has to load first.
const themeFiles = globSync('src/theme/{presets,families/*}/*.json')
const filesByFamily = Object.groupBy(themeFiles, (file) => file.split('/').at(-2) ?? '')

const code = globSync(['index.html', 'src/**/*.{css,ts,tsx}']).map((file) => readFileSync(file, 'utf8'))
const codeWords = new Set(code.flatMap((text) => text.match(/\w+/g) ?? []))

/** A theme without the keys that the app does not use. They are most of it, and would delay the start. */
function usedTheme(file: string): string {
  const json = JSON.parse(readFileSync(file, 'utf8'))
  const used = (palette: object) => Object.fromEntries(Object.entries(palette).filter(([key]) => codeWords.has(key)))
  return JSON.stringify(json.colorPallet ? { ...json, colorPallet: used(json.colorPallet) } : used(json))
}

export default defineConfig({
  base: './',
  resolve: { alias: { '@': fileURLToPath(new URL('src', import.meta.url)) } },
  // Otherwise Vite also looks for packages in the page that `npm run android` has built.
  optimizeDeps: { entries: 'index.html' },
  // `npm run android` and the journeys write there, and the page would reload each time.
  server: { watch: { ignored: ['**/android/**', '**/.cache/**'] } },
  define: {
    __BRAND__: JSON.stringify(brand),
    __THEMES__: JSON.stringify(filesByFamily, (_, value) =>
      Array.isArray(value)
        ? value.map((file) => Number.parseInt(file.split('/').at(-1), 10)).sort((a, b) => a - b)
        : value
    )
  },
  plugins: [
    {
      name: 'page',
      transformIndexHtml: (html) =>
        html.replaceAll('%BRAND%', () => brand.name).replace('%MIN_WEB_VIEW%', `${minWebViewVersion}`)
    },
    {
      name: 'themes',
      generateBundle() {
        for (const file of themeFiles)
          this.emitFile({ type: 'asset', fileName: file.replace('src/', ''), source: usedTheme(file) })
      }
    },
    {
      // The comment makes the browser compile all functions while the script loads, not one by one when they are called.
      name: 'compile-early',
      generateBundle: {
        order: 'post',
        handler(_, bundle) {
          for (const chunk of Object.values(bundle))
            if (chunk.type === 'chunk') chunk.code = `//# allFunctionsCalledOnLoad\n${chunk.code}`
        }
      }
    },
    react(),
    babel({ presets: [reactCompilerPreset()] })
  ],
  build: {
    target: `chrome${minWebViewVersion}`,
    cssTarget: `chrome${minWebViewVersion}`,
    assetsInlineLimit: 0,
    // Every WebView that the app supports can preload modules itself.
    modulePreload: { polyfill: false },
    // Capacitor's Firebase plugins import it for the browser. The app uses them on phones only, so it is not installed.
    rolldownOptions: { external: /^firebase\// },
    // Lists imported modules only. A font that a style sheet imports would be missing.
    license: { fileName: 'licences.md' }
  },
  // For the unit tests: the "main" file of the Firebase plugins needs the missing package at once, the "module" does not.
  ssr: { resolve: { mainFields: ['module', 'main'] } },
  test: {
    include: ['src/**/*.test.{ts,tsx}', 'demo-site/**/*.test.ts'],
    environment: 'node',
    env: { TZ: 'Asia/Jakarta' }
  }
})
