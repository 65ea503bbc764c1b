/** The families of site brands. */
export const merchants = [
  'pellam',
  'brannock',
  'merriton',
  'vesk',
  'corvessa',
  'ardwyn',
  'oradel',
  'quillon',
  'wexley',
  'tavrin',
  'fenmarch',
  'quendle',
  'calvory',
  'hollenbay',
  'stavell',
  'linsmere',
  'marrable',
  'dornick'
] as const

export type Merchant = (typeof merchants)[number]

export const merchantOf = (name: string): Merchant =>
  merchants.find((merchant) => merchant === name.toLowerCase()) ?? 'brannock'
