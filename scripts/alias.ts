import { registerHooks } from 'node:module'

// Lets Node.js resolve imports such as "@/core/read.ts". For the app, Vite does this.
registerHooks({
  resolve: (specifier, context, next) =>
    next(
      specifier.startsWith('@/') ? new URL(`../src/${specifier.slice(2)}`, import.meta.url).href : specifier,
      context
    )
})
