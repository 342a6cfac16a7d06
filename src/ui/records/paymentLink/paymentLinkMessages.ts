/*
 * Holds the texts for a payment link's badge, name and price line. The placeholder names must
 * match the values that the text helpers pass, such as `firstItem` and `count`.
 */
import { message } from '@wisp/intl'

/**
 * `trial` wraps a price that may already have interval and tax wording: '14-day trial (then $12.50
 * / month (tax included))'.
 */
export const paymentLinkMessages = {
  active: message({ id: 'tillbook_app.paymentLinks.active', defaultMessage: 'Active' }),
  deactivated: message({ id: 'tillbook_app.paymentLinks.deactivated', defaultMessage: 'Deactivated' }),
  multipleNames: message({
    id: 'tillbook_app.paymentLinks.multipleNames',
    defaultMessage: '{firstItem} and {count} more',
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
} as const
