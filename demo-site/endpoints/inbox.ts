import { playersOnly } from '../players.ts'
import type { AddEndpoints } from '../site.ts'

const addEndpoints: AddEndpoints = (site) => {
  site.get('/api/ajaxCheckMsgs', playersOnly, (context) =>
    context.json({ inboxCnt: 3, notiCnt: 1, memoblinkstate: true, notiblinkState: false })
  )
}

export default addEndpoints
