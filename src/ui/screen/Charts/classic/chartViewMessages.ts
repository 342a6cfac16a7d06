/*
 * Declares the translatable texts for a chart that is unavailable, could not be loaded or has no
 * data in its period.
 */
import { message } from '@wisp/intl'

export const chartViewMessages = {
  unavailable: message({ id: 'tillbook_app.chart_view.unavailable', defaultMessage: 'Unavailable' }),
  errorMessage: message({
    id: 'tillbook_app.chart_view.error_message',
    defaultMessage: 'Data could not be loaded',
  }),
  noData: message({ id: 'tillbook_app.chart_view.no_data', defaultMessage: 'No data for this period' }),
}
