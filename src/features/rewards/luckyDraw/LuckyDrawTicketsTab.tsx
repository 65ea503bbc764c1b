import { useQuery } from '@tanstack/react-query'
import { useTranslate } from '@/services/language.ts'
import { QueryContent } from '@/ui/QueryContent.tsx'
import { ArchedTitle } from '../ArchedTitle.tsx'
import { balances, type DrawPrize, drawPrizes } from '../api.ts'
import ticket from '../art/ticket.svg'
import { Coins } from '../Coins.tsx'
import { PrizePicture } from '../PrizePicture.tsx'
import { shared } from '../shared.ts'
import { GetTickets } from './GetTickets.tsx'
import styles from './LuckyDrawTicketsTab.module.css'

export function LuckyDrawTicketsTab() {
  const t = useTranslate()
  const draw = useQuery(drawPrizes)
  const tickets = useQuery(balances).data?.tickets ?? draw.data?.tickets ?? 0
  return (
    <div className={styles.ticket}>
      <section className={`${shared.panel} ${styles.balance}`} aria-label={t('rewards_lucky_draw_tickets')}>
        <img src={ticket} alt="" width={92} height={92} className={shared.bobbing} />
        <p>{t('rewards_you_have')}</p>
        <strong className={styles.count}>
          <Coins kind="tickets" fallback={draw.data?.tickets} />
        </strong>
        <h2>{t('rewards_lucky_draw_tickets')}</h2>
        {tickets > 0 && <p className={shared.note}>{t('rewards_lucky_draw_auto_join')}</p>}
      </section>
      <section className={`${shared.panel} ${shared.deep} ${shared.tornBelow} ${styles.more}`}>
        <h3>{t('rewards_get_more_tickets_by')}</h3>
        <GetTickets />
      </section>
      <section className={`${shared.panel} ${shared.tornAbove} ${styles.prizes}`}>
        <h2>
          <ArchedTitle>{t('rewards_lucky_draw')}</ArchedTitle>
        </h2>
        <QueryContent query={draw}>
          {({ prizes }) => (
            <>
              {prizes.length === 0 && <p className={styles.none}>{t('rewards_no_prizes_available')}</p>}
              {prizes.map((prize, index) => (
                // biome-ignore lint/suspicious/noArrayIndexKey: prizes have no id, and two may have the same name
                <Prize key={index} prize={prize} />
              ))}
            </>
          )}
        </QueryContent>
        <p className={styles.small}>{t('rewards_all_prizes_rewarded')}</p>
      </section>
    </div>
  )
}

function Prize({ prize: { rank, name, picture, quantity } }: { prize: DrawPrize }) {
  return (
    <article className={styles.prize}>
      {rank && (
        <h3 className={styles.ribbon}>
          <ArchedTitle onRibbon>{rank}</ArchedTitle>
        </h3>
      )}
      <span className={styles.stage}>
        <PrizePicture src={picture} className={styles.picture} />
        {quantity > 1 && <b className={styles.quantity}>x{quantity}</b>}
      </span>
      <strong>{name}</strong>
    </article>
  )
}
