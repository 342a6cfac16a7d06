/*
 * Answers the requests for payment links and for the checkout sessions held inside them. Links
 * live in the catalogue of the caller's ledger, and the handlers filter, add or change them right
 * there, so a change shows in the next read. A write first checks the caller's right, then
 * validates its input, and touches the catalogue last. Sessions have no list of their own: they
 * are gathered from the links when asked for.
 */
import type { OpenapiPaymentLinkLineItemInput as LineInput } from '@contracts/v1.generated'
import type { Caller } from '../api/caller'
import { type Feature, get, post } from '../api/endpoints'
import { invalidParameter, missing, refusal } from '../api/errors'
import { pageAfter } from '../api/lists'
import { requireRight } from '../auth/rights'
import { currentTime } from '../calendar'
import { newId } from '../ledger/ledger'
import { type PricedItem, totalCostOf } from '../ledger/prices'
import { addPaymentLinkPages } from '../pages/paymentLink'
import { catalogueOf, isArchived, type PaymentLink } from '../seed/catalogue'
import { findPriceForSale } from './catalogue'
import { paymentLinkRecord } from './catalogueRecords'
import { paymentIntentRecord } from './paymentRecords'

export const paymentLinks: Feature = {
  pages: addPaymentLinkPages,
  rest: [
    get('/v1/payment_links', (input, caller) => {
      // Tests for a boolean rather than a truthy value, because `active=false` asks for the
      // inactive links while a missing `active` keeps them all.
      const found = catalogueOf(caller.ledger).links.filter(
        ({ active }) => typeof input.active !== 'boolean' || active === input.active,
      )
      const { page, has_more } = pageAfter(found, input)
      return {
        __typename: 'OpenapiGetV1PaymentLinks',
        data: page.map((link) => paymentLinkRecord(caller, link)),
        has_more,
      }
    }),
    get('/v1/payment_links/:payment_link', (input, caller) =>
      paymentLinkRecord(caller, find(caller, input.payment_link)),
    ),
    post('/v1/payment_links', (input, caller) => {
      requireRight(caller, 'payment_links_write')
      // Throws on bad lines before the link exists, so a refused request leaves the catalogue as
      // it was.
      const items = readItems(caller, input.line_items)
      const isRecurring = items.some(({ price }) => price.recurring)
      // One recurring price among the items is enough to rule these options out, even if the other
      // prices are one-time.
      if (isRecurring && (input.submit_type || input.customer_creation || input.payment_intent_data)) {
        throw invalidParameter('submit_type, customer_creation and payment_intent_data need one-time prices.')
      }
      const link: PaymentLink = {
        id: newId('plink'),
        created: currentTime(),
        label: null,
        active: true,
        trialDays: null,
        items,
        options: {
          automaticTax: input.automatic_tax?.enabled ?? false,
          promotionCodes: input.allow_promotion_codes ?? false,
          addresses: input.billing_address_collection === 'required',
          phone: input.phone_number_collection?.enabled ?? false,
          taxIds: input.tax_id_collection?.enabled ?? false,
          savesDetails: input.payment_intent_data?.setup_future_usage === 'off_session',
          createsCustomer: input.customer_creation === 'always',
          submitType: input.submit_type || 'auto',
          confirmation: input.after_completion?.hosted_confirmation?.custom_message || null,
        },
        sessions: [],
      }
      // Goes to the front because the list handler does not sort: the order of this array is the
      // order that callers page through.
      catalogueOf(caller.ledger).links.unshift(link)
      return paymentLinkRecord(caller, link)
    }),
    post('/v1/payment_links/:payment_link', (input, caller) => {
      requireRight(caller, 'payment_links_write')
      const link = find(caller, input.payment_link)
      // Only switching a link on is refused. An archived link can still be switched off, and a
      // request without `active` passes.
      if (input.active && isArchived(link)) {
        throw refusal('payment_link_archived', 'This link sells something that has been archived.')
      }
      // `??` lets an explicit false through and keeps the present value when the field is missing;
      // `||` would make it impossible to switch a link off.
      link.active = input.active ?? link.active
      return paymentLinkRecord(caller, link)
    }),
    get('/v1/checkout/sessions', (input, caller) => {
      // Copies each session together with its link, since the total and the currency are worked
      // out from the link's items. The sort comes after the flattening so that sessions of
      // different links mix by time, newest first; it reorders the new array and not the stored
      // ones.
      const found = catalogueOf(caller.ledger)
        .links.filter(({ id }) => !input.payment_link || id === input.payment_link)
        .flatMap((link) => link.sessions.map((session) => ({ ...session, link })))
        .sort((one, other) => other.created - one.created)
      const { page, has_more } = pageAfter(found, input)
      return {
        __typename: 'OpenapiGetV1CheckoutSessions',
        data: page.map(({ id, created, email, payment, link }) => ({
          __typename: 'OpenapiCheckoutSession',
          id,
          object: 'checkout.session',
          amount_total: totalCostOf(link.items),
          created,
          currency: link.items[0]?.price.currency ?? null,
          customer_details: email
            ? { __typename: 'OpenapiCheckoutSessionCustomerDetails' as const, email }
            : null,
          payment_intent: payment ? () => paymentIntentRecord(caller, payment) : null,
        })),
        has_more,
      }
    }),
  ],
}

/**
 * Throws when the id is unknown, so callers can use the result without a test.
 */
function find({ ledger }: Caller, wanted: string): PaymentLink {
  const link = catalogueOf(ledger).links.find(({ id }) => id === wanted)
  if (!link) throw missing('payment link')
  return link
}

/** Throws unless one link can sell these together. */
function readItems({ ledger }: Caller, lines: readonly LineInput[]): PricedItem[] {
  // The range counts only when enabled, with 0 and 99 for missing bounds. With bounds 1 and 5 a
  // quantity of 5 passes and 6 throws; with no bounds 100 throws. Equal bounds are refused too, as
  // they leave nothing to adjust.
  const items = lines.map(({ price: wanted, quantity, adjustable_quantity: range }) => {
    const price = findPriceForSale(ledger, wanted, quantity)
    const { minimum, maximum } = { minimum: range?.minimum ?? 0, maximum: range?.maximum ?? 99 }
    if (range?.enabled && (minimum >= maximum || quantity < minimum || quantity > maximum)) {
      throw invalidParameter('Invalid adjustable_quantity: it must include the quantity.')
    }
    return { id: newId('li'), price, quantity }
  })
  if (items.length === 0) throw invalidParameter('A link needs at least one line.')
  const currencies = new Set(items.map(({ price }) => price.currency))
  // One-time prices add nothing to the set, so they can be mixed with recurring ones. Periods are
  // compared as text: a count of 12 with interval month differs from a count of 1 with interval
  // year, although both last as long.
  const periods = new Set(
    items.flatMap(({ price: { recurring } }) =>
      recurring ? `${recurring.count} ${recurring.interval}` : [],
    ),
  )
  if (currencies.size > 1) throw refusal('prices_do_not_match', 'All prices must be in one currency.')
  if (periods.size > 1) throw refusal('prices_do_not_match', 'All recurring prices must share one period.')
  return items
}
