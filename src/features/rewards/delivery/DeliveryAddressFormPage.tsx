import { useQuery } from '@tanstack/react-query'
import { onlyDigits, withoutDiallingCode } from '@/core/fieldRules.ts'
import type { ArgsOf } from '@/core/pages.ts'
import { configuration, useSiteRecord } from '@/services/configuration.ts'
import { useTranslate } from '@/services/language.ts'
import { openPage } from '@/services/navigation.ts'
import { showToast } from '@/services/popups.ts'
import { usePlayer } from '@/services/profile.ts'
import { queryClient } from '@/services/queryClient.ts'
import { goBack, useRoute } from '@/services/route.ts'
import { Button } from '@/ui/Button.tsx'
import { Form, showFirstError } from '@/ui/Form.tsx'
import { QueryContent } from '@/ui/QueryContent.tsx'
import { Switch } from '@/ui/Switch.tsx'
import { showError } from '@/ui/useAction.ts'
import { required, useAppForm } from '@/ui/useAppForm.tsx'
import { leavePage } from '../leavePage.ts'
import { programmeOf } from '../programmes.ts'
import { RewardsPageFrame } from '../RewardsPageFrame.tsx'
import { useRewardAction } from '../rewardAction.tsx'
import { shared } from '../shared.ts'
import {
  type Address,
  type AddressFields,
  addAddress,
  addresses,
  addressForm,
  chooseAddress,
  editAddress
} from './addresses.ts'
import styles from './DeliveryAddressFormPage.module.css'

type Args = Partial<ArgsOf<'deliveryAddress'>>

export default function DeliveryAddressFormPage({ args }: { args: Args }) {
  const t = useTranslate()
  return (
    <RewardsPageFrame title={t('rewards_edit_delivery_details')}>
      {args.address ? <SavedAddress args={args} id={args.address} /> : <AddressForm args={args} />}
    </RewardsPageFrame>
  )
}

const SavedAddress = ({ args, id }: { args: Args; id: string }) => (
  <QueryContent query={useQuery(addressForm(id))}>
    {(address) => <AddressForm args={args} address={address ?? undefined} />}
  </QueryContent>
)

/** In place of an unknown country code the site expects the dialling code of Indonesia. */
const noCountry = '62'

const empty: AddressFields = {
  full_name: '',
  mobile: '',
  email: '',
  address: '',
  address_1: '',
  postal_code: '',
  city: '',
  state_province: '',
  country_code: noCountry,
  country: ''
}

const notEmpty = required('rewards_fill_required_fields')
/** The courier needs the whole contact, not a masked one. */
const unlessMasked = (contact = '') => (contact.includes('*') ? '' : contact)

function AddressForm({ args, address }: { args: Args; address?: Address }) {
  const t = useTranslate()
  const player = usePlayer()
  const { countries, countryCode } = useSiteRecord()
  const ownCountry = countries.find(({ code }) => code.toLowerCase() === countryCode.toLowerCase()) ?? countries[0]
  const initial: AddressFields = address?.fields ?? {
    ...empty,
    mobile: withoutDiallingCode(unlessMasked(player?.mobile), ownCountry?.phone ?? noCountry),
    email: unlessMasked(player?.email),
    ...(ownCountry && { country_code: ownCountry.code, country: ownCountry.name })
  }
  const form = useAppForm({
    defaultValues: { ...initial, isDefault: address?.isDefault ?? false },
    canSubmitWhenInvalid: true,
    onSubmitInvalid: showFirstError,
    onSubmit: ({ value }) => run(value)
  })
  const { run, busy } = useRewardAction(
    async ({ isDefault, ...fields }: AddressFields & { isDefault: boolean }) => {
      const here = useRoute.getState()
      const oldAddresses = isDefault && !address ? await queryClient.ensureQueryData(addresses) : []
      await (address ? editAddress(address.id, fields) : addAddress(fields))
      // The address is saved already. If this step fails, the player must not save again: that would add another one.
      if (isDefault && !address?.isDefault)
        await makeDefault(args, oldAddresses, address && { id: address.id, fields }).catch(showError)
      await queryClient.invalidateQueries(addresses)
      leavePage(here, () => showToast('The address is saved.'))
    },
    { name: 'save address', programme: programmeOf(args.programme), showOutcome: () => showAddresses(args) }
  )
  return (
    <Form className={`${shared.panel} ${styles.form}`} onSubmit={() => void form.handleSubmit()}>
      <form.AppField name="full_name" validators={notEmpty}>
        {(field) => (
          <field.TextField
            required
            label={t('rewards_full_name')}
            autoComplete="name"
            autoCapitalize="words"
            enterKeyHint="next"
          />
        )}
      </form.AppField>
      <form.Subscribe selector={({ values }) => values.country_code}>
        {(code) => (
          <form.AppField name="mobile" validators={notEmpty}>
            {(field) => (
              <field.TextField
                required
                label={t('rewards_contact_number')}
                clean={(text) => withoutDiallingCode(text, diallingCodeOf(code))}
                start={<span className={styles.code}>+{diallingCodeOf(code)}</span>}
                type="tel"
                autoComplete="tel-national"
                enterKeyHint="next"
              />
            )}
          </form.AppField>
        )}
      </form.Subscribe>
      <form.AppField name="email">
        {(field) => (
          <field.TextField
            label={t('rewards_email')}
            type="email"
            autoComplete="email"
            disabled={initial.email !== ''}
            enterKeyHint="next"
          />
        )}
      </form.AppField>
      <form.AppField name="address" validators={notEmpty}>
        {(field) => (
          <field.TextField
            required
            label={t('rewards_address_line_1')}
            autoComplete="address-line1"
            enterKeyHint="next"
          />
        )}
      </form.AppField>
      <form.AppField name="address_1">
        {(field) => (
          <field.TextField label={t('rewards_address_line_2')} autoComplete="address-line2" enterKeyHint="next" />
        )}
      </form.AppField>
      <div className={styles.pair}>
        <form.AppField name="postal_code">
          {(field) => (
            <field.TextField
              label={t('rewards_postal_code')}
              clean={onlyDigits}
              inputMode="numeric"
              autoComplete="postal-code"
              enterKeyHint="next"
            />
          )}
        </form.AppField>
        <form.AppField name="city">
          {(field) => <field.TextField label={t('rewards_city')} autoComplete="address-level2" enterKeyHint="next" />}
        </form.AppField>
      </div>
      <form.AppField name="state_province">
        {(field) => <field.TextField label={t('rewards_state')} autoComplete="address-level1" enterKeyHint="done" />}
      </form.AppField>
      {countries.length > 0 ? (
        <form.AppField
          name="country_code"
          listeners={{
            onChange: ({ value }) =>
              form.setFieldValue('country', countries.find(({ code }) => code === value)?.name ?? initial.country)
          }}
        >
          {(field) => <field.SelectField label={t('rewards_country')} options={countryOptions(initial)} />}
        </form.AppField>
      ) : (
        <form.AppField name="country">
          {(field) => <field.TextField label={t('rewards_country')} autoComplete="country-name" />}
        </form.AppField>
      )}
      <form.Field name="isDefault">
        {(field) => (
          <Switch
            label={t('rewards_default_address')}
            checked={field.state.value}
            disabled={address?.isDefault}
            onChange={field.handleChange}
          />
        )}
      </form.Field>
      <div className={styles.actions}>
        <Button variant="secondary" disabled={busy} onClick={goBack}>
          {t('rewards_cancel')}
        </Button>
        <Button type="submit" busy={busy}>
          {t('rewards_submit')}
        </Button>
      </div>
    </Form>
  )
}

/** The list of addresses is the page below the form. If the player has left the form, the list opens as a new page. */
function showAddresses({ programme, prize = '' }: Args): void {
  if (useRoute.getState().page === 'deliveryAddress') goBack()
  else openPage('deliveryAddresses', { programme: programmeOf(programme), prize })
}

/** The response to a new address has no id, so the address is found by comparing the list with the old one. */
async function makeDefault(
  { programme, prize }: Args,
  oldAddresses: Address[],
  saved?: Pick<Address, 'id' | 'fields'>
): Promise<void> {
  const added = async () =>
    (await queryClient.fetchQuery(addresses)).find(({ id }) => !oldAddresses.some((old) => old.id === id))
  const address = saved ?? (await added())
  if (address && prize) await chooseAddress(address, programmeOf(programme), prize)
}

const diallingCodeOf = (country: string): string =>
  configuration().siteRecord.countries.find(({ code }) => code === country)?.phone ?? noCountry

/** The site's countries, and the one of the address if it is not among them. */
function countryOptions({ country_code, country }: AddressFields) {
  const known = configuration().siteRecord.countries.map(({ code, name }) => ({ value: code, label: name }))
  const isKnown = country_code === noCountry || known.some(({ value }) => value === country_code)
  return isKnown ? known : [{ value: country_code, label: country || country_code }, ...known]
}
