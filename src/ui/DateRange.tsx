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
  /** The ranges that one tap chooses. */
  ranges?: (now: Date) => NamedRange[]
  /** Whatever the site leaves its players elsewhere, here they choose freely. */
  allChoices?: boolean
  error?: string
  hint?: string
  disabled?: boolean
}

const textOf = ({ from, to }: DayRange) => `${dayText(from)} - ${dayText(to)}`

/** A field for a first and a last day. A site may leave its players only the three shortest of the ready ranges. */
export function DateRange({ label, value, onChange, ranges = statementRanges, allChoices = false, ...rest }: Props) {
  const t = useTranslate()
  const more = useConfiguration(({ remote }) => allChoices || (remote?.moreDatePickerOptions ?? false))
  const chosen = value && textOf(value)
  return (
    <DialogField {...rest} label={label} value={chosen} placeholder={t('Choose dates')} icon="calendar">
      {(close) => {
        const choose = (range: DayRange) => {
          onChange(range)
          close()
        }
        return (
          <div className={styles.choice}>
            <div className={styles.ready}>
              {ranges(new Date())
                .slice(0, more ? undefined : 3)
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
            {more && (
              <Lazy
                component={calendar}
                props={{ value, onChange: choose }}
                placeholder={<div className={styles.calendarToCome} />}
              />
            )}
          </div>
        )
      }}
    </DialogField>
  )
}
