import type { OpenapiCoupon, OpenapiPaymentLink, OpenapiPrice, OpenapiProduct } from '@contracts/v1.generated'
import type { Caller } from '../api/caller'
import { catalogueOf, type Coupon, type PaymentLink, type Price, type Product } from '../seed/catalogue'

export function productRecord(caller: Caller, product: Product): OpenapiProduct {
  const prices = catalogueOf(caller.ledger).prices.filter((price) => price.product === product)
  const [newest] = prices
  return {
    __typename: 'OpenapiProduct',
    ...product,
    object: 'product',
    default_price: newest ? () => priceRecord(caller, newest) : null,
    prices: () => ({
      __typename: 'OpenapiProductPrices',
      data: prices.map((price) => priceRecord(caller, price)),
      has_more: false,
      total_count: prices.length,
    }),
    tax_code: null,
    tillbook_images: [],
    unit_label: null,
  }
}

export function priceRecord(caller: Caller, price: Price): OpenapiPrice {
  const { id, created, nickname, unitAmount, recurring } = price
  const { currency } = caller.ledger
  return {
    __typename: 'OpenapiPrice',
    id,
    object: 'price',
    active: true,
    billing_scheme: 'per_unit',
    created,
    currency,
    currency_options: { [currency]: { unit_amount: unitAmount } },
    custom_unit_amount:
      unitAmount === null
        ? { __typename: 'OpenapiCustomUnitAmount', maximum: null, minimum: null, preset: null }
        : null,
    livemode: !caller.testMode,
    metadata: {},
    nickname,
    product: () => productRecord(caller, price.product),
    recurring: recurring && {
      __typename: 'OpenapiRecurring',
      interval: recurring.interval,
      interval_count: recurring.count,
      trial_period_days: null,
      usage_type: 'licensed',
    },
    tax_behavior: 'unspecified',
    tiers: null,
    tiers_mode: null,
    transform_quantity: null,
    type: recurring ? 'recurring' : 'one_time',
    unit_amount: unitAmount,
  }
}

export function couponRecord({ ledger, testMode }: Caller, coupon: Coupon): OpenapiCoupon {
  const { id, created, name, discount, duration, timesRedeemed, maxRedemptions } = coupon
  const amount = 'amount' in discount ? discount.amount : null
  return {
    __typename: 'OpenapiCoupon',
    id,
    object: 'coupon',
    amount_off: amount,
    cache_context_key: null,
    created,
    currency: amount === null ? null : ledger.currency,
    currency_options: amount === null ? null : { [ledger.currency]: { amount_off: amount } },
    duration: typeof duration === 'string' ? duration : 'repeating',
    duration_in_months: typeof duration === 'string' ? null : duration.months,
    livemode: !testMode,
    max_redemptions: maxRedemptions,
    metadata: {},
    name,
    percent_off: 'percent' in discount ? discount.percent : null,
    redeem_by: null,
    times_redeemed: timesRedeemed,
    type: amount === null ? 'percent_off' : 'amount_off',
    valid: timesRedeemed < (maxRedemptions ?? Infinity),
  }
}

export function paymentLinkRecord(caller: Caller, link: PaymentLink): OpenapiPaymentLink {
  const { id, created, active, items } = link
  const recurring = items.find(({ price }) => price.recurring)?.price.recurring
  return {
    __typename: 'OpenapiPaymentLink',
    id,
    object: 'payment_link',
    active,
    after_completion: null,
    allow_promotion_codes: false,
    automatic_tax: { __typename: 'OpenapiPaymentLinksResourceAutomaticTax', enabled: false },
    billing_address_collection: 'auto',
    computed_payment_methods: ['card'],
    created,
    currency: caller.ledger.currency,
    customer: null,
    customer_creation: 'if_required',
    disabled_third_party_wallets: [],
    has_archived_dependencies: false,
    line_items: {
      __typename: 'OpenapiPaymentLinkLineItems',
      count: items.length,
      data: items.map((item) => ({
        __typename: 'OpenapiLineItem',
        ...item,
        amount: null,
        currency: null,
        description: null,
        price: priceRecord(caller, item.price),
      })),
    },
    livemode: !caller.testMode,
    merchant_internal_label: link.label,
    payment_intent_data: null,
    payment_method_collection: 'always',
    phone_number_collection: {
      __typename: 'OpenapiPaymentLinksResourcePhoneNumberCollection',
      enabled: false,
    },
    shipping_address_collection: null,
    submit_type: 'auto',
    tax_id_collection: { __typename: 'OpenapiPaymentLinksResourceTaxIdCollection', enabled: false },
    tillbook_computed: {
      __typename: 'OpenapiPaymentLinksResourceComputed',
      // An amount that the customer chooses adds nothing yet.
      amount_total: items.reduce((sum, { price, quantity }) => sum + (price.unitAmount ?? 0) * quantity, 0),
      has_one_time_price: items.some(({ price }) => !price.recurring),
      interval: recurring?.interval ?? null,
      interval_count: recurring?.count ?? null,
    },
    trial_period_days: link.trialDays,
    url: `https://pay.tillbook.test/${id}`,
  }
}
