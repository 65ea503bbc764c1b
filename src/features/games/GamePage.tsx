import { useEffect } from 'react'
import type { PageArgs } from '../../services/navigation.ts'
import { WebPage } from '../../ui/WebPage.tsx'
import { refreshBalance } from '../auth/api.ts'

/** A running game. What was won or lost there shows when the player comes back. */
export default function GamePage({ args: { content = '', title = '' } }: { args: PageArgs }) {
  useEffect(() => () => void refreshBalance(), [])
  return <WebPage address={content} title={title} />
}
