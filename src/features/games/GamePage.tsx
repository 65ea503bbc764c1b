import { useEffect } from 'react'
import { gamePageRule } from '@/core/links.ts'
import { refreshBalance } from '@/features/wallet/api.ts'
import { useConfiguration } from '@/services/configuration.ts'
import { openPage, type PageArgs } from '@/services/navigation.ts'
import { WebPage } from '@/ui/WebPage.tsx'

/** A running game. What was won or lost there shows when the player comes back. */
export default function GamePage({ args: { content = '', title = '' } }: { args: PageArgs }) {
  const siteAddress = useConfiguration((state) => state.remote?.baseUrl ?? '')
  useEffect(() => {
    // Its address alone, without a game, leads nowhere.
    if (content === '') openPage('Home')
    return () => void refreshBalance()
  }, [content])
  return <WebPage address={content} title={title} rule={gamePageRule(siteAddress)} ask />
}
