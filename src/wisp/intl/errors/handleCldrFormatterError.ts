import type { IntlReports } from '../types'

const reportedMessages = new Set<string>()

/** Reports a formatter failure, once per message per app launch. */
export function handleCldrFormatterError(error: unknown, reports: IntlReports): void {
  const message = error instanceof Error ? error.message : String(error)
  if (reportedMessages.has(message)) return
  reportedMessages.add(message)
  reports.error(error, { project: 'wisp_core' })
}
