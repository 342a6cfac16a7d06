import type { DateFilterValue } from './DateFilterValue'
import { dateFilterValueToRange } from './dateFilterValueToTimestampRange'

/** ISO 8601 in UTC with milliseconds, both inclusive. A missing bound means no limit on that side. */
export type ISORange = { gte?: string; lte?: string }

export const dateFilterValueToISORange = (value: DateFilterValue, now?: Date): ISORange =>
  dateFilterValueToRange(value, (instant) => new Date(instant.getTime()).toISOString(), now)
