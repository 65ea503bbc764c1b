import { Dialog } from '@base-ui/react/dialog'
import { useEffect, useRef, useState } from 'react'
import type { Game } from '@/core/game.ts'
import { useTranslate } from '@/services/language.ts'
import { askToSignInHere, openPage } from '@/services/navigation.ts'
import { isSignedIn } from '@/services/session.ts'
import { IconButton } from '@/ui/IconButton.tsx'
import { Picture } from '@/ui/Picture.tsx'
import { pauseTaps } from '@/ui/pauseTaps.ts'
import { Spinner } from '@/ui/Spinner.tsx'
import { requestGameLaunch, requestSubGameLaunch } from './api.ts'
import styles from './LaunchCard.module.css'
import { enterGame, handleLaunchError } from './launch.ts'
import { isPokerApp } from './openGame.ts'

export interface LaunchCardProps {
  game: Game
  /** Closes the card. Returns false if it was closed already. */
  onClose: () => boolean
  /** The game is being launched already, so the card shows no buttons. */
  starting?: boolean
}

export default function LaunchCard({ game, onClose, starting = false }: LaunchCardProps) {
  const t = useTranslate()
  const name = game.name || game.provider
  const card = useRef<HTMLDivElement>(null)
  const [busy, setBusy] = useState(starting)
  useEffect(pauseTaps, [])

  const play = async (demo: boolean) => {
    if (!demo && !isSignedIn()) {
      onClose()
      await askToSignInHere()
      return
    }
    setBusy(true)
    try {
      const reply = await (game.hasDemo === undefined ? requestGameLaunch(game) : requestSubGameLaunch(game, demo))
      if (onClose()) enterGame(game, reply)
    } catch (failure) {
      setBusy(false)
      await handleLaunchError(game, failure, 'Warning', card.current !== null)
    }
  }

  return (
    <Dialog.Root open disablePointerDismissal={busy} onOpenChange={(open) => void (open || onClose())}>
      <Dialog.Portal>
        <Dialog.Backdrop className="backdrop" />
        <Dialog.Popup ref={card} className={`dialog ${styles.card}`}>
          <div className={styles.game}>
            <Picture
              className={styles.picture}
              src={game.picture}
              alt=""
              eager
              fallback={<strong className={`${styles.picture} ${styles.initial}`}>{name.charAt(0)}</strong>}
            />
            <div className={styles.names}>
              <p className={styles.studio}>{game.provider}</p>
              <Dialog.Title className={styles.name}>{name}</Dialog.Title>
            </div>
            <IconButton icon="close" label={t('Close')} onClick={onClose} />
          </div>
          {busy ? (
            <div className={styles.busy}>
              <Spinner />
              {t('The game is starting')}
            </div>
          ) : (
            <div className={styles.actions}>
              {game.hasDemo && (
                <button type="button" className={styles.demo} onClick={() => void play(true)}>
                  {t('Demo')}
                </button>
              )}
              {isPokerApp(game) && (
                <button type="button" className={styles.demo} onClick={() => openPage('pokerApp')}>
                  {t('Poker app')}
                </button>
              )}
              <button type="button" className={styles.play} onClick={() => void play(false)}>
                {t('Play now')}
              </button>
            </div>
          )}
        </Dialog.Popup>
      </Dialog.Portal>
    </Dialog.Root>
  )
}
