/*
 * Holds the translatable texts for chart titles and for the labels of the date range filters. Each
 * entry is a descriptor made by message(), pairing a translation id with its default English text.
 * The chart type table looks up a title by chart type id when it builds each type, and keeps the
 * descriptor as that type's label. Filter labels are keyed in the same style, by ids such as
 * 'one_week', which the converter for the previous app's chart tab also produces.
 */
import { message } from '@wisp/intl'

/**
 * The keys of chartTitles must cover every ChartTypeId, because kind() indexes it with any of
 * them; a missing key fails type checking there, not here. Look charts up by key rather than by
 * wording, since the two can differ: average_revenue_per_customer reads 'Revenue per subscriber',
 * average_volume_per_user reads 'Spend per customer', and default_rule_impact_count reads
 * 'High-risk payments'. The last part of a translation id is the key in camel case, so
 * new_trial_count ends in newTrialCount. Among the filters, today and six_months have labels
 * although the Android tab conversion yields neither.
 */
export const messages = {
  chartTitles: {
    gross_volume: message({ id: 'tillbook_app.charts.titles.grossVolume', defaultMessage: 'Gross volume' }),
    net_volume: message({
      id: 'tillbook_app.charts.titles.netVolume',
      defaultMessage: 'Net volume from sales',
    }),
    successful_charge_count: message({
      id: 'tillbook_app.charts.titles.successfulChargeCount',
      defaultMessage: 'Successful payments',
    }),
    new_customer_count: message({
      id: 'tillbook_app.charts.titles.newCustomerCount',
      defaultMessage: 'New customers',
    }),
    average_revenue_per_customer: message({
      id: 'tillbook_app.charts.titles.averageRevenuePerCustomer',
      defaultMessage: 'Revenue per subscriber',
    }),
    average_volume_per_user: message({
      id: 'tillbook_app.charts.titles.averageVolumePerUser',
      defaultMessage: 'Spend per customer',
    }),
    churned_revenue: message({
      id: 'tillbook_app.charts.titles.churnedRevenue',
      defaultMessage: 'Churned revenue',
    }),
    new_subscriber_count: message({
      id: 'tillbook_app.charts.titles.newSubscriberCount',
      defaultMessage: 'New subscribers',
    }),
    customer_lifetime_value: message({
      id: 'tillbook_app.charts.titles.customerLifetimeValue',
      defaultMessage: 'Subscriber lifetime value',
    }),
    monthly_recurring_revenue: message({
      id: 'tillbook_app.charts.titles.monthlyRecurringRevenue',
      defaultMessage: 'Monthly recurring revenue',
    }),
    annual_recurring_revenue: message({
      id: 'tillbook_app.charts.titles.annualRecurringRevenue',
      defaultMessage: 'ARR',
    }),
    mrr_growth: message({ id: 'tillbook_app.charts.titles.mrrGrowth', defaultMessage: 'MRR growth' }),
    arr_growth: message({ id: 'tillbook_app.charts.titles.arrGrowth', defaultMessage: 'ARR growth' }),
    active_subscription_count: message({
      id: 'tillbook_app.charts.titles.activeSubscriptionCount',
      defaultMessage: 'Active subscribers',
    }),
    new_trial_count: message({
      id: 'tillbook_app.charts.titles.newTrialCount',
      defaultMessage: 'New trials',
    }),
    customer_churn_rate: message({
      id: 'tillbook_app.charts.titles.customerChurnRate',
      defaultMessage: 'Subscriber churn rate',
    }),
    trial_conversion_rate: message({
      id: 'tillbook_app.charts.titles.trialConversionRate',
      defaultMessage: 'Trial conversion rate',
    }),
    default_rule_impact_count: message({
      id: 'tillbook_app.charts.titles.defaultRuleImpactCount',
      defaultMessage: 'High-risk payments',
    }),
    dispute_activity: message({
      id: 'tillbook_app.charts.titles.disputeActivity',
      defaultMessage: 'Dispute activity',
    }),
    dispute_count: message({
      id: 'tillbook_app.charts.titles.disputeCount',
      defaultMessage: 'Dispute count',
    }),
    applications_new_user_count: message({
      id: 'tillbook_app.charts.titles.applicationsNewUserCount',
      defaultMessage: 'New connected accounts',
    }),
    applications_gross_volume: message({
      id: 'tillbook_app.charts.titles.applicationsGrossVolume',
      defaultMessage: 'Plexa gross volume',
    }),
    applications_gross_earnings_volume: message({
      id: 'tillbook_app.charts.titles.applicationsGrossEarningsVolume',
      defaultMessage: 'Plexa collected fees',
    }),
  },
  chartFilterOptions: {
    today: message({ id: 'tillbook_app.charts.filters.today', defaultMessage: 'Today' }),
    one_week: message({ id: 'tillbook_app.charts.filters.oneWeek', defaultMessage: '1W' }),
    four_weeks: message({ id: 'tillbook_app.charts.filters.fourWeeks', defaultMessage: '4W' }),
    one_year: message({ id: 'tillbook_app.charts.filters.oneYear', defaultMessage: '1Y' }),
    six_months: message({ id: 'tillbook_app.charts.filters.sixMonths', defaultMessage: '6M' }),
    month_to_date: message({ id: 'tillbook_app.charts.filters.monthToDate', defaultMessage: 'MTD' }),
    quarter_to_date: message({ id: 'tillbook_app.charts.filters.quarterToDate', defaultMessage: 'QTD' }),
    year_to_date: message({ id: 'tillbook_app.charts.filters.yearToDate', defaultMessage: 'YTD' }),
    all: message({ id: 'tillbook_app.charts.filters.all', defaultMessage: 'ALL' }),
  },
}
