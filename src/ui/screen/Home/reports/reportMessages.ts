/*
 * Defines the translatable texts for a failed report and for trying it again.
 */
import { message } from '@wisp/intl'

export const reportMessages = {
  failed: message({
    id: 'tillbook_app.home.report.failed',
    defaultMessage: 'This report could not be loaded',
  }),
  tryAgain: message({ id: 'tillbook_app.home.report.tryAgain', defaultMessage: 'Try again' }),
}
