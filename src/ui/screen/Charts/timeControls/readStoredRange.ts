/*
 * Turns a stored from/to pair into a DateRange whose ends are dates in the given time zone.
 */
import { ZonedDate } from '@wisp/intl'
import type { StoredRange } from '../preferences/ChartsFilterAndUnits'
import type { DateRange } from '../time/chartTime'

export const readStoredRange = ({ from, to }: StoredRange, timeZone: string): DateRange => ({
  start: new ZonedDate(from, timeZone),
  end: new ZonedDate(to, timeZone),
})
