/*
 * Holds the texts of the report editor: its title, the headers of its two lists and the label for
 * closing it.
 */
import { message } from '@wisp/intl'

export const editReportsMessages = {
  title: message({ id: 'tillbook_app.editReports2026.title', defaultMessage: 'Reports' }),
  added: message({ id: 'tillbook_app.chartsSettings2026.addedHeader', defaultMessage: 'Added' }),
  available: message({ id: 'tillbook_app.chartsSettings2026.availableHeader', defaultMessage: 'Available' }),
  close: message({ id: 'tillbook_app.editReports2026.close', defaultMessage: 'Close' }),
}
