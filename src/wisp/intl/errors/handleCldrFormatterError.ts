import type { IntlReports } from '../types'

const reportedMessages = new Set<string>()

/** A formatter could not do its work. Each failure is reported once per run. */
export function handleCldrFormatterError(error: unknown, reports: IntlReports): void {
  const message = error instanceof Error ? error.message : String(error)
  if (reportedMessages.has(message)) return
  reportedMessages.add(message)
  reports.error(error, { project: 'wisp_core' })
}
