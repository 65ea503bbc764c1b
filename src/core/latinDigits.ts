const isDigit = (codePoint: number): boolean => /\p{Nd}/u.test(String.fromCodePoint(codePoint))

/** Replaces the digits of all scripts by 0 to 9, the only ones that the site can read. */
export const latinDigits = (text: string): string =>
  text.replace(/(?!\d)\p{Nd}/gu, (digit) => {
    // In Unicode, the ten digits of a script follow each other.
    const codePoint = digit.codePointAt(0) ?? 0
    let zero = codePoint
    while (isDigit(zero - 1)) zero -= 1
    return String((codePoint - zero) % 10)
  })
