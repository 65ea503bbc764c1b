import { BD, BR, CN, GB, ID, IN, KH, MY, NP, PH, PK, TH, VN } from 'country-flag-icons/react/3x2'
import { Icon } from '@/ui/Icon.tsx'
import styles from './Flag.module.css'

/** The keys are codes of languages and of countries, as sites send them. */
const flags: Record<string, typeof ID> = {
  bd: BD,
  bn: BD,
  br: BR,
  cn: CN,
  en: GB,
  gb: GB,
  hi: IN,
  id: ID,
  in: IN,
  kh: KH,
  km: KH,
  ms: MY,
  my: MY,
  ne: NP,
  np: NP,
  ph: PH,
  pk: PK,
  pt: BR,
  ta: IN,
  th: TH,
  tl: PH,
  ur: PK,
  vi: VN,
  vn: VN,
  zh: CN,
  'zh-hk': CN
}

export function Flag({ code }: { code: string }) {
  const CountryFlag = flags[code.toLowerCase()]
  return CountryFlag ? <CountryFlag className={styles.flag} aria-hidden /> : <Icon name="language" size={30} />
}
