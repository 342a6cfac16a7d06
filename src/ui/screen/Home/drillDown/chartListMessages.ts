/*
 * Holds the texts of the drill-down lists: the screen titles, the messages that stand in for a
 * list, and the short last lines of rows. Titles are under `headers` and last lines under
 * `tertiary`, while the messages for empty or blocked lists sit at the top level. Code passes a
 * descriptor from here to the intl object, which picks the wording and fills in the placeholders.
 * A key names the use and may differ from the visible words: `longestTenuredCustomers` reads
 * "Highest-value subscribers".
 */
import { message } from '@wisp/intl'

/**
 * The placeholder names are a contract with the callers: `count`, `days`, `months` and `date` must
 * be passed under exactly these names. Plural forms follow the number, so a count of 1 reads "1
 * payment" and 3 reads "3 payments", while 0 days takes the "other" form and reads "0 days".
 * `sinceDate` expects a date that is already formatted as text. Two titles read "New subscribers"
 * but have ids of their own, so each can be translated separately. Ids of last lines contain
 * "tertiary", whereas ids of titles have no "headers" part.
 */
export const chartListMessages = {
  headers: {
    topCustomersByVolume: message({
      id: 'tillbook_app.home.chartList.topCustomersByVolume',
      defaultMessage: 'Top customers by volume',
    }),
    topCustomersByNetRevenue: message({
      id: 'tillbook_app.home.chartList.topCustomersByNetRevenue',
      defaultMessage: 'Top customers by net revenue',
    }),
    recentSuccessfulPayments: message({
      id: 'tillbook_app.home.chartList.recentSuccessfulPayments',
      defaultMessage: 'Recent successful payments',
    }),
    recentlyJoinedCustomers: message({
      id: 'tillbook_app.home.chartList.recentlyJoinedCustomers',
      defaultMessage: 'Newest customers',
    }),
    customersByAvgSpend: message({
      id: 'tillbook_app.home.chartList.customersByAvgSpend',
      defaultMessage: 'Customers by average spend',
    }),
    highRiskPayments: message({
      id: 'tillbook_app.home.chartList.highRiskPayments',
      defaultMessage: 'High-risk payments',
    }),
    openDisputes: message({
      id: 'tillbook_app.home.chartList.openDisputes',
      defaultMessage: 'Open disputes',
    }),
    subscribersByRevenue: message({
      id: 'tillbook_app.home.chartList.subscribersByRevenue',
      defaultMessage: 'Subscribers by revenue',
    }),
    recentlyCanceledSubscriptions: message({
      id: 'tillbook_app.home.chartList.recentlyCanceledSubscriptions',
      defaultMessage: 'Recently canceled subscriptions',
    }),
    recentlyAddedSubscriptions: message({
      id: 'tillbook_app.home.chartList.recentlyAddedSubscriptions',
      defaultMessage: 'New subscribers',
    }),
    longestTenuredCustomers: message({
      id: 'tillbook_app.home.chartList.longestTenuredCustomers',
      defaultMessage: 'Highest-value subscribers',
    }),
    activeSubscriptionsByMrr: message({
      id: 'tillbook_app.home.chartList.activeSubscriptionsByMrr',
      defaultMessage: 'Subscribers by MRR',
    }),
    activeSubscriptionsByArr: message({
      id: 'tillbook_app.home.chartList.activeSubscriptionsByArr',
      defaultMessage: 'Subscribers by ARR',
    }),
    newSubscriptions: message({
      id: 'tillbook_app.home.chartList.newSubscriptions',
      defaultMessage: 'New subscribers',
    }),
    activeSubscriptions: message({
      id: 'tillbook_app.home.chartList.activeSubscriptions',
      defaultMessage: 'Recently billed subscriptions',
    }),
    activeTrials: message({
      id: 'tillbook_app.home.chartList.activeTrials',
      defaultMessage: 'Active trials',
    }),
    trialsExpiringSoon: message({
      id: 'tillbook_app.home.chartList.trialsExpiringSoon',
      defaultMessage: 'Trials expiring soon',
    }),
    recentlyOnboardedAccounts: message({
      id: 'tillbook_app.home.chartList.recentlyOnboardedAccounts',
      defaultMessage: 'Recently onboarded accounts',
    }),
    comingSoon: message({ id: 'tillbook_app.home.chartList.comingSoon', defaultMessage: 'Coming soon' }),
  },
  noDataAvailable: message({
    id: 'tillbook_app.home.chartList.noDataAvailable',
    defaultMessage: 'No data available',
  }),
  noActivityInPeriod: message({
    id: 'tillbook_app.home.chartList.noActivityInPeriod',
    defaultMessage: 'No activity in this period',
  }),
  testModeUnavailable: message({
    id: 'tillbook_app.home.chartList.testModeUnavailable',
    defaultMessage: 'Customer rankings are only available in live mode.',
  }),
  /** The last line of a row. */
  tertiary: {
    payments: message({
      id: 'tillbook_app.home.chartList.tertiary.payments',
      defaultMessage: '{count, plural, one {# payment} other {# payments}}',
    }),
    joinedDaysAgo: message({
      id: 'tillbook_app.home.chartList.tertiary.joinedDaysAgo',
      defaultMessage: 'Joined {days, plural, one {# day} other {# days}} ago',
    }),
    dueInDays: message({
      id: 'tillbook_app.home.chartList.tertiary.dueInDays',
      defaultMessage: 'Due in {days, plural, one {# day} other {# days}}',
    }),
    overdue: message({ id: 'tillbook_app.home.chartList.tertiary.overdue', defaultMessage: 'Overdue' }),
    startedDaysAgo: message({
      id: 'tillbook_app.home.chartList.tertiary.startedDaysAgo',
      defaultMessage: 'Started {days, plural, one {# day} other {# days}} ago',
    }),
    renewsInDays: message({
      id: 'tillbook_app.home.chartList.tertiary.renewsInDays',
      defaultMessage: 'Renews in {days, plural, one {# day} other {# days}}',
    }),
    daysLeft: message({
      id: 'tillbook_app.home.chartList.tertiary.daysLeft',
      defaultMessage: '{days, plural, one {# day} other {# days}} left',
    }),
    endsInDays: message({
      id: 'tillbook_app.home.chartList.tertiary.endsInDays',
      defaultMessage: 'Ends in {days, plural, one {# day} other {# days}}',
    }),
    sinceDate: message({
      id: 'tillbook_app.home.chartList.tertiary.sinceDate',
      defaultMessage: 'Since {date}',
    }),
    monthsTenure: message({
      id: 'tillbook_app.home.chartList.tertiary.monthsTenure',
      defaultMessage: '{months, plural, one {# month} other {# months}} tenure',
    }),
    perMonth: message({ id: 'tillbook_app.home.chartList.tertiary.perMonth', defaultMessage: '/mo' }),
    perYear: message({ id: 'tillbook_app.home.chartList.tertiary.perYear', defaultMessage: '/yr' }),
    riskElevated: message({
      id: 'tillbook_app.home.chartList.tertiary.riskElevated',
      defaultMessage: 'Elevated risk',
    }),
  },
}
