import { queryOptions } from '@tanstack/react-query'
import { flag, id, type JsonRecord, list, record, text } from '@/core/read.ts'
import { queryClient } from '@/services/queryClient.ts'
import { isSignedIn } from '@/services/session.ts'
import { site } from '@/services/site.ts'
import { change, rewardQuery, wonPrizes } from '../api.ts'
import { type Programme, programmeNumbers } from '../programmes.ts'
import { findPrize } from './findPrize.ts'

export interface AddressFields {
  full_name: string
  mobile: string
  email: string
  address: string
  address_1: string
  postal_code: string
  city: string
  state_province: string
  country_code: string
  country: string
}

export interface Address {
  id: string
  isDefault: boolean
  fields: AddressFields
}

export const addressLine = ({ address, address_1, city, postal_code }: AddressFields): string =>
  [address, address_1, `${city} ${postal_code}`.trim()].filter(Boolean).join(', ')

/** The site saves no more for one player. */
export const maxAddresses = 2

/** An address in the form in which a won prize has it. */
export const deliveryTo = (fields: AddressFields) => ({
  name: fields.full_name,
  mobile: fields.mobile,
  email: fields.email,
  address: addressLine(fields)
})

/** The site expects the fields in this order. */
const readFields = (json: JsonRecord): AddressFields => ({
  full_name: text(json.full_name),
  mobile: text(json.mobile),
  email: text(json.email),
  address: text(json.address),
  address_1: text(json.address_1),
  postal_code: text(json.postal_code),
  city: text(json.city),
  state_province: text(json.state_province),
  country_code: text(json.country_code),
  country: text(json.country)
})

const readAddress = (json: JsonRecord): Address => ({
  id: id(json, 'address_id'),
  isDefault: flag(json.primary),
  fields: readFields(json)
})

export const addresses = rewardQuery('addresses', () =>
  site.get(
    'delivery-details',
    ({ data }) =>
      // Without its id an address can be neither chosen nor changed.
      data === undefined ? undefined : list(record(data).data, readAddress).filter(({ id }) => id !== ''),
    { is_mobile: '1' }
  )
)

export const hasDefaultAddress = (): boolean =>
  queryClient.getQueryData(addresses.queryKey)?.some(({ isDefault }) => isDefault) ?? false

/**
 * The latest values of an address; if the response has none, those from the list. Null if the list no longer has the address.
 * No `isProof`: after an unclear outcome, the form keeps what the player has typed.
 */
export const addressForm = (id: string) =>
  queryOptions({
    queryKey: ['delivery-form', id],
    enabled: isSignedIn,
    gcTime: 0,
    queryFn: async (): Promise<Address | null> => {
      const saved = (await queryClient.ensureQueryData(addresses)).find((address) => address.id === id)
      if (!saved) return null
      const { isDefault, fields } = saved
      return site.get(
        'delivery-form',
        (response): Address => {
          const data = record(response.data)
          const latest = record(data.data)
          return {
            id,
            isDefault: flag(data.is_primary, isDefault),
            fields: Object.keys(latest).length > 0 ? readFields(latest) : fields
          }
        },
        { id, primary: String(Number(isDefault)), is_mobile: '1' }
      )
    }
  })

const changesAddress = change('rewards_delivery_details')

const trimmed = (fields: AddressFields) =>
  Object.fromEntries(Object.entries(fields).map(([name, value]) => [name, value.trim()]))

export const addAddress = (fields: AddressFields): Promise<void> =>
  site.send('add_delivery_address', { ...trimmed(fields), is_mobile: 1 }, undefined, changesAddress)

export const editAddress = (address_id: string, fields: AddressFields): Promise<void> =>
  site.send('edit_delivery_address?is_mobile=1', { ...trimmed(fields), address_id }, undefined, changesAddress)

/** Makes an address the default one and assigns it to a prize. Both cached lists change at once. */
export async function chooseAddress(
  { id, fields }: Pick<Address, 'id' | 'fields'>,
  programme: Programme,
  prizeId: string
): Promise<void> {
  await site.send(
    'set_primary_address',
    { address_id: id, prize_unique_id: prizeId, is_mobile: 1, prize_type: programmeNumbers[programme] },
    undefined,
    changesAddress
  )
  queryClient.setQueryData(addresses.queryKey, (book) =>
    book?.map((other) => ({ ...other, isDefault: other.id === id }))
  )
  queryClient.setQueryData(wonPrizes(programme).queryKey, (prizes = []) => {
    const chosen = findPrize(prizes, prizeId)
    return chosen && prizes.map((other) => (other === chosen ? { ...chosen, address: deliveryTo(fields) } : other))
  })
}

export async function deleteAddress(address_id: string): Promise<void> {
  await site.get('delete_delivery_address', () => true, { address_id }, changesAddress)
  queryClient.setQueryData(addresses.queryKey, (book) => book?.filter(({ id }) => id !== address_id))
}
