import { readFileSync } from 'node:fs'
import babel from '@rolldown/plugin-babel'
import react, { reactCompilerPreset } from '@vitejs/plugin-react'
import { defineConfig } from 'vitest/config'

const brand = JSON.parse(readFileSync(`brands/${process.env.BRAND ?? 'demo'}.json`, 'utf8'))

export default defineConfig({
  base: './',
  define: { __BRAND__: JSON.stringify(brand) },
  plugins: [
    { name: 'brand-name', transformIndexHtml: (html) => html.replaceAll('%BRAND%', brand.name) },
    react(),
    babel({ presets: [reactCompilerPreset()] })
  ],
  // Web views below this version lack `color-mix` and nesting, which the style sheets use.
  build: { target: 'chrome120', cssTarget: 'chrome120', assetsInlineLimit: 0 },
  test: {
    include: ['src/**/*.test.{ts,tsx}', 'demo-site/**/*.test.ts'],
    environment: 'node',
    env: { TZ: 'Asia/Jakarta' }
  }
})
