import { useQuery } from '@tanstack/react-query'
import type { TextKey } from '@/locales/keys.ts'
import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { refresh } from '@/services/refresh.ts'
import { Button } from '@/ui/Button.tsx'
import { Icon } from '@/ui/Icon.tsx'
import { QueryContent } from '@/ui/QueryContent.tsx'
import { useAction } from '@/ui/useAction.ts'
import { type MegaPrize, megaPrizes } from '../api.ts'
import gift from '../art/gift.svg'
import goldCoin from '../art/gold-coin.svg'
import { Coins } from '../Coins.tsx'
import { openCheckIn } from '../checkIn/CheckInDialog.tsx'
import { addresses } from '../delivery/addresses.ts'
import { shared } from '../shared.ts'
import { MegaPrizeCard } from './MegaPrizeCard.tsx'
import styles from './MegaPrizeList.module.css'

export function MegaPrizeList() {
  const t = useTranslate()
  const reload = useAction(refresh)
  const offer = useQuery(megaPrizes)
  // Loaded now, so that `hasDefaultAddress()` knows the addresses when the player buys a prize.
  useQuery(addresses)
  return (
    <>
      <section className={`${shared.panel} ${styles.balanceCard}`}>
        <p>{t('rewards_redeem_gold_description')}</p>
        <div className={styles.trade} aria-hidden>
          <img src={goldCoin} alt="" width={56} height={56} className={shared.bobbing} />
          <Icon name="forward" size={22} />
          <img src={gift} alt="" width={52} height={52} />
        </div>
        <p className={styles.balance}>
          <strong>
            <Coins kind="gold" fallback={offer.data?.gold} />
          </strong>
          {t('rewards_gold_coins')}
        </p>
        <Button onClick={() => openCheckIn('mega-prize')}>{t('Check-In')}</Button>
        <button type="button" className={shared.link} onClick={() => openPage('howToGetGoldCoins')}>
          {t('rewards_how_to_get_gold_coins')}
        </button>
      </section>
      <QueryContent query={offer}>
        {({ prizes }) => (
          <>
            <Prizes title="rewards_available_prizes" prizes={prizes.filter(({ quantity }) => quantity > 0)} />
            <Prizes title="rewards_fully_redeemed_prizes" prizes={prizes.filter(({ quantity }) => quantity < 1)} />
            <Button variant="secondary" className={styles.refresh} busy={reload.busy} onClick={() => void reload.run()}>
              <Icon name="refresh" size={18} />
              {t('rewards_load_more')}
            </Button>
          </>
        )}
      </QueryContent>
    </>
  )
}

function Prizes({ title, prizes }: { title: TextKey; prizes: MegaPrize[] }) {
  const t = useTranslate()
  if (prizes.length === 0)
    return title === 'rewards_available_prizes' && <p className={styles.none}>{t('rewards_no_prizes_available')}</p>
  return (
    <section className={styles.section}>
      <h2>{t(title)}</h2>
      <ul className={`staggered ${styles.grid}`}>
        {prizes.map((prize, index) => (
          <MegaPrizeCard key={prize.id || index} prize={prize} />
        ))}
      </ul>
    </section>
  )
}
