import { useQuery } from '@tanstack/react-query'
import type { ArgsOf } from '@/core/pages.ts'
import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { useRoute } from '@/services/route.ts'
import { Button } from '@/ui/Button.tsx'
import { Detail, DetailList } from '@/ui/DetailList.tsx'
import { EmptyState } from '@/ui/EmptyState.tsx'
import { QueryContent } from '@/ui/QueryContent.tsx'
import { confirmDelivery, type WonPrize, wonPrizes } from '../api.ts'
import gift from '../art/gift.svg'
import { leavePage } from '../leavePage.ts'
import { NoticeDialog } from '../NoticeDialog.tsx'
import { PrizePicture } from '../PrizePicture.tsx'
import { type Programme, programmeOf } from '../programmes.ts'
import { openDialog } from '../RewardsDialog.tsx'
import { RewardsPageFrame } from '../RewardsPageFrame.tsx'
import { useRewardAction } from '../rewardAction.tsx'
import { shared } from '../shared.ts'
import { addresses, deliveryTo } from './addresses.ts'
import styles from './DeliverPrizePage.module.css'
import { findPrize } from './findPrize.ts'

export default function DeliverPrizePage({ args }: { args: Partial<ArgsOf<'deliverPrize'>> }) {
  const t = useTranslate()
  const programme = programmeOf(args.programme)
  return (
    <RewardsPageFrame title={t('rewards_deliver_prize_title')}>
      <QueryContent query={useQuery(wonPrizes(programme))}>
        {(prizes) => {
          const prize = findPrize(prizes, args.prize)
          return prize ? <Delivery programme={programme} prize={prize} /> : <EmptyState>{t('noDataMsg')}</EmptyState>
        }}
      </QueryContent>
    </RewardsPageFrame>
  )
}

export const showShippingNotice = (message = ''): void =>
  openDialog(NoticeDialog, {
    title: 'rewards_ship_out_prize_soon',
    text: message ? { literal: message } : 'rewards_delivery_tracking_notice',
    picture: gift
  })

function Delivery({ programme, prize }: { programme: Programme; prize: WonPrize }) {
  const t = useTranslate()
  const { id, isAddressFixed, confirm, trackingNumber, status } = prize
  const book = useQuery(addresses)
  const { run, busy } = useRewardAction(
    async () => {
      const here = useRoute.getState()
      const message = await confirmDelivery(programme, id)
      leavePage(here, () => showShippingNotice(message))
    },
    { name: `confirm ${id}`, programme }
  )
  return (
    <>
      <section className={`${shared.panel} ${styles.details}`}>
        <header className={styles.head}>
          <h2>{t('rewards_delivery_details')}</h2>
          {!isAddressFixed && (
            <button
              type="button"
              className={shared.link}
              onClick={() => openPage('deliveryAddresses', { programme, prize: id })}
            >
              {t('rewards_change')}
            </button>
          )}
        </header>
        {prize.address ? (
          <DeliveryDetails address={prize.address} />
        ) : (
          // If no address was chosen for the prize, the site uses the default one.
          <QueryContent query={book}>
            {(all) => {
              const usual = all.find(({ isDefault }) => isDefault)
              return usual ? (
                <DeliveryDetails address={deliveryTo(usual.fields)} />
              ) : (
                <p className={shared.note}>{t('rewards_no_address_found')}</p>
              )
            }}
          </QueryContent>
        )}
      </section>
      <PrizeTicket prize={prize} />
      {!confirm && (
        <section className={shared.panel}>
          <DetailList>
            <Detail label={t('status')}>{status}</Detail>
            {trackingNumber && (
              <Detail label={t('Tracking number')} copy={trackingNumber}>
                {trackingNumber}
              </Detail>
            )}
          </DetailList>
        </section>
      )}
      {confirm && (
        <Button busy={busy} disabled={!prize.address && !book.data} onClick={() => void run()}>
          {t(confirm.literal ? confirm : 'rewards_confirm_to_deliver')}
        </Button>
      )}
    </>
  )
}

function DeliveryDetails({ address }: { address: NonNullable<WonPrize['address']> }) {
  const t = useTranslate()
  return (
    <DetailList>
      <Detail label={t('rewards_recipient_name')}>{address.name}</Detail>
      <Detail label={t('rewards_contact_number')}>{address.mobile}</Detail>
      <Detail label={t('rewards_email')}>{address.email}</Detail>
      <Detail label={t('rewards_address')}>{address.address}</Detail>
    </DetailList>
  )
}

function PrizeTicket({ prize: { name, picture, quantity, order, time } }: { prize: WonPrize }) {
  const t = useTranslate()
  return (
    <div className={styles.ticket}>
      <section className={`${shared.panel} ${shared.tornBelow} ${styles.upper}`}>
        <h2>{t('rewards_lucky_draw_prize')}</h2>
        <div className={styles.prize}>
          <PrizePicture src={picture} className={styles.picture} />
          <div>
            <strong>{name}</strong>
            <p className={shared.note}>{t('rewards_quantity')}</p>
            <p>{quantity}</p>
          </div>
        </div>
      </section>
      <dl className={`${shared.panel} ${shared.tornAbove} ${styles.lower}`}>
        {[
          [t('rewards_ticket_number'), order],
          [t('rewards_month_of_event'), time],
          [t('rewards_type_of_prize'), t('rewards_special_prize')]
        ].map(([label, value]) => (
          <div key={label}>
            <dt className={shared.note}>{label}</dt>
            <dd>{value || '-'}</dd>
          </div>
        ))}
      </dl>
    </div>
  )
}
