/*
 * Checks how the route's parameters are read when they are single, repeated, unknown or absent.
 */
import { getInitialReport, getReportDetailEntrySource } from './homeReportsRoute'

// Plain objects inherit toString, so that row would catch a lookup that accepts inherited names as
// reports.
test.each([
  ['gross_volume', 'gross_volume'],
  [['gross_volume', 'net_volume'], 'gross_volume'],
  ['toString', undefined],
  ['', undefined],
  [undefined, undefined],
])('the report %j is %s', (param, report) => {
  expect(getInitialReport(param)).toBe(report)
})

test.each([
  ['business_summary', 'business_summary'],
  [['performance_report_card'], 'performance_report_card'],
  ['push', 'direct_or_unknown'],
  [undefined, 'direct_or_unknown'],
])('the entry source %j is read as %s', (param, source) => {
  expect(getReportDetailEntrySource(param)).toBe(source)
})
