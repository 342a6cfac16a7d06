import { gql } from '@wisp/data'

/** `currencyOptions` is passed through as the server sends it, so its keys keep their REST names. */
export const couponFragment = gql`
  fragment CouponFragment on OpenapiCoupon @params(expand: ["currency_options"]) {
    id
    name
    percentOff: percent_off
    amountOff: amount_off
    currency
    currencyOptions: currency_options
    duration
    durationInMonths: duration_in_months
    maxRedemptions: max_redemptions
    timesRedeemed: times_redeemed
    redeemBy: redeem_by
    valid
    created
    livemode
    metadata
    type
    cacheContextKey: cache_context_key
    object
  }
`
