/*
 * Pins down the name and the one-line price of a payment link with tables of small links and their
 * expected texts. The price cases show which wording wins when a chosen amount, tax, an interval
 * and a trial meet.
 */
import { createTestIntl } from '@wisp/intl/createTestIntl'
import type { PaymentLinkFragment } from './paymentLinkFragment.generated'
import { getPaymentLinkDisplayName, getPaymentLinkDisplayPrice } from './paymentLinkTexts'

const intl = createTestIntl()

/**
 * `computed` is merged into `tillbookComputed`, while `fields` replaces whole top-level fields.
 * The cast lets each price carry only what its case needs. The default total of 1250 reads as
 * $12.50.
 */
const link = (prices: object[], computed: object = {}, fields: object = {}) =>
  ({
    currency: 'usd',
    automaticTax: { enabled: true },
    tillbookComputed: { amountTotal: 1250, hasOneTimePrice: false, interval: null, ...computed },
    lineItems: { data: prices.map((price) => ({ price })) },
    ...fields,
  }) as PaymentLinkFragment
const selling = (name: string | null) => ({ product: { name, description: 'Blue' } })

// A null name falls back to the description 'Blue', but an empty name does not, because `??` skips
// only null and undefined.
test.each([
  [link([selling('Mug')], {}, { merchantInternalLabel: 'Fair' }), 'Fair'],
  [link([selling('T-shirt'), selling('Mug')]), 'T-shirt and 1 more'],
  [link([selling(null)]), 'Blue'],
  [link([selling('')]), null],
  [link([]), null],
])('the name of link %#', (paymentLink, name) => {
  expect(getPaymentLinkDisplayName(intl, paymentLink)).toBe(name)
})

const monthly = { interval: 'month', intervalCount: 1 }
const exclusive = { taxBehavior: 'exclusive' }
const inclusive = { taxBehavior: 'inclusive' }
const trial = { trialPeriodDays: 14 }

// Two exclusive prices and one without a behavior count as a single behavior, so the tax wording
// appears; exclusive next to inclusive gives none. The chosen amount beats both tax and trial, and
// an unknown interval ends as null.
test.each([
  [link([], { ...monthly, intervalCount: 3 }), '$12.50 every 3 months'],
  [link([], { ...monthly, hasOneTimePrice: true }), '$12.50'],
  [link([exclusive, exclusive, { taxBehavior: null }]), '$12.50 (plus tax)'],
  [link([exclusive, inclusive]), '$12.50'],
  [link([exclusive], {}, { automaticTax: { enabled: false } }), '$12.50'],
  [link([{ ...exclusive, customUnitAmount: { preset: null } }], {}, trial), 'Customer chooses price'],
  [link([{ customUnitAmount: { preset: 500 } }]), '$12.50 (Preset)'],
  [link([inclusive], monthly, trial), '14-day trial (then $12.50 / month (tax included))'],
  [link([], { ...monthly, hasOneTimePrice: true }, trial), '14-day trial'],
  [link([exclusive], { ...monthly, interval: 'fortnight' }), null],
])('the price of link %#', (paymentLink, price) => {
  expect(getPaymentLinkDisplayPrice(intl, paymentLink)).toBe(price)
})
