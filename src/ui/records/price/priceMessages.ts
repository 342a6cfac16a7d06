/*
 * Supplies the translatable texts for billing periods, prices, tiers and trials. Periods come in
 * two sets: one stands alone, as in 'Monthly' or 'Every 3 months', and the other follows an
 * amount, as in '/ month' or 'every 3 months'. In both, the singular key takes no values and the
 * plural key needs `count`. The caller has to choose between them, because the plural key with a
 * count of 1 gives 'Every 1 month', not 'Monthly'.
 */
import { message } from '@wisp/intl'

/** A billing period on its own. */
export const intervalMessages = {
  oneTime: message({ id: 'tillbook_app.interval.oneTime', defaultMessage: 'One-time' }),
  day: message({ id: 'tillbook_app.interval.day', defaultMessage: 'Daily' }),
  days: message({
    id: 'tillbook_app.interval.days',
    defaultMessage: '{count, plural, one {Every {count} day} other {Every {count} days}}',
  }),
  week: message({ id: 'tillbook_app.interval.week', defaultMessage: 'Weekly' }),
  weeks: message({
    id: 'tillbook_app.interval.weeks',
    defaultMessage: '{count, plural, one {Every {count} week} other {Every {count} weeks}}',
  }),
  month: message({ id: 'tillbook_app.interval.month', defaultMessage: 'Monthly' }),
  months: message({
    id: 'tillbook_app.interval.months',
    defaultMessage: '{count, plural, one {Every {count} month} other {Every {count} months}}',
  }),
  year: message({ id: 'tillbook_app.interval.year', defaultMessage: 'Yearly' }),
  years: message({
    id: 'tillbook_app.interval.years',
    defaultMessage: '{count, plural, one {Every {count} year} other {Every {count} years}}',
  }),
} as const

/** A billing period that follows an amount. */
export const priceIntervalMessages = {
  day: message({ id: 'tillbook_app.interval.price.day', defaultMessage: '/ day' }),
  days: message({
    id: 'tillbook_app.interval.price.days',
    defaultMessage: '{count, plural, one {every {count} day} other {every {count} days}}',
  }),
  week: message({ id: 'tillbook_app.interval.price.week', defaultMessage: '/ week' }),
  weeks: message({
    id: 'tillbook_app.interval.price.weeks',
    defaultMessage: '{count, plural, one {every {count} week} other {every {count} weeks}}',
  }),
  month: message({ id: 'tillbook_app.interval.price.month', defaultMessage: '/ month' }),
  months: message({
    id: 'tillbook_app.interval.price.months',
    defaultMessage: '{count, plural, one {every {count} month} other {every {count} months}}',
  }),
  year: message({ id: 'tillbook_app.interval.price.year', defaultMessage: '/ year' }),
  years: message({
    id: 'tillbook_app.interval.price.years',
    defaultMessage: '{count, plural, one {every {count} year} other {every {count} years}}',
  }),
} as const

/**
 * Amounts are inserted as they come, so they must already be formatted with their currency. In
 * `planPriceDesc`, `intervalCount` picks the branch and `formattedIntervalCount` is what gets
 * printed: 1 and month give '$12.50 / month', 3 and month give '$12.50 every 3 months'. An unknown
 * unit gives an empty text, and so does `one_time` with a count other than 1. `bucketPriceDesc`
 * names the quantity only when it is not 1: '$5 per unit', but '$5 per 10 × unit'. The tier texts
 * are pieces to be joined, such as '3 volume tiers from $5', 'per unit' and '+ $2'.
 */
export const priceMessages = {
  planPriceDesc: message({
    id: 'tillbook_app.plan.price.description',
    defaultMessage:
      '{intervalCount, select, 1 {{intervalUnit, select, day {{formattedPrice} / day} week {{formattedPrice} / week} month {{formattedPrice} / month} year {{formattedPrice} / year} one_time {{formattedPrice}} other {}}} other {{intervalUnit, select, day {{formattedPrice} every {formattedIntervalCount} days} week {{formattedPrice} every {formattedIntervalCount} weeks} month {{formattedPrice} every {formattedIntervalCount} months} year {{formattedPrice} every {formattedIntervalCount} years} other {}}}}',
  }),
  plusTax: message({ id: 'tillbook_app.paymentLinks.plusTax', defaultMessage: '{price} (plus tax)' }),
  taxIncluded: message({
    id: 'tillbook_app.paymentLinks.taxIncluded',
    defaultMessage: '{price} (tax included)',
  }),
  taxUnspecified: message({
    id: 'tillbook_app.paymentLinks.taxUnspecified',
    defaultMessage: '{price} (tax unspecified)',
  }),
  unit: message({ id: 'tillbook_app.price.unit', defaultMessage: 'unit' }),
  customUnitAmount: message({
    id: 'tillbook_app.price.customUnitAmount',
    defaultMessage: 'Customer chooses price',
  }),
  bucketPriceDesc: message({
    id: 'tillbook_app.price.perBucket',
    defaultMessage:
      '{bucketQuantity, plural, =1 {{formattedPrice} per {unitLabel}} other {{formattedPrice} per {bucketQuantity} × {unitLabel}}}',
  }),
  graduatedDescriptionPrefix: message({
    id: 'tillbook_app.price.graduated',
    defaultMessage:
      '{tierCount, plural, one {{tierCount} graduated tier} other {{tierCount} graduated tiers}} from {minimumAmount}',
  }),
  graduatedDescriptionPerUnit: message({
    id: 'tillbook_app.price.graduated.flatAmount',
    defaultMessage: 'per {unitLabel} + {flatAmount}',
  }),
  volumeDescriptionPrefix: message({
    id: 'tillbook_app.price.volume',
    defaultMessage:
      '{tierCount, plural, one {{tierCount} volume tier} other {{tierCount} volume tiers}} from {minimumAmount}',
  }),
  volumeUnitLabelSingle: message({
    id: 'tillbook_app.price.volume.unit',
    defaultMessage: 'per {unitLabel}',
  }),
  volumeUnitLabelMultiple: message({
    id: 'tillbook_app.price.volume.bucket',
    defaultMessage: 'per {bucketQuantity} × {unitLabel}',
  }),
  volumeDescriptionFlatAmount: message({
    id: 'tillbook_app.price.volume.flatAmount',
    defaultMessage: '+ {flatAmount}',
  }),
  multiplePrices: message({ id: 'tillbook_app.price.multiple', defaultMessage: 'Multiple prices' }),
  pricesCount: message({
    id: 'tillbook_app.price.count',
    defaultMessage: '{count, plural, =0 {No prices} one {{count} price} other {{count} prices}}',
  }),
  noTrial: message({ id: 'tillbook_app.priceDetail.trial.none', defaultMessage: 'No trial' }),
  trialDay: message({ id: 'tillbook_app.priceDetail.trial.day', defaultMessage: '1 day' }),
  trialDays: message({ id: 'tillbook_app.priceDetail.trial.days', defaultMessage: '{count} days' }),
} as const
