import { message } from '@wisp/intl'

/**
 * `planPriceDesc` selects twice, first by `intervalCount`, then by `intervalUnit`. Count 1 with
 * `month` and $5.00 gives "$5.00 / month"; count 3 gives "$5.00 every 3 months", where the visible
 * 3 comes from `formattedIntervalCount`. A unit without a branch gives an empty text, and
 * `one_time` has a branch only under count 1.
 */
export const paymentLinkMessages = {
  active: message({ id: 'tillbook_app.paymentLinks.active', defaultMessage: 'Active' }),
  deactivated: message({ id: 'tillbook_app.paymentLinks.deactivated', defaultMessage: 'Deactivated' }),
  multipleNames: message({
    id: 'tillbook_app.paymentLinks.multipleNames',
    defaultMessage: '{firstItem} and {count} more',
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
  presetPrice: message({ id: 'tillbook_app.paymentLinks.presetPrice', defaultMessage: '{price} (Preset)' }),
  customerChoosesPrice: message({
    id: 'tillbook_app.paymentLinks.customerChoosesPrice',
    defaultMessage: 'Customer chooses price',
  }),
  trialNoPrice: message({ id: 'tillbook_app.paymentLinks.trialNoPrice', defaultMessage: '{days}-day trial' }),
  trial: message({
    id: 'tillbook_app.paymentLinks.trial',
    defaultMessage: '{days}-day trial (then {price})',
  }),
  planPriceDesc: message({
    id: 'tillbook_app.plan.price.description',
    defaultMessage:
      '{intervalCount, select, 1 {{intervalUnit, select, day {{formattedPrice} / day} week {{formattedPrice} / week} month {{formattedPrice} / month} year {{formattedPrice} / year} one_time {{formattedPrice}} other {}}} other {{intervalUnit, select, day {{formattedPrice} every {formattedIntervalCount} days} week {{formattedPrice} every {formattedIntervalCount} weeks} month {{formattedPrice} every {formattedIntervalCount} months} year {{formattedPrice} every {formattedIntervalCount} years} other {}}}}',
  }),
} as const
