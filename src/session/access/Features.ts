/**
 * Names the features whose state is worked out per account, with the chart names kept apart and
 * then merged into one list.
 */
const charts = [
  'ChartActiveSubscribers',
  'ChartArr',
  'ChartArrGrowth',
  'ChartAvgRevPerCustomer',
  'ChartAvgRevPerSubscriber',
  'ChartChurnedRevenue',
  'ChartDisputeActivity',
  'ChartDisputeCount',
  'ChartGrossVolume',
  'ChartHighRiskPayments',
  'ChartLifetimeValue',
  'ChartMrr',
  'ChartMrrGrowth',
  'ChartNetVolume',
  'ChartNewCustomers',
  'ChartNewSubscribers',
  'ChartNewTrials',
  'ChartSubscriberChurnRate',
  'ChartSuccessfulCharges',
  'ChartTrialConversionRate',
] as const

/**
 * createEnablementsState gives the chart state to a name without a rule of its own, so a new
 * feature that is not a chart needs a rule there.
 */
export const Features = [
  'BalancesPageUpgrade',
  'Charts',
  'CheckScan',
  'ComposeRefundScreen',
  'CreateInstantPayout',
  'CreateInvoice',
  'CreatePayment',
  'CreatePaymentLink',
  'CreatePayout',
  'PayoutDetailsPageUpgrade',
  ...charts,
] as const

export type FeatureName = (typeof Features)[number]
