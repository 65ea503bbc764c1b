import { Moment } from '@/ui/Moment.tsx'

interface Props {
  from: Date | string | undefined
  to: Date | string | undefined
}

/** The first and the last day of a period; one day stands alone. */
export const Days = ({ from, to }: Props) => (
  <>
    <Moment value={from} day />
    {to && String(to) !== String(from) && (
      <>
        {' - '}
        <Moment value={to} day />
      </>
    )}
  </>
)
