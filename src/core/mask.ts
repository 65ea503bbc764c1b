// Hides most of a phone number or e-mail address from people who see the player's screen.

/** Replaces all characters outside of the range with stars. */
const mask = (text: string, from: number, to: number): string =>
  [...text].map((letter, index) => (index >= from && index < to ? letter : '*')).join('')

export const maskPhone = (phone: string): string => mask(phone, phone.length - 3, phone.length)

/** Shows the first two characters and the last three. */
export const maskEmail = (email: string): string =>
  email
    .split('@')
    .map((part, index) => (index === 0 ? mask(part, 0, 2) : mask(part, part.length - 3, part.length)))
    .join('*')
