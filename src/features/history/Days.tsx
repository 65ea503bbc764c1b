import { DateTime } from '@/ui/DateTime.tsx'

interface Props {
  from: Date | string | undefined
  to: Date | string | undefined
}

/** The first and the last day of a period, or its only day. */
export const Days = ({ from, to }: Props) => (
  <>
    <DateTime value={from} dayOnly />
    {to && String(to) !== String(from) && (
      <>
        {' - '}
        <DateTime value={to} dayOnly />
      </>
    )}
  </>
)
