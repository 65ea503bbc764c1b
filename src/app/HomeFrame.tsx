import { useEffect, useState } from 'react'
import { isForced } from '../core/guard.ts'
import { useSite } from '../services/configuration.ts'
import { type Panel, useNavigation } from '../services/navigation.ts'
import { useSignedIn } from '../services/session.ts'
import { fetchPiece, Piece } from '../ui/Piece.tsx'
import { BottomBar } from './BottomBar.tsx'
import { ChatButton } from './ChatButton.tsx'
import styles from './HomeFrame.module.css'
import { PageHost, useShownPage } from './PageHost.tsx'
import { panels } from './panels.ts'
import { likelyNext } from './screens.ts'
import { TopBar } from './TopBar.tsx'

const balanceStrip = () => import('../features/auth/BalanceStrip.tsx')

/** What stands around every page. */
export function HomeFrame() {
  const { panel } = useNavigation()
  const withBar = useSite().settings?.isMobileBottomBar ?? false
  // Whoever has to give something first is led nowhere else.
  const free = !isForced(useShownPage())
  const withBalance = useSignedIn() && free
  const [opened, setOpened] = useState<Panel[]>([])
  useEffect(() => {
    // A page whose code is there already answers a tap at once.
    const idle = requestIdleCallback(() => void Promise.allSettled(likelyNext.map((piece) => fetchPiece(piece))))
    return () => cancelIdleCallback(idle)
  }, [])
  // A panel that was open once stays, so that it can leave as calmly as it came.
  if (panel && !opened.includes(panel)) setOpened([...opened, panel])
  return (
    <>
      <div className={styles.frame} data-frame data-panel={panel} data-bar={withBar || undefined}>
        <TopBar />
        {withBalance && <Piece of={balanceStrip} props={{}} placeholder={<div className={styles.balance} />} />}
        <main>
          <PageHost />
        </main>
      </div>
      {withBar ? <BottomBar /> : free && <ChatButton />}
      {opened.map((name) => (
        <Piece key={name} of={panels[name]} props={{ open: panel === name }} placeholder={null} />
      ))}
    </>
  )
}
