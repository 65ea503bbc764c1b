import { registerHooks } from 'node:module'

// Imports of the app's own code say "@/core/read.ts". The bundler knows that by itself; Node.js learns it here.
registerHooks({
  resolve: (specifier, context, next) =>
    next(
      specifier.startsWith('@/') ? new URL(`../src/${specifier.slice(2)}`, import.meta.url).href : specifier,
      context
    )
})
