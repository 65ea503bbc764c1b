// What others may see of a player's contact over the shoulder. Each hidden character leaves a star.

/** Only the first or the last characters stay. */
const mask = (text: string, from: number, to: number): string =>
  [...text].map((letter, index) => (index >= from && index < to ? letter : '*')).join('')

export const maskPhone = (phone: string): string => mask(phone, phone.length - 3, phone.length)

/** The beginning of the name and the end of the host; the sign between them is hidden too. */
export const maskEmail = (email: string): string =>
  email
    .split('@')
    .map((part, index) => (index === 0 ? mask(part, 0, 2) : mask(part, part.length - 3, part.length)))
    .join('*')
