import type { Business } from '../seed/business'

const everyone = ['chart_read'] as const
const operator = [
  'charge_refund',
  'customer_write',
  'payment_intent_write',
  'payment_links_write',
  'payment_method_create',
  'payout_write',
  'product_write',
  'resend_email_receipt',
  'subscription_write',
  'cardora_card_write',
] as const
const administrator = [
  'currency_conversion_write',
  'generic_account_admin',
  'cardora_card_sensitive_read',
] as const

/** What a person may do in a business, by their roles there. */
export function rightsOf(business: Business, roles: string[]): string[] {
  const isAdministrator = roles.some((role) => role === 'urole_admin' || role === 'urole_super_admin')
  const isCardHolder = roles.every((role) => role === 'urole_cardholder')
  const rights = isCardHolder ? [] : [...everyone, ...operator, ...(isAdministrator ? administrator : [])]
  return rights.filter((right) => !business.deniedRights.has(right))
}
