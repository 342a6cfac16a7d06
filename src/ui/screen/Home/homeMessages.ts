/*
 * Holds the texts of the home screen: its titles and labels, and greetings for three parts of the
 * day. Each entry pairs an id with an English default. Every greeting is a message of its own, so
 * a translation can word the whole phrase freely.
 */
import { message } from '@wisp/intl'

export const messages = {
  reports: message({ id: 'tillbook_app.home.reports', defaultMessage: 'Reports' }),
  activityTab: message({ id: 'tillbook_app.home.activityTab', defaultMessage: 'Recent activity' }),
  reportsOverview: message({ id: 'tillbook_app.home.reportsOverview', defaultMessage: 'Reports overview' }),
  edit: message({ id: 'tillbook_app.home.edit', defaultMessage: 'Edit' }),
  interval: message({ id: 'tillbook_app.home.interval', defaultMessage: 'Interval' }),
  businessSummaryGreetingMorning: message({
    id: 'tillbook_app.home.businessSummary.greeting.morning',
    defaultMessage: 'Good morning',
  }),
  businessSummaryGreetingAfternoon: message({
    id: 'tillbook_app.home.businessSummary.greeting.afternoon',
    defaultMessage: 'Good afternoon',
  }),
  businessSummaryGreetingEvening: message({
    id: 'tillbook_app.home.businessSummary.greeting.evening',
    defaultMessage: 'Good evening',
  }),
}
