import { useState } from 'react'
import { useTranslate } from '@/services/language.ts'
import { Button } from '@/ui/Button.tsx'
import { Dialog } from '@/ui/Dialog.tsx'
import { IconButton } from '@/ui/IconButton.tsx'
import { RadioCards } from '@/ui/RadioCards.tsx'
import { SearchField } from '@/ui/SearchField.tsx'
import { Tabs } from '@/ui/Tabs.tsx'
import styles from './GameFilter.module.css'

interface Props {
  type: string
  search: string
  /** The number of games that the search has found. */
  found: number
  onType: (type: string) => void
  onSearch: (search: string) => void
  /** The types that the site has for the studio's games. */
  types: string[]
}

export function GameFilter({ type, search, found, onType, onSearch, types }: Props) {
  const t = useTranslate()
  const [searching, setSearching] = useState<boolean>()
  const [choice, setChoice] = useState<string>()
  const tabs = [
    { value: 'new', label: t('newSlots') },
    { value: 'top', label: t('topSlots') },
    { value: 'all', label: t('allSlots') }
  ]
  const apply = () => {
    onType(choice || 'all')
    setChoice(undefined)
  }
  return (
    <div className={styles.bar}>
      {searching ? (
        <>
          <IconButton icon="back" label={t('Close search')} onClick={() => setSearching(false)} />
          <SearchField autoFocus value={search} onChange={onSearch} found={found} />
        </>
      ) : (
        <>
          <div className={styles.tabs}>
            <Tabs label={t('selectFilter')} value={type.toLowerCase()} onChange={onType} items={tabs} />
          </div>
          <IconButton
            icon="search"
            label={t('Search')}
            // After the search has closed, the focus returns to the button that opened it.
            autoFocus={searching === false}
            data-on={search !== '' || undefined}
            onClick={() => setSearching(true)}
          />
          <IconButton
            icon="filter"
            label={t('selectFilter')}
            data-on={!tabs.some(({ value }) => value === type.toLowerCase()) || undefined}
            onClick={() => setChoice(types.find((known) => known.toLowerCase() === type.toLowerCase()) ?? '')}
          />
        </>
      )}
      <Dialog
        open={choice !== undefined}
        onClose={() => setChoice(undefined)}
        title={t('selectFilter')}
        colours="gameFilter"
        actions={<Button onClick={apply}>{t('Apply')}</Button>}
      >
        <RadioCards
          label={t('Games')}
          value={choice ?? ''}
          onChange={setChoice}
          options={[
            { value: '', label: t('allSlots') },
            ...types.map((value) => ({ value, label: t({ literal: value }) }))
          ]}
        />
      </Dialog>
    </div>
  )
}
