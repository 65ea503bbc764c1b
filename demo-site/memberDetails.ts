/*
 * Checks what players enter about themselves, and returns an error text or undefined if nothing is
 * wrong. `detailError` first tests the form of a value and only then lets `takenError` search the
 * world for another owner, with both sides brought to a plain form. Passwords and holder names are
 * tested against exported pattern strings, from which `bare` removes the slashes.
 */
import { diallingCodes } from './countries.ts'
import { bilingual } from './indonesian.ts'
import { findPlayer, type Player } from './players.ts'
import type { World } from './world.ts'

// The rules for names, contacts and passwords, and the check that no two players share them.

/** The site sends its patterns with a slash at each end. */
const bare = (pattern: string) => new RegExp(pattern.slice(1, -1))

/**
 * The two lookaheads demand a letter and a digit anywhere, and the last part limits the characters
 * and the length. `pelukawi83` passes with 10 characters, while `pelukawi` fails for want of a
 * digit.
 */
export const passwordPattern = '/^(?=.*[a-zA-Z])(?=.*\\d)[A-Za-z\\d!@#$%^&*()_+]{8,20}$/'
export const holderPattern = '/^[A-Za-z]+(?: [A-Za-z]+)*$/'

export const passwordRequirement = {
  message: 'The password needs 8 to 20 characters with letters and digits.',
  example: 'pelukawi83'
}

export const holderRequirement = {
  message: bilingual(
    'A name has letters only, and one blank between its words.',
    'Nama hanya boleh berisi huruf dan satu spasi di antara kata.'
  ),
  example: 'Sari Wulandari'
}

export const isPassword = (text: string): boolean => bare(passwordPattern).test(text)
export const isHolder = (text: string): boolean => bare(holderPattern).test(text)

/** The same number can be written as `81290017342`, `081290017342` or `6281290017342`. */
export const nationalNumber = (mobile: string): string =>
  mobile.replace(new RegExp(`^0*(${diallingCodes.join('|')})?0*(?=\\d{8})`), '')

/**
 * The keys must also be fields of `Player`, because `takenError` reads `player[detail]` with them.
 */
const details = {
  userName: {
    pattern: /^[a-zA-Z\d]{6,12}$/,
    malformed: bilingual(
      'A user name has 6 to 12 letters and digits.',
      'Nama pengguna terdiri dari 6 sampai 12 huruf dan angka.'
    ),
    taken: 'This name is taken.'
  },
  email: {
    pattern: /^\S+@\S+\.\S+$/,
    malformed: bilingual('This is no e-mail address.', 'Alamat email tidak valid.'),
    taken: bilingual('This e-mail address is registered already.', 'Email sudah terdaftar.')
  },
  mobile: {
    pattern: /^\d{5,20}$/,
    malformed: bilingual('This is no phone number.', 'Nomor telepon tidak valid.'),
    taken: bilingual('This phone number is registered already.', 'Nomor telepon sudah terdaftar.')
  },
  messenger: {
    pattern: /^@\w{4,31}$/,
    malformed: bilingual('This is no messenger name.', 'ID Telegram tidak valid.'),
    taken: bilingual('This messenger name is registered already.', 'ID Telegram sudah terdaftar.')
  }
}

export type Detail = keyof typeof details

/** An error if a player other than `except` has the same name, address or number. */
export function takenError(world: World, detail: Detail, value: string, except?: Player): string | undefined {
  // Phone numbers are compared without leading zeros and dialling code, all other details without
  // outer blanks and regardless of case.
  const plain = (text: string) => (detail === 'mobile' ? nationalNumber(text) : text.trim().toLowerCase())
  // Players who have left a detail empty are skipped, so that an empty field never counts as
  // taken.
  const owner = findPlayer(world, (player) => player[detail] !== '' && plain(player[detail]) === plain(value))
  // A player who saves an unchanged detail finds only themselves, which is no error if they are
  // passed as `except`.
  return owner && owner !== except ? details[detail].taken : undefined
}

/**
 * A malformed value never reaches the search: `sari` as a user name has only 4 characters and gets
 * the `malformed` text, even if nobody has that name.
 */
export const detailError = (world: World, detail: Detail, value: string, except?: Player): string | undefined =>
  details[detail].pattern.test(value) ? takenError(world, detail, value, except) : details[detail].malformed

export const inviterOf = (world: World, code: string): Player | undefined =>
  findPlayer(world, ({ agentId }) => agentId.toLowerCase() === code.trim().toLowerCase())

/**
 * The code is optional, so an empty one is no error. The empty case must come first, before any
 * player is looked up.
 */
export const referralCodeError = (world: World, code: string): string | undefined =>
  code === '' || inviterOf(world, code)
    ? undefined
    : bilingual('We do not know this referral code.', 'Kode referral tidak ditemukan.')
