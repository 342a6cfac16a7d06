export type DateFilterUnit = 'hours' | 'days' | 'months'

/** A date stands for the calendar day on which it falls in `timeZone`, an IANA name. */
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
      /** Whether the day itself is included, for lists that support excluding it. If undefined, the list decides. */
      inclusive?: boolean
    }
)
