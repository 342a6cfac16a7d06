/*
 * Turns products, prices, coupons and payment links into API records without changing them.
 * Product and price records refer to each other, so those fields are functions instead of finished
 * records: building them at once would never end. A payment link's record includes the price
 * record of each of its items. Amounts and limits are passed on as stored, with null where a field
 * does not apply.
 */
import type {
  OpenapiCoupon,
  OpenapiDeletedProduct,
  OpenapiPaymentLink,
  OpenapiPrice,
  OpenapiProduct,
} from '@contracts/v1.generated'
import type { Caller } from '../api/caller'
import { costOf, type Price, type Product, totalCostOf } from '../ledger/prices'
import { paymentLinkAddress } from '../pages/paymentLink'
import { catalogueOf, type Coupon, isArchived, type PaymentLink } from '../seed/catalogue'

export function productRecord(caller: Caller, product: Product): OpenapiProduct {
  // Compares objects, not ids, so a copy of a product would appear to have no prices.
  const prices = catalogueOf(caller.ledger).prices.filter((price) => price.product === product)
  // The first active price is the newest, because new prices are put at the front. Adding or
  // deactivating a price can therefore change the default; with no active price it is null.
  const newest = prices.find(({ active }) => active)
  const { id, created, name, description, images, unitLabel, taxCode } = product
  return {
    __typename: 'OpenapiProduct',
    id,
    created,
    name,
    description,
    object: 'product',
    default_price: newest ? () => priceRecord(caller, newest) : null,
    // Inactive prices are included. With 12 prices, data holds 10, has_more is true and
    // total_count is 12.
    prices: () => ({
      __typename: 'OpenapiProductPrices',
      data: prices.slice(0, 10).map((price) => priceRecord(caller, price)),
      has_more: prices.length > 10,
      total_count: prices.length,
    }),
    tax_code: taxCode,
    tillbook_images: images,
    unit_label: unitLabel,
  }
}

/**
 * A deleted product keeps its name and description for old prices that still refer to it, but
 * offers no prices of its own.
 */
const deletedProductRecord = ({ id, name, description, unitLabel }: Product): OpenapiDeletedProduct => ({
  __typename: 'OpenapiDeletedProduct',
  id,
  object: 'product',
  deleted: true,
  description,
  name,
  unit_label: unitLabel,
})

/**
 * Covers fixed, tiered and freely chosen amounts, and one-time as well as recurring prices.
 */
export function priceRecord(caller: Caller, price: Price): OpenapiPrice {
  const { id, created, nickname, active, currency, unitAmount, bucket, tiers, recurring, product } = price
  // Stays undefined without tiers, so the spread in currency_options adds nothing and tiers
  // becomes null. A tier without a flat amount gets null.
  const tierRecords = tiers?.list.map(({ upTo, unitAmount: amount, flatAmount = null }) => ({
    up_to: upTo,
    unit_amount: amount,
    flat_amount: flatAmount,
  }))
  // With neither a unit amount nor tiers, the buyer chooses the amount. The test is for null, so a
  // price of 0 is an ordinary free price.
  const isChosen = unitAmount === null && !tiers
  return {
    __typename: 'OpenapiPrice',
    id,
    object: 'price',
    active,
    billing_scheme: tiers ? 'tiered' : 'per_unit',
    created,
    currency,
    currency_options: { [currency]: { unit_amount: unitAmount, ...(tierRecords && { tiers: tierRecords }) } },
    custom_unit_amount: isChosen
      ? { __typename: 'OpenapiCustomUnitAmount', maximum: null, minimum: null, preset: null }
      : null,
    livemode: !caller.testMode,
    metadata: {},
    nickname,
    // A function, because productRecord leads back to this price. Prices outlive their product, so
    // the deleted form is needed as well.
    product: () =>
      product.state === 'deleted' ? deletedProductRecord(product) : productRecord(caller, product),
    recurring: recurring && {
      __typename: 'OpenapiRecurring',
      interval: recurring.interval,
      interval_count: recurring.count,
      trial_period_days: recurring.trialDays ?? null,
      usage_type: 'licensed',
    },
    tax_behavior: price.taxBehavior,
    tiers: tierRecords?.map((tier) => ({ __typename: 'OpenapiPriceTier', ...tier })) ?? null,
    tiers_mode: tiers?.mode ?? null,
    transform_quantity: bucket ? { __typename: 'OpenapiTransformQuantity', divide_by: bucket } : null,
    type: recurring ? 'recurring' : 'one_time',
    unit_amount: unitAmount,
  }
}

/**
 * The coupon itself has no currency; a fixed amount is in the ledger's currency.
 */
export function couponRecord({ ledger, testMode }: Caller, coupon: Coupon): OpenapiCoupon {
  const { id, created, name, discount, duration, timesRedeemed, maxRedemptions } = coupon
  // A discount has either an amount or a percentage. One of 20 percent gives null here, and so
  // null for currency and amount_off, with percent_off 20 and the type percent_off.
  const amount = 'amount' in discount ? discount.amount : null
  // A duration that is not a string is a number of months and is reported as repeating. A coupon
  // with at most 3 redemptions is valid after 2 and no longer after 3; without a maximum it stays
  // valid.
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

/**
 * The link stores only its items and options; totals, currency and interval are worked out anew
 * for each record.
 */
export function paymentLinkRecord(caller: Caller, link: PaymentLink): OpenapiPaymentLink {
  const { id, created, active, items, options } = link
  // The first recurring item supplies the interval for the whole link, so intervals of further
  // recurring items show only in their own price records.
  const recurring = items.find(({ price }) => price.recurring)?.price.recurring
  // A link without items falls back to the ledger's currency. Otherwise the first item's currency
  // is given for the link and for every line, so items are taken to share one.
  const currency = items[0]?.price.currency ?? caller.ledger.currency
  // One recurring item is enough to drop us_bank_account from the payment methods. A link that
  // mixes both kinds of price has an interval and has_one_time_price at once. Each line's amount
  // comes from costOf, and the total from totalCostOf over the same items.
  return {
    __typename: 'OpenapiPaymentLink',
    id,
    object: 'payment_link',
    active,
    after_completion: {
      __typename: 'OpenapiPaymentLinksResourceAfterCompletion',
      type: 'hosted_confirmation',
      hosted_confirmation: {
        __typename: 'OpenapiPaymentLinksResourceCompletionBehaviorConfirmationPage',
        custom_message: options.confirmation,
      },
      redirect: null,
    },
    allow_promotion_codes: options.promotionCodes,
    automatic_tax: {
      __typename: 'OpenapiPaymentLinksResourceAutomaticTax',
      enabled: options.automaticTax,
    },
    billing_address_collection: options.addresses ? 'required' : 'auto',
    computed_payment_methods: ['card', ...(recurring ? [] : ['us_bank_account'])],
    created,
    currency,
    customer: null,
    customer_creation: options.createsCustomer ? 'always' : 'if_required',
    disabled_third_party_wallets: [],
    has_archived_dependencies: isArchived(link),
    line_items: {
      __typename: 'OpenapiPaymentLinkLineItems',
      count: items.length,
      data: items.map((item) => ({
        __typename: 'OpenapiLineItem',
        id: item.id,
        quantity: item.quantity,
        amount: costOf(item),
        currency,
        description: item.price.product.name,
        price: priceRecord(caller, item.price),
      })),
    },
    livemode: !caller.testMode,
    merchant_internal_label: link.label,
    payment_intent_data: options.savesDetails
      ? {
          __typename: 'OpenapiPaymentLinksResourcePaymentIntentData',
          setup_future_usage: 'off_session',
        }
      : null,
    payment_method_collection: 'always',
    phone_number_collection: {
      __typename: 'OpenapiPaymentLinksResourcePhoneNumberCollection',
      enabled: options.phone,
    },
    shipping_address_collection: null,
    submit_type: options.submitType,
    tax_id_collection: {
      __typename: 'OpenapiPaymentLinksResourceTaxIdCollection',
      enabled: options.taxIds,
    },
    tillbook_computed: {
      __typename: 'OpenapiPaymentLinksResourceComputed',
      amount_total: totalCostOf(items),
      has_one_time_price: items.some(({ price }) => !price.recurring),
      interval: recurring?.interval ?? null,
      interval_count: recurring?.count ?? null,
    },
    trial_period_days: link.trialDays,
    url: paymentLinkAddress(caller, link),
  }
}
