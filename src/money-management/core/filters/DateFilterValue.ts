export type DateFilterUnit = 'hours' | 'days' | 'months'

/** The day that a date means is the one on which its instant falls in `timeZone`, an IANA name. */
export type DateFilterValue = { timeZone: string } & (
  | {
      mode: 'is_in_the_last'
      /** A whole number above 0. */
      amount: number
      unit: DateFilterUnit
    }
  | { mode: 'is_equal_to'; date: Date }
  | { mode: 'is_between'; startDate: Date; endDate: Date }
  | {
      mode: 'is_on_or_after' | 'is_on_or_before'
      date: Date
      /** For lists that can leave the day itself out; absent, they decide. */
      inclusive?: boolean
    }
)
