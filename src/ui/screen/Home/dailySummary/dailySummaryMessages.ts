/*
 * Holds the labels of the daily summary, two for the days and three for the metrics. Keys follow
 * the metrics, not the wording: the successful charge count reads "Payments" and the new customer
 * count "Customers".
 */
import { message } from '@wisp/intl'

export const dailySummaryMessages = {
  today: message({ id: 'tillbook_app.daily_summary_item.today', defaultMessage: 'Today' }),
  yesterday: message({ id: 'tillbook_app.daily_summary_item.yesterday', defaultMessage: 'Yesterday' }),
  grossVolume: message({
    id: 'tillbook_app.daily_summary_item.gross_volume',
    defaultMessage: 'Gross volume',
  }),
  successfulChargeCount: message({
    id: 'tillbook_app.daily_summary_item.successful_charge_count',
    defaultMessage: 'Payments',
  }),
  newCustomerCount: message({
    id: 'tillbook_app.daily_summary_item.new_customer_count',
    defaultMessage: 'Customers',
  }),
}
