/*
 * Lists, adds, edits and deletes a player's delivery addresses, and makes one the default while
 * assigning it to a prize. The handlers change the list from `addressesOf` in place, and take
 * their input from `context.var.sent`, which `expects` has checked before. The first address
 * becomes the default and the default cannot be deleted, so these routes never empty a list once
 * it has an address.
 */
import { newId } from '../bankAccounts.ts'
import { countries } from '../countries.ts'
import { expects, failure, oneOf, success } from '../envelope.ts'
import { bilingual } from '../indonesian.ts'
import { type Player, playersOnly } from '../players.ts'
import { type Address, addressesOf, makeDefault, type SavedAddress } from '../rewards/addresses.ts'
import { findPrize, isShipped } from '../rewards/deliveries.ts'
import { unknownPrize } from '../rewards/prizes.ts'
import type { AddEndpoints } from '../site.ts'

// The delivery addresses for prizes. A player has at most two, and one of them is the default.

const digits = /^\d*$/
/**
 * Requests with a query string carry the text '1'; the JSON bodies below carry the number 1 and
 * need a rule of their own.
 */
const isMobile = { is_mobile: oneOf('1') }

/**
 * `/^/` matches any text, even an empty one, so those fields are optional in content. `/\S/`
 * demands a visible character. A postal code may be empty, but a mobile number needs at least one
 * digit.
 */
const addressFields = {
  full_name: /\S/,
  mobile: /^\d+$/,
  email: /^/,
  address: /\S/,
  address_1: /^/,
  postal_code: digits,
  city: /^/,
  state_province: /^/,
  // If the player has not chosen a country, the app sends the dialling code.
  country_code: oneOf(...Object.keys(countries), '62'),
  country: /^/
}

const unknownAddress = bilingual('We do not know this address.', 'Alamat tidak ditemukan.')
const savedAddress = bilingual('The address is saved.', 'Alamat berhasil disimpan.')

const findAddress = (player: Player, id: unknown) => addressesOf(player).find((address) => address.id === id)

const addEndpoints: AddEndpoints = (server) => {
  server.get('/delivery-details', playersOnly, expects(isMobile), (context) => {
    const data = addressesOf(context.var.player).map((address) => ({
      address_id: address.id,
      ...addressRecord(address),
      primary: Number(address.isDefault)
    }))
    return context.json(success('', { id: '', type: '', data }))
  })

  const edited = expects({ id: /\S/, primary: oneOf('0', '1'), ...isMobile })
  server.get('/delivery-form', playersOnly, edited, (context) => {
    const address = findAddress(context.var.player, context.var.sent.id)
    if (!address) return context.json(failure(unknownAddress))
    return context.json(
      success('', {
        address_id: address.id,
        is_primary: address.isDefault,
        action_link: '/edit_delivery_address',
        email: address.email,
        countryList: countries,
        data: addressRecord(address)
      })
    )
  })

  server.post('/add_delivery_address', playersOnly, expects({ ...addressFields, is_mobile: oneOf(1) }), (context) => {
    const addresses = addressesOf(context.var.player)
    // `is_mobile` describes the request and is taken out, so that it is not stored with the
    // address.
    const { is_mobile: _, ...address } = context.var.sent
    if (addresses.length > 1)
      return context.json(failure(bilingual('You can keep two addresses.', 'Anda dapat menyimpan dua alamat.')))
    // `id` and `isDefault` come after the spread, so they override fields of the same name. The
    // length is read before the push: with 0 addresses the new one becomes the default, with 1 it
    // does not, and with 2 this line is not reached.
    addresses.push({ ...(address as unknown as Address), id: newId(), isDefault: addresses.length === 0 })
    return context.json(success(savedAddress))
  })

  server.post('/edit_delivery_address', playersOnly, expects({ ...addressFields, address_id: /\S/ }), (context) => {
    const { address_id, ...changes } = context.var.sent
    const address = findAddress(context.var.player, address_id)
    // For this route `is_mobile` comes in the query although the address is in the body, so
    // `expects` does not cover it and it is tested by hand.
    if (!address || context.req.query('is_mobile') !== '1') return context.json(failure(unknownAddress))
    Object.assign(address, changes)
    return context.json(success(savedAddress))
  })

  const chosen = expects({
    address_id: /\S/,
    prize_unique_id: /\S/,
    is_mobile: oneOf(1),
    prize_type: oneOf(1, 2)
  })
  server.post('/set_primary_address', playersOnly, chosen, (context) => {
    const { world, player, sent } = context.var
    const address = findAddress(player, sent.address_id)
    const prize = findPrize(player, sent.prize_type, sent.prize_unique_id)
    // If both are unknown, the message is about the address.
    if (!address || !prize) return context.json(failure(address ? unknownPrize : unknownAddress))
    // This must come before the changes below, so that a refusal leaves both the default and the
    // prize as they were.
    if (isShipped(world, prize))
      return context.json(failure(bilingual('This prize has left already.', 'Hadiah ini sudah dikirim.')))
    makeDefault(addressesOf(player), address)
    // The prize gets a copy, so editing or deleting the address later does not change where this
    // prize goes.
    prize.address = { ...address }
    return context.json(success(bilingual('This is your default address now.', 'Alamat utama diperbarui.')))
  })

  server.get('/delete_delivery_address', playersOnly, expects({ address_id: /\S/ }), (context) => {
    const addresses = addressesOf(context.var.player)
    const address = findAddress(context.var.player, context.var.sent.address_id)
    if (!address) return context.json(failure(unknownAddress))
    if (address.isDefault)
      return context.json(failure(bilingual('The default address stays.', 'Alamat utama tidak dapat dihapus.')))
    // `indexOf` compares by identity. It works because `findAddress` returns the very object from
    // this list, not a copy; with -1, `splice` would remove the last address.
    addresses.splice(addresses.indexOf(address), 1)
    return context.json(success(bilingual('The address is deleted.', 'Alamat dihapus.')))
  })
}

export default addEndpoints

/**
 * Leaves out `id` and `isDefault`, which the callers send under other names. A `country_code` that
 * matches no country's `code` falls back to the phone prefix of `countries.ID`, which is put
 * directly before the number.
 */
export function addressRecord({ id: _, isDefault: __, ...address }: SavedAddress) {
  const { phone } = Object.values(countries).find(({ code }) => code === address.country_code) ?? countries.ID
  return { ...address, full_mobile: phone + address.mobile }
}
