/*
 * Holds the texts for how long a coupon applies; with the plural rule, 1 reads "1 month" and 3
 * reads "3 months".
 */
import { message } from '@wisp/intl'

export const couponMessages = {
  duration: {
    forever: message({ id: 'tillbook_app.coupon.duration.forever', defaultMessage: 'Forever' }),
    once: message({ id: 'tillbook_app.coupon.duration.once', defaultMessage: 'Once' }),
    months: message({
      id: 'tillbook_app.coupon.duration.months',
      defaultMessage: '{months, plural, one {1 month} other {{months} months}}',
    }),
  },
} as const
