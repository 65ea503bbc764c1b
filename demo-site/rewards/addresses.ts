import { newId } from '../bankAccounts.ts'
import { perPlayer } from '../perPlayer.ts'

export interface Address {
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

export interface SavedAddress extends Address {
  id: string
  isDefault: boolean
}

export const addressesOf = perPlayer(({ hasPast, fullName, mobile, email }): SavedAddress[] =>
  hasPast
    ? [
        {
          id: newId(),
          isDefault: true,
          full_name: fullName,
          mobile,
          email,
          address: 'Jl. Melati No. 12',
          address_1: 'RT 03 / RW 05, Kel. Cihapit',
          postal_code: '40114',
          city: 'Bandung',
          state_province: 'Jawa Barat',
          country_code: 'ID',
          country: 'Indonesia'
        }
      ]
    : []
)

export function makeDefault(addresses: SavedAddress[], chosen: SavedAddress): void {
  for (const address of addresses) address.isDefault = address === chosen
}
