import { useQuery } from '@tanstack/react-query'
import { useState } from 'react'
import type { ArgsOf } from '@/core/pages.ts'
import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { showAlert, showToast } from '@/services/popups.ts'
import { queryClient } from '@/services/queryClient.ts'
import { goBack, useRoute } from '@/services/route.ts'
import { Button } from '@/ui/Button.tsx'
import { Icon } from '@/ui/Icon.tsx'
import { QueryContent } from '@/ui/QueryContent.tsx'
import { confirmDelivery, wonPrizes } from '../api.ts'
import { leavePage } from '../leavePage.ts'
import { programmeOf } from '../programmes.ts'
import { RewardsPageFrame } from '../RewardsPageFrame.tsx'
import { useRewardAction } from '../rewardAction.tsx'
import { shared } from '../shared.ts'
import { type Address, addresses, addressLine, chooseAddress, deleteAddress, maxAddresses } from './addresses.ts'
import { showShippingNotice } from './DeliverPrizePage.tsx'
import styles from './DeliveryAddressBookPage.module.css'
import { findPrize } from './findPrize.ts'

/** The player can edit the addresses, and choose one for a prize. */
export default function DeliveryAddressBookPage({ args }: { args: Partial<ArgsOf<'deliveryAddresses'>> }) {
  const t = useTranslate()
  const programme = programmeOf(args.programme)
  const { prize: prizeId = '' } = args
  const prize = findPrize(useQuery(wonPrizes(programme)).data ?? [], prizeId)
  const query = useQuery(addresses)
  const [selectedId, setSelectedId] = useState<string>()
  const book = query.data ?? []
  const chosen =
    book.find(({ id }) => id === selectedId) ??
    book.find(({ isDefault }) => isDefault) ??
    // If the selected address was deleted, select the first one.
    (selectedId === undefined ? undefined : book[0])

  const choose = useRewardAction(
    async (address: Address) => {
      const here = useRoute.getState()
      // Right after a purchase, `prizeId` is the id in the catalogue, and the list may not have the new prize yet.
      const isListed = prize?.id === prizeId
      const latest = isListed ? prize : findPrize(await queryClient.fetchQuery(wonPrizes(programme)), prizeId)
      await chooseAddress(address, programme, prizeId)
      // Only a new prize is sent at once.
      const isNew = latest !== undefined && latest.id !== prizeId
      if (isNew && latest.confirm) await confirmDelivery(programme, prizeId)
      leavePage(here, () => (isNew ? showShippingNotice() : showToast('The prize goes to this address.')))
    },
    { name: 'choose address', programme }
  )
  const remove = useRewardAction(({ id }: Address) => deleteAddress(id), { name: 'delete address', programme })
  const confirmRemoval = async (address: Address) => {
    const confirmed = await showAlert({
      tone: 'warning',
      title: 'rewards_delete_address',
      body: { literal: address.fields.address },
      confirm: 'Delete',
      cancel: 'rewards_cancel'
    })
    if (confirmed) await remove.run(address)
  }
  const busy = choose.busy || remove.busy
  return (
    <RewardsPageFrame title={t('rewards_delivery_details')}>
      {prize && <p className={styles.prize}>{t('Where shall we send your {prize}?', { prize: prize.name })}</p>}
      <QueryContent query={query}>
        {() => (
          <>
            {book.length === 0 && <p className={`${shared.panel} ${styles.none}`}>{t('rewards_no_address_found')}</p>}
            <ul className={styles.list}>
              {book.map((address) => (
                <AddressCard
                  key={address.id}
                  address={address}
                  chosen={address === chosen}
                  busy={busy}
                  onPick={() => setSelectedId(address.id)}
                  onMakeDefault={prizeId ? () => void choose.run(address) : undefined}
                  onDelete={() => void confirmRemoval(address)}
                  onEdit={() => openPage('deliveryAddress', { programme, prize: prizeId, address: address.id })}
                />
              ))}
            </ul>
            {book.length < maxAddresses && (
              <button
                type="button"
                className={styles.add}
                onClick={() => openPage('deliveryAddress', { programme, prize: prizeId })}
              >
                <Icon name="add" />
                {t('rewards_add_address')}
              </button>
            )}
          </>
        )}
      </QueryContent>
      <div className={styles.actions}>
        <Button variant="secondary" onClick={goBack}>
          {t('rewards_cancel')}
        </Button>
        <Button
          busy={choose.busy}
          disabled={!chosen || !prizeId || remove.busy}
          onClick={() => chosen && void choose.run(chosen)}
        >
          {t('rewards_confirm')}
        </Button>
      </div>
    </RewardsPageFrame>
  )
}

interface CardProps {
  address: Address
  chosen: boolean
  busy: boolean
  onPick: () => void
  /** Absent if the page was opened without a prize: the site sets a default address only together with one. */
  onMakeDefault?: () => void
  onDelete: () => void
  onEdit: () => void
}

function AddressCard({ address, chosen, busy, onPick, onMakeDefault, onDelete, onEdit }: CardProps) {
  const t = useTranslate()
  const { full_name, mobile } = address.fields
  return (
    <li className={`${shared.panel} ${styles.card}`} data-chosen={chosen || undefined}>
      <label className={styles.pick}>
        <input type="radio" name="address" checked={chosen} onChange={onPick} />
        <span className={styles.text}>
          <span>
            <strong>{full_name}</strong> | {mobile}
          </span>
          <span className={shared.note}>{addressLine(address.fields)}</span>
          {address.isDefault && <b className={styles.default}>{t('rewards_default_address')}</b>}
        </span>
      </label>
      <div className={styles.links}>
        {!address.isDefault && (
          <>
            <button type="button" className={shared.link} disabled={busy || !onMakeDefault} onClick={onMakeDefault}>
              {t('rewards_set_default')}
            </button>
            <button type="button" className={shared.link} disabled={busy} onClick={onDelete}>
              {t('rewards_delete')}
            </button>
          </>
        )}
        <button type="button" className={shared.link} disabled={busy} onClick={onEdit}>
          {t('rewards_edit')}
        </button>
      </div>
    </li>
  )
}
