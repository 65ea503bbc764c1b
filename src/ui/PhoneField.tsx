import { useQuery } from '@tanstack/react-query'
import { type ComponentProps, useEffect } from 'react'
import { splitPhone } from '@/core/fieldRules.ts'
import { type CountryDialCode, readCountries } from '@/core/siteRecord.ts'
import { useSiteRecord } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { registrationData } from '@/services/registrationData.ts'
import { Field } from './Field.tsx'
import { Icon } from './Icon.tsx'
import styles from './PhoneField.module.css'

interface Props extends Omit<ComponentProps<typeof Field>, 'start' | 'type'> {
  /** Without a plus. */
  diallingCode: string
  onDiallingCode: (diallingCode: string) => void
  /** By default, all countries of the site. */
  countries?: CountryDialCode[]
}

function useCountries(given: CountryDialCode[] = []): CountryDialCode[] {
  const known = [given, useSiteRecord().countries].find(({ length }) => length > 0)
  const { data = [] } = useQuery({
    ...registrationData,
    staleTime: Number.POSITIVE_INFINITY,
    enabled: known === undefined,
    select: ({ countryList }) => readCountries(countryList)
  })
  return known ?? data
}

export function PhoneField({ diallingCode, onDiallingCode, countries: given, ...rest }: Props) {
  const t = useTranslate()
  const countries = useCountries(given).filter(({ phone }) => phone !== '')
  // The form begins with a dialling code that the site may not offer.
  const replacement = countries.some(({ phone }) => phone === diallingCode) ? undefined : countries[0]?.phone
  useEffect(() => {
    if (replacement) onDiallingCode(replacement)
  }, [replacement, onDiallingCode])
  const codes = countries.length > 0 ? countries.map(({ phone }) => phone) : [diallingCode]
  return (
    <Field
      {...rest}
      type="tel"
      inputMode="numeric"
      autoComplete="tel-national"
      clean={(text) => splitPhone(text, codes).number}
      // The text still has the dialling code, which `clean` removes.
      onInput={({ currentTarget }) => {
        const typed = splitPhone(currentTarget.value, codes)
        if (typed.diallingCode) onDiallingCode(typed.diallingCode)
      }}
      start={
        <span className={styles.code}>
          +{diallingCode}
          {countries.length > 0 && (
            <>
              <Icon name="down" size={14} />
              <select
                aria-label={t('Country')}
                value={diallingCode}
                onChange={(event) => onDiallingCode(event.target.value)}
              >
                {countries.map(({ code, name, phone }) => (
                  <option key={code} value={phone}>
                    {name} (+{phone})
                  </option>
                ))}
              </select>
            </>
          )}
        </span>
      }
    />
  )
}

/** The dialling code of an empty form: Indonesia. */
export const defaultDiallingCode = '62'
