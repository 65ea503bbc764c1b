import { stream } from 'hono/streaming'
import { addChoice } from '../controls.ts'
import type { AddEndpoints } from '../site.ts'
import type { World } from '../world.ts'

// Updates of the app, and the package that installs them.

const release = addChoice('release', 'Versions of the app', {
  none: 'The app is up to date',
  offered: 'A newer one is offered',
  required: 'Only a newer one works'
})

/** The fields of the configuration that announce an update. */
export function versionUpdate(world: World): object {
  const min_supported_version = { none: 0, offered: 1, required: 2 }[release(world)]
  return min_supported_version ? { version_update: { template: 'new', min_supported_version, version_code: 2 } } : {}
}

const pieces = 100
const piece = new Uint8Array(65_536)

const addEndpoints: AddEndpoints = (server) => {
  // Takes 3 s, so that the progress of the download can be seen. The file is not a real package.
  server.get('/download/demoplay.apk', (context) => {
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
