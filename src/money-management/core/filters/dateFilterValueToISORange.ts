import type { DateFilterValue } from './DateFilterValue'
import { dateFilterValueToRange } from './dateFilterValueToTimestampRange'

/** ISO 8601 in UTC with milliseconds, both inclusive. A missing bound means no limit on that side. */
export type ISORange = { gte?: string; lte?: string }

/** "In the last …" depends on the current time: call it when the filter changes, not while rendering. */
export const dateFilterValueToISORange = (value: DateFilterValue): ISORange =>
  dateFilterValueToRange(value, (instant) => new Date(instant.getTime()).toISOString())
