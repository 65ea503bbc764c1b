import { globSync, readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import babel from '@rolldown/plugin-babel'
import react, { reactCompilerPreset } from '@vitejs/plugin-react'
import { defineConfig } from 'vitest/config'
import { minWebViewVersion } from './capacitor.config.ts'

const brand = JSON.parse(readFileSync(`brands/${process.env.BRAND ?? 'demo'}.json`, 'utf8'))
// A package to try on a phone finds its configuration where it finds its site.
const { STAND_IN_SITE } = process.env
if (STAND_IN_SITE) Object.assign(brand, { identityUrl: STAND_IN_SITE, databaseUrl: STAND_IN_SITE })

// The built-in looks are files of their own that the app fetches by name: as imports they would fill its first script.
const looks = globSync('src/theme/{presets,families/*}/*.json')
const numbers = Object.groupBy(looks, (file) => file.split('/').at(-2) ?? '')

const code = globSync(['index.html', 'src/**/*.{css,ts,tsx}']).map((file) => readFileSync(file, 'utf8'))
const words = new Set(code.flatMap((text) => text.match(/\w+/g) ?? []))

/** A look without the values that nothing in the app names: they are most of it, and would only hold up the start. */
function lookInUse(file: string): string {
  const json = JSON.parse(readFileSync(file, 'utf8'))
  const inUse = (palette: object) => Object.fromEntries(Object.entries(palette).filter(([key]) => words.has(key)))
  return JSON.stringify(json.colorPallet ? { ...json, colorPallet: inUse(json.colorPallet) } : inUse(json))
}

export default defineConfig({
  base: './',
  resolve: { alias: { '@': fileURLToPath(new URL('src', import.meta.url)) } },
  // A new Android project is no reason to load the page anew.
  server: { watch: { ignored: ['**/android/**'] } },
  define: {
    __BRAND__: JSON.stringify(brand),
    __LOOKS__: JSON.stringify(numbers, (_, value) =>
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
      name: 'looks',
      generateBundle() {
        for (const file of looks)
          this.emitFile({ type: 'asset', fileName: file.replace('src/', ''), source: lookInUse(file) })
      }
    },
    {
      // Browsers then compile a script while it arrives, not function by function while the player waits.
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
    // Lists imported modules only: a font that a style sheet imports would be missing.
    license: { fileName: 'licences.md' }
  },
  test: {
    include: ['src/**/*.test.{ts,tsx}', 'demo-site/**/*.test.ts'],
    environment: 'node',
    env: { TZ: 'Asia/Jakarta' }
  }
})
