/*
 * Combines the stored chart preferences with the account's creation date into the report period to
 * show.
 */
import { store } from '@/charts/preferences/accountPreferencesStore'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { ZonedDate } from '@wisp/intl'
import { getReportPeriod, type ReportPeriod } from './getReportPeriod'

/** The period, interval and comparison that all reports of the account share. */
export function useReportPeriod(currentDate: ZonedDate): ReportPeriod {
  const { created } = useCurrentAccount()
  const stored = store.useSelector((state) => state.chartsFilterAndUnits)
  // Uses currentDate's time zone, so that both dates passed to getReportPeriod fall into days
  // alike.
  const earliestDate = new ZonedDate(created * 1000, currentDate.timeZone)
  return getReportPeriod(stored, { currentDate, earliestDate })
}
