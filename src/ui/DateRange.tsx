import { type DayRange, dayText, type NamedRange, statementRanges } from '@/core/dates.ts'
import { useConfiguration } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { Button } from './Button.tsx'
import styles from './DateRange.module.css'
import { DialogField } from './DialogField.tsx'
import { Lazy } from './Lazy.tsx'

const calendar = () => import('./Calendar.tsx')

interface Props {
  label: string
  value: DayRange | undefined
  onChange: (range: DayRange) => void
  /** Each of them has a button. */
  ranges?: (now: Date) => NamedRange[]
  /** Shows all ranges and the calendar, even if the site has switched them off. */
  allChoices?: boolean
  error?: string
  hint?: string
  disabled?: boolean
}

const textOf = ({ from, to }: DayRange) => `${dayText(from)} - ${dayText(to)}`

/** Some sites offer only the first three ranges and no calendar. */
export function DateRange({ label, value, onChange, ranges = statementRanges, allChoices = false, ...rest }: Props) {
  const t = useTranslate()
  const showAll = useConfiguration(({ remote }) => allChoices || (remote?.moreDatePickerOptions ?? false))
  const chosen = value && textOf(value)
  return (
    <DialogField {...rest} label={label} value={chosen} placeholder={t('Choose dates')} icon="calendar">
      {(close) => {
        const choose = (range: DayRange) => {
          onChange(range)
          close()
        }
        return (
          <div className={styles.content}>
            <div className={styles.ranges}>
              {ranges(new Date())
                .slice(0, showAll ? undefined : 3)
                .map(({ name, range }) => (
                  <Button
                    key={name}
                    variant={textOf(range) === chosen ? 'primary' : 'secondary'}
                    onClick={() => choose(range)}
                  >
                    {t(name)}
                  </Button>
                ))}
            </div>
            {showAll && (
              <Lazy
                component={calendar}
                props={{ value, onChange: choose }}
                placeholder={<div className={styles.calendarPlaceholder} />}
              />
            )}
          </div>
        )
      }}
    </DialogField>
  )
}
