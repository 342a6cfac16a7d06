/** The money movement features that a merchant may be refused. */
export const ALL_FEATURES: readonly string[] = [
  'inbound-transfers',
  'bacs-inbound-transfers',
  'domestic-wires',
  'cross-border-wires',
  'instant-payouts',
  'crypto',
  'cross-border-uk-us-public-preview',
  'payout-links',
  'instant-to-bank',
  'fa-instant-transfer',
]

export const US_COUNTRY_CODE = 'US'
/**
 * The ISO 3166 code for the United Kingdom is GB, so the value differs from the constant's name;
 * comparing a country with 'UK' would miss these merchants and recipients.
 */
export const UK_COUNTRY_CODE = 'GB'
export const AU_COUNTRY_CODE = 'AU'

export const EUR_VBAN_ENABLED_MERCHANT_COUNTRIES: readonly string[] = ['US', 'GB', 'AU']
export const DISPUTE_PAYOUT_ENABLED_COUNTRIES: readonly string[] = ['GB']
