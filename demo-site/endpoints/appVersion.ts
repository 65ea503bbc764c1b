import { stream } from 'hono/streaming'
import { addControl } from '../controls.ts'
import type { AddEndpoints } from '../site.ts'
import { perWorld, type World } from '../world.ts'

// New versions of the app, and the package to install them from.

const releases = {
  none: { says: 'The app is up to date' },
  offered: {
    says: 'A newer one is offered',
    version_update: { template: 'new', min_supported_version: 1, version_code: 2 }
  },
  required: {
    says: 'Only a newer one works',
    version_update: { template: 'new', min_supported_version: 2, version_code: 2 }
  }
}

const chosen = perWorld(() => ({ release: 'none' as keyof typeof releases }))

/** What the configuration says about it; nothing as long as there is no news. */
export function newVersion(world: World): object {
  const { says: _, ...record } = releases[chosen(world).release]
  return record
}

const pieces = 100
const piece = new Uint8Array(65_536)

const addEndpoints: AddEndpoints = (site) => {
  // Takes a few seconds, so that one can see it grow. No phone would install it.
  site.get('/download/demoplay.apk', (context) => {
    context.header('Content-Type', 'application/vnd.android.package-archive')
    context.header('Content-Length', String(pieces * piece.length))
    return stream(context, async (file) => {
      for (let sent = 0; sent < pieces && !file.aborted; sent++) {
        await file.write(piece)
        await file.sleep(30)
      }
    })
  })
}

export default addEndpoints

addControl({
  name: 'release',
  title: 'Versions of the app',
  options: Object.fromEntries(Object.entries(releases).map(([name, { says }]) => [name, says])),
  chosen: (world) => chosen(world).release,
  change: (world, wanted) => {
    chosen(world).release = wanted as keyof typeof releases
  }
})
