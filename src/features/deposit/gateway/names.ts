import { brand } from '@/core/brand.ts'
import { entryOf } from '@/core/read.ts'

/** Names that cannot be derived from the gateway's code. */
const names: Record<string, string> = {
  alcopay: 'AlcoPay',
  bayargw: 'BayarGW',
  coin2pay: 'Coin2Pay',
  dragonpay: 'DragonPay',
  flashpay: 'Flash Pay',
  ggpay: 'GGPAY',
  hokipay: 'HokiPay',
  jmpay: 'DPAY',
  masterpay: 'MasterPay',
  mbspay: 'MBSPAY',
  mnp: 'MNP',
  mpay: 'MPay',
  netzpay: 'NETZPAY',
  payla: 'PAYLA',
  payngo: 'PaynGO',
  payproidr: 'PAYPROIDR',
  qrisflyer: 'QRISFLYER',
  rubicpay: 'RubicPay',
  spay: 'SPAY',
  starspay: 'STARSPAY',
  thaiqr: 'ThaiQR',
  unipay: 'UniPay',
  unopay: 'UNOPAY',
  v2him: 'FlazzQRIS',
  vtpay: 'VTPAY',
  w1np: 'W1NPAY',
  wantedpay: 'WANTEDPAY',
  winpay: 'WINPAY',
  xyzpayments: 'XYZPayments',
  ypay: 'YPAY',
  zpay: 'ZPAY'
}

export function gatewayName(code: string): string {
  const known = code.toLowerCase()
  if (known !== '' && known === brand.externalGateway) return 'Bank VA'
  return entryOf(names, known) ?? known.charAt(0).toUpperCase() + known.slice(1)
}
