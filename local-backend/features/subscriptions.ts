/*
 * Lists, reads, creates and cancels subscriptions over REST. Creating one checks the right, the
 * customer and the prices, then asks for approval, then charges, and only after that stores the
 * subscription together with its first invoice. Cancelling just sets canceledAt, now or at the end
 * of the period; the status follows from that date whenever a record is built. The lists in the
 * caller's ledger are the shared state, and the handlers change them in place.
 */
import type { OpenapiSubscriptionItemInput as ItemInput } from '@contracts/v1.generated'
import type { Caller } from '../api/caller'
import { del, type Feature, get, post } from '../api/endpoints'
import { invalidParameter, missing, refusal } from '../api/errors'
import { isInRange, pageAfter } from '../api/lists'
import { requireRight } from '../auth/rights'
import { currentTime } from '../calendar'
import type { Customer } from '../ledger/customers'
import { exchange } from '../ledger/exchangeRates'
import { newId } from '../ledger/ledger'
import type { PricedItem } from '../ledger/prices'
import { invoicesOf, linesOf, nextInvoiceNumber, totalOf } from '../seed/invoices'
import { createSubscription, type Subscription, subscriptionsOf } from '../seed/subscriptions'
import { requireApproval } from './approvals'
import { findPriceForSale } from './catalogue'
import { chargeCustomer, findMethod } from './chargeCustomer'
import { findCustomer } from './customerRecords'
import { currentPeriodOf, statusOf, subscriptionRecord } from './subscriptionRecords'

export const subscriptions: Feature = {
  rest: [
    get('/v1/subscriptions', (input, caller) => {
      const { customer, price, status } = input
      const now = currentTime()
      const found = subscriptionsOf(caller.ledger).filter((subscription) => {
        const current = statusOf(subscription, now)
        const hasEnded = current === 'canceled' || current === 'incomplete_expired'
        // Without a status the ended ones are left out; 'all' keeps everything, 'ended' takes both
        // ways of ending, and any other value must equal the current status exactly.
        const isMeant =
          status === 'all' || (status === 'ended' ? hasEnded : status ? current === status : !hasEnded)
        return (
          isMeant &&
          (!customer || subscription.customerId === customer) &&
          (!price || subscription.items.some((item) => item.price.id === price)) &&
          isInRange(subscription.created, input.created)
        )
      })
      // The page is cut after filtering, so has_more speaks of matching subscriptions, and records
      // are built for this page alone.
      const { page, has_more } = pageAfter(found, input)
      return {
        __typename: 'OpenapiGetV1Subscriptions',
        data: page.map((subscription) => subscriptionRecord(caller, subscription)),
        has_more,
      }
    }),
    get('/v1/subscriptions/:subscription_exposed_id', (input, caller) =>
      subscriptionRecord(caller, find(caller, input.subscription_exposed_id)),
    ),
    post('/v1/subscriptions', (input, caller) => {
      requireRight(caller, 'subscription_write')
      const { ledger } = caller
      const customer = findCustomer(ledger, input.customer)
      // Prices are checked before approval and charge, so a selection that cannot form a
      // subscription never costs the customer anything.
      const items = readSubscriptionItems(caller, customer, input.items)
      const lines = linesOf(items)
      const amount = totalOf({ lines })
      const currency = items[0]?.price.currency ?? ledger.currency
      // The subject spells out the customer and each price with its quantity, as in 'cus_1
      // price_a×2 price_b×1'. The amount is converted, so that approval sees it in the ledger's
      // own currency whatever the prices use.
      requireApproval(caller, {
        action: 'subscription',
        subject: [customer.id, ...items.map(({ price, quantity }) => `${price.id}×${quantity}`)].join(' '),
        amount: exchange(amount, currency, ledger.currency),
      })
      const description = items[0]?.price.product.name ?? ''
      const charge = { amount, currency, description, methodId: input.default_payment_method }
      // A customer can replace an expired card: the subscription then waits for its first payment.
      const isOutstanding =
        amount > 0 && findMethod(customer, charge.methodId)?.declineCode === 'expired_card'
      // Charged before anything is stored: if this throws, neither a subscription nor an invoice
      // is left behind. An amount of zero skips the charge, and the invoice below then counts as
      // paid with no payments.
      const payments = amount > 0 && !isOutstanding ? [chargeCustomer(ledger, customer, charge)] : []

      const created = currentTime()
      const subscription = createSubscription(ledger, {
        id: newId('sub'),
        customerId: customer.id,
        items,
        created,
        trouble: isOutstanding ? 'incomplete' : null,
      })
      // The subscription and its invoice each go to the front of their list, ahead of older
      // entries.
      subscriptionsOf(ledger).unshift(subscription)
      invoicesOf(ledger).unshift({
        id: newId('in'),
        currency,
        created,
        number: nextInvoiceNumber(ledger),
        customerId: customer.id,
        status: isOutstanding ? 'open' : 'paid',
        dueDate: null,
        lines,
        payments,
        subscription,
        record: { collection_method: 'charge_automatically' },
      })
      // The first subscription settles the currency of a customer who had none. From then on
      // readSubscriptionItems refuses prices in another one.
      customer.currency ??= currency
      return subscriptionRecord(caller, subscription)
    }),
    post('/v1/subscriptions/:subscription_exposed_id', (input, caller) => {
      const subscription = findForCancellation(caller, input.subscription_exposed_id)
      // With a trial still running, this is the end of the trial, so cancelling at the period end
      // means no paid period begins.
      const { end } = currentPeriodOf(subscription, currentTime())
      if (typeof input.cancel_at_period_end === 'boolean') {
        // True schedules the end, false takes a scheduled end back, and a request without the
        // field leaves the date alone.
        subscription.canceledAt = input.cancel_at_period_end ? end : null
      }
      return subscriptionRecord(caller, subscription)
    }),
    del('/v1/subscriptions/:subscription_exposed_id', (input, caller) => {
      const subscription = findForCancellation(caller, input.subscription_exposed_id)
      // statusOf counts a cancellation at this very moment as past, so the record returned below
      // already reads canceled.
      subscription.canceledAt = currentTime()
      return subscriptionRecord(caller, subscription)
    }),
  ],
}

function find({ ledger }: Caller, wanted: string): Subscription {
  const subscription = subscriptionsOf(ledger).find(({ id }) => id === wanted)
  if (!subscription) throw missing('subscription')
  return subscription
}

/**
 * The shared gate of both ways to cancel. Approval comes last, so nobody is asked to approve a
 * cancellation that would fail anyway because the subscription is unknown or has ended.
 */
function findForCancellation(caller: Caller, id: string): Subscription {
  requireRight(caller, 'subscription_write')
  const subscription = find(caller, id)
  if (['canceled', 'incomplete_expired'].includes(statusOf(subscription, currentTime()))) {
    throw refusal('subscription_ended', 'This subscription has ended already.')
  }
  requireApproval(caller, { action: 'subscription_cancellation', subject: id })
  return subscription
}

/** Throws unless these prices can form one subscription of this customer. */
export function readSubscriptionItems(
  { ledger }: Caller,
  customer: Customer,
  wanted: readonly ItemInput[],
): PricedItem[] {
  // A missing quantity counts as one, and that same count is used both to look up the price and on
  // the item.
  const items = wanted.map(({ price, quantity }) => {
    const count = quantity ?? 1
    return { id: newId('si'), price: findPriceForSale(ledger, price, count), quantity: count }
  })
  const [first] = items
  if (!first) throw invalidParameter('A subscription needs at least one price.')
  // Compares as plain text such as '1 month usd'. Terms must be written alike, so '12 month usd'
  // and '1 year usd' do not match although they last equally long.
  const termsOf = ({ price: { recurring, currency } }: PricedItem) =>
    `${recurring?.count} ${recurring?.interval} ${currency}`
  // Has to run before the terms are compared: two one-time prices in one currency both read
  // 'undefined undefined usd' and would pass as a match.
  if (items.some(({ price }) => !price.recurring)) {
    throw refusal('price_not_recurring', 'A subscription needs recurring prices.')
  }
  if (items.some((item) => termsOf(item) !== termsOf(first))) {
    throw refusal('prices_do_not_match', 'All prices must share one billing period and currency.')
  }
  // A set drops repeated ids: three items with two different prices give 2 < 3 and are refused. A
  // larger quantity is the way to buy more of one price.
  if (new Set(items.map(({ price }) => price.id)).size < items.length) {
    throw invalidParameter('Every price may be named once.')
  }
  const { currency } = first.price
  // A customer without a currency yet may start in any; this check writes nothing, and the
  // currency is settled when the subscription is created.
  if (customer.currency && customer.currency !== currency) {
    throw refusal(
      'customer_currency_mismatch',
      `This customer is billed in ${customer.currency.toUpperCase()}, not in ${currency.toUpperCase()}.`,
    )
  }
  return items
}
