/** A first and a last day. */
export interface DayRange {
  from: Date
  to: Date
}
