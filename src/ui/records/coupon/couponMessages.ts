/*
 * Holds the coupon texts as ICU messages, in two groups: phrases that describe a coupon's
 * duration, discount and use, and the labels and states of its details. The functions in
 * `couponTexts` choose among them and fill in the values.
 */
import { message } from '@wisp/intl'

/**
 * The keys of `amountWithDuration` must equal the server's duration values, because
 * `addCouponDuration` looks them up directly; an unmatched duration leaves just the amount. In the
 * plurals, `=0` matches exactly zero and `#` prints the number: 0 gives "Not redeemed yet", 1
 * "Redeemed once" and 5 "Redeemed 5 times".
 */
export const couponMessages = {
  duration: {
    forever: message({ id: 'tillbook_app.coupon.duration.forever', defaultMessage: 'Forever' }),
    once: message({ id: 'tillbook_app.coupon.duration.once', defaultMessage: 'Once' }),
    months: message({
      id: 'tillbook_app.coupon.duration.months',
      defaultMessage: '{months, plural, one {1 month} other {{months} months}}',
    }),
  },
  redeemed: message({
    id: 'tillbook_app.search.couponRedeemed',
    defaultMessage:
      '{timesRedeemed, plural, =0 {Not redeemed yet} one {Redeemed once} other {Redeemed # times}}',
  }),
  amountWithDuration: {
    forever: message({
      id: 'tillbook_app.search.couponDuration.forever',
      defaultMessage: '{amount} off forever',
    }),
    once: message({ id: 'tillbook_app.search.couponDuration.once', defaultMessage: '{amount} off once' }),
    repeating: message({
      id: 'tillbook_app.search.couponDuration.repeating',
      defaultMessage: '{months, plural, one {{amount} off for # month} other {{amount} off for # months}}',
    }),
  },
} as const

/**
 * `redemptionsCount` takes two numbers already formatted as text, as in "3 of 10".
 * `formatRedemptions` uses `redemptionsUnlimited` instead when the maximum is null or 0.
 */
export const couponDetailMessages = {
  id: message({ id: 'tillbook_app.couponDetail.label.id', defaultMessage: 'ID' }),
  amount: message({ id: 'tillbook_app.couponDetail.label.amount', defaultMessage: 'Amount' }),
  duration: message({ id: 'tillbook_app.couponDetail.label.duration', defaultMessage: 'Duration' }),
  redemptions: message({ id: 'tillbook_app.couponDetail.label.redemptions', defaultMessage: 'Redemptions' }),
  created: message({ id: 'tillbook_app.couponDetail.label.created', defaultMessage: 'Created' }),
  activeRedemptions: message({
    id: 'tillbook_app.couponDetail.label.activeRedemptions',
    defaultMessage: 'Active redemptions',
  }),
  redemptionsCount: message({
    id: 'tillbook_app.couponDetail.redemptionsCount',
    defaultMessage: '{current} of {max}',
  }),
  redemptionsUnlimited: message({
    id: 'tillbook_app.couponDetail.redemptionsUnlimited',
    defaultMessage: 'Unlimited',
  }),
  noActiveRedemptions: message({
    id: 'tillbook_app.couponDetail.noActiveRedemptions',
    defaultMessage: 'No active redemptions yet',
  }),
  failedToLoad: message({
    id: 'tillbook_app.couponDetail.failedToLoad',
    defaultMessage: 'Coupon failed to load',
  }),
} as const
