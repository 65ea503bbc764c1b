/** The countries whose phone numbers the site accepts. */
export const countries = {
  ID: { code: 'ID', name: 'Indonesia', phone: '62' },
  MY: { code: 'MY', name: 'Malaysia', phone: '60' },
  TH: { code: 'TH', name: 'Thailand', phone: '66' },
  VN: { code: 'VN', name: 'Vietnam', phone: '84' }
}

/**
 * In the order of the countries and without a plus sign: 62, 60, 66, 84.
 */
export const diallingCodes = Object.values(countries).map(({ phone }) => phone)

/**
 * Expects the digits as text: "62" passes, while the number 62, "+62" and the country code "ID"
 * don't.
 */
export const isCountry = (diallingCode: unknown): diallingCode is string =>
  typeof diallingCode === 'string' && diallingCodes.includes(diallingCode)
