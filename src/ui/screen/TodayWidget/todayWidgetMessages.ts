/*
 * Holds the texts of the widget in three groups: stat labels, the texts on the widget's face, and
 * those for setting it up. `createWidgetFormatters` looks up the first two by key at run time, so
 * their keys matter as much as their texts. Translations are found by `id`, which is why an id
 * must stay the same when its default text changes.
 */
import { message } from '@wisp/intl'

/**
 * Keyed by the stat type itself, which `formatStatType` uses as the index; a new stat type needs
 * an entry here.
 */
export const todayWidgetStatTypeLabels = {
  gross_volume: message({ id: 'tillbook_app.today_widget.gross_volume', defaultMessage: 'Gross volume' }),
  new_customer_count: message({ id: 'tillbook_app.today_widget.customers', defaultMessage: 'Customers' }),
  successful_charge_count: message({ id: 'tillbook_app.today_widget.payments', defaultMessage: 'Payments' }),
  net_volume: message({ id: 'tillbook_app.today_widget.net_volume', defaultMessage: 'Net volume' }),
}

/**
 * The capitalised keys equal values of `status` and `error` in `WidgetModel`, because `formatFace`
 * picks its notice with them. `testMode` needs an `accountName`: "Shop" gives "Test mode · Shop".
 */
export const faceMessages = {
  today: message({ id: 'tillbook_app.today_widget.today', defaultMessage: 'Today' }),
  testMode: message({
    id: 'tillbook_app.today_widget.test_mode',
    defaultMessage: 'Test mode · {accountName}',
  }),
  refresh: message({ id: 'tillbook_app.today_widget.refresh', defaultMessage: 'Refresh' }),
  ConfigurationRequired: message({
    id: 'tillbook_app.today_widget.set_up',
    defaultMessage: 'Tap to set up this widget.',
  }),
  Loading: message({ id: 'tillbook_app.today_widget.loading', defaultMessage: 'Loading...' }),
  General: message({
    id: 'tillbook_app.today_widget.error',
    defaultMessage: "Today's figures could not be loaded.",
  }),
  InsufficientPermission: message({
    id: 'tillbook_app.today_widget.no_permission',
    defaultMessage: "You don't have permission to see these figures.",
  }),
}

export const configurationMessages = {
  selectAccount: message({
    id: 'tillbook_app.today_widget_configuration.select_an_account',
    defaultMessage: 'Select an account',
  }),
  selectStats: message({
    id: 'tillbook_app.today_widget_configuration.select_stats',
    defaultMessage: 'Select stats',
  }),
  selected: message({
    id: 'tillbook_app.todayWidgetSettings.selectedStatsHeader',
    defaultMessage: 'Selected',
  }),
  notSelected: message({
    id: 'tillbook_app.todayWidgetSettings.notSelectedStatsHeader',
    defaultMessage: 'Not selected',
  }),
  done: message({ id: 'tillbook_app.todayWidgetSettings.done', defaultMessage: 'Done' }),
  offline: message({
    id: 'tillbook_app.today_widget_configuration.offline',
    defaultMessage: 'You are offline. Check your connection and try again.',
  }),
  signIn: message({
    id: 'tillbook_app.today_widget_configuration.sign_in_to_set_up',
    defaultMessage: 'Sign in to Zorvak Tillbook to set up this widget',
  }),
}
