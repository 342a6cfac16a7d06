/*
 * Turns records from several queries into rows of one common shape. createChartListRows takes the
 * formatter, the chart type and the current time once and returns a mapper for each kind of
 * record, so that all rows of a list count days from the same moment. The chart type chooses the
 * last line of customer and subscription rows, and for payments also which text leads. Each mapper
 * also sets where its row leads, through the small destination builders at the end.
 */
import type { ChartTypeId } from '@/charts/kinds/ChartTypeId'
import type { PaymentRow } from '@/ui/records/payment/PaymentRow'
import type { SubscriptionsQuery } from '@/ui/records/subscription/useSubscriptionsQuery.generated'
import type { IntlObject, MessageDescriptor } from '@wisp/intl'
import type { ChartListDestination, ChartListItem } from './ChartListItem'
import { chartListMessages } from './chartListMessages'
import { daysBetween, daysFromNow } from './dayCounts'
import type { ConnectedAccountsListQuery } from './useConnectedAccountsListQuery.generated'
import type { CustomerSpendListQuery } from './useCustomerSpendListQuery.generated'
import type { DisputesListQuery } from './useDisputesListQuery.generated'
import type { NewCustomersListQuery } from './useNewCustomersListQuery.generated'

/**
 * Takes the element type out of an answer's `data` array, ignoring null. An answer without such an
 * array gives `never`.
 */
type RecordOf<Answer> = NonNullable<Answer> extends { data: (infer Row)[] } ? Row : never

export type SpendRecord = RecordOf<CustomerSpendListQuery['ajaxCustomerSpendList']>
export type DisputeRecord = RecordOf<DisputesListQuery['v1Disputes']>
export type SubscriptionRecord = RecordOf<SubscriptionsQuery['v1Subscriptions']>
export type NewCustomerRecord = RecordOf<NewCustomersListQuery['ajaxAllCustomers']>
export type SearchRecord = RecordOf<ConnectedAccountsListQuery['v1TillbookSearch']>

const { tertiary } = chartListMessages

/** Maps records to rows. A record without a name falls back to its id. `now` is in Unix seconds. */
export function createChartListRows(intl: IntlObject, chartType: ChartTypeId, now: number) {
  // An amount of 1250 in usd reads $12.50, so callers pass amounts as they come, without dividing.
  const money = (amount: number, currency: string) => intl.formatCurrency(amount, { currency })
  // Records hold Unix seconds, while the formatter is given milliseconds.
  const date = (seconds: number) => intl.formatDateTime(seconds * 1000, { style: 'medium-year-month-day' })
  const since = (seconds: number) => intl.formatMessage(tertiary.sinceDate, { date: date(seconds) })
  const inDays = (text: MessageDescriptor, days: number) => intl.formatMessage(text, { days })

  return {
    customerSpend: (customer: SpendRecord): ChartListItem => {
      // Guests are told apart by type name because name, email and spend are read only from the
      // other records. A guest's row shows its id and no amount.
      const isGuest = customer.__typename === 'OpenapiCustomerResourceGuestCustomer'
      const spend = isGuest ? null : customer.spendData
      // Uses || and not ??, so that an empty name also falls through to the email and then to the
      // id.
      const name = (!isGuest && (customer.name || customer.email)) || customer.id
      const getTertiaryText = () => {
        if (chartType === 'average_revenue_per_customer') return null
        if (chartType === 'monthly_recurring_revenue' || chartType === 'annual_recurring_revenue') {
          return since(customer.created)
        }
        // Without spend data this gives null, so the row has no last line rather than a count of
        // nothing.
        return spend && intl.formatMessage(tertiary.payments, { count: spend.numPayments })
      }
      return {
        id: customer.id,
        primaryText: name,
        secondaryText: spend ? money(spend.grossSpend, spend.currency) : '',
        tertiaryText: getTertiaryText(),
        destination: toCustomer(customer.id, name),
      }
    },

    payment: (payment: PaymentRow): ChartListItem => {
      // The payer is the first text that is not empty: the customer's name, email or id, then the
      // guest's name or email, and last the payment's own id.
      const { id, amount, currency, created } = payment
      const amountText = money(amount, currency)
      const payer =
        payment.customerName ||
        payment.customerEmail ||
        payment.customerId ||
        payment.guestCustomerName ||
        payment.guestCustomerEmail ||
        id
      // In the risk chart the payer leads and the last line is the same for each row, since that
      // list is requested with elevated risk only. Elsewhere the amount leads and the date closes
      // the row.
      const texts =
        chartType === 'default_rule_impact_count'
          ? {
              primaryText: payer,
              secondaryText: amountText,
              tertiaryText: intl.formatMessage(tertiary.riskElevated),
            }
          : { primaryText: amountText, secondaryText: payer, tertiaryText: date(created) }
      return { id, ...texts, destination: toMoney('payment', id, amount, currency) }
    },

    dispute: ({ id, amount, currency, reason, evidenceDetails }: DisputeRecord): ChartListItem => {
      // A dispute without evidence details gets an empty object here, which leaves both values
      // undefined and the last line null.
      const { pastDue, dueBy } = evidenceDetails ?? {}
      // A due time 36 hours ahead reads "Due in 1 day". The past due flag takes precedence over
      // this text below.
      const due = dueBy ? inDays(tertiary.dueInDays, daysBetween(dueBy, now)) : null
      return {
        id,
        primaryText: money(amount, currency),
        secondaryText: reason ?? '',
        tertiaryText: pastDue ? intl.formatMessage(tertiary.overdue) : due,
        destination: toMoney('dispute', id, amount, currency),
      }
    },

    subscription: (subscription: SubscriptionRecord): ChartListItem => {
      const { id, created, trialEnd, customerName, customerEmail, plan } = subscription
      const getTertiaryText = () => {
        // The last line follows the chart's question: when the subscription started, when its
        // trial ends or how long it has lasted. Charts not listed here, such as 'churned_revenue',
        // get none.
        switch (chartType) {
          case 'new_subscriber_count':
          case 'mrr_growth':
          case 'arr_growth':
            return inDays(tertiary.startedDaysAgo, daysFromNow(created, now))
          case 'active_subscription_count':
            return date(created)
          case 'new_trial_count':
          case 'trial_conversion_rate':
            // A subscription without a trial end has no last line. One with 23 hours left reads
            // "Ends in 0 days".
            return trialEnd ? inDays(tertiary.endsInDays, daysBetween(trialEnd, now)) : null
          case 'customer_lifetime_value':
            return since(created)
          default:
            return null
        }
      }
      // The analytics type is set explicitly because the destination is often the customer, and
      // the type derived from it would then be 'customer'.
      return {
        id,
        primaryText: customerName || customerEmail || id,
        secondaryText: plan?.name ?? '',
        tertiaryText: getTertiaryText(),
        destination: getSubscriptionCustomerDestination(subscription),
        analyticsItemType: 'subscription',
        analyticsItemId: id,
      }
    },

    newCustomer: (customer: NewCustomerRecord): ChartListItem => {
      const { id, created } = customer
      // Guests keep their name and email under `contact`. If that is missing, the empty object
      // lets the title fall back to the id.
      const { name, email } = (customer.__typename === 'OpenapiCustomer' ? customer : customer.contact) ?? {}
      // The email appears on the second line only when a name takes the first, so it is never
      // shown twice.
      const primaryText = name || email || id
      return {
        id,
        primaryText,
        secondaryText: name && email ? email : '',
        tertiaryText: date(created),
        destination: toCustomer(id, primaryText),
      }
    },

    /** Returns no row for a search result that is not a connected account. */
    connectedAccount: (found: SearchRecord): ChartListItem[] => {
      // An array lets the caller flatten the results, so that records of other types vanish
      // without leaving gaps.
      if (found.__typename !== 'OpenapiPlatformConnectionZorvakType') return []
      const { id, nickname, email, created } = found
      return [
        {
          id,
          primaryText: nickname || email || id,
          secondaryText: '',
          tertiaryText: created ? inDays(tertiary.joinedDaysAgo, daysFromNow(created, now)) : null,
          destination: { kind: 'web_tillbook', id },
          analyticsItemType: 'customer',
        },
      ]
    },
  }
}

/**
 * The name passed along is the row's title or its nearest equivalent, so the detail screen can
 * start with a matching heading.
 */
const toCustomer = (id: string, name: string): ChartListDestination => ({
  kind: 'native_detail',
  detailType: 'customer',
  detailId: id,
  detailParams: { name },
})

const toMoney = (
  detailType: 'payment' | 'dispute',
  detailId: string,
  amount: number,
  currency: string,
): ChartListDestination => ({
  kind: 'native_detail',
  detailType,
  detailId,
  detailParams: { amount, currency },
})

/** Opens the subscriber, or the subscription if the customer was deleted and has no page. */
export function getSubscriptionCustomerDestination({
  id,
  customer,
  customerName,
  customerEmail,
}: Pick<SubscriptionRecord, 'id' | 'customer' | 'customerName' | 'customerEmail'>): ChartListDestination {
  // A null customer and a deleted one both fail this check and go on to the subscription below.
  if (customer?.__typename === 'OpenapiCustomer') {
    // Follows the same order as the row's title, except that the last resort is the customer's id
    // and not the subscription's.
    return toCustomer(customer.id, customerName || customerEmail || customer.id)
  }
  return { kind: 'native_detail', detailType: 'subscription', detailId: id, detailParams: {} }
}
