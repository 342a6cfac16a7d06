/*
 * Turns a customer or a guest into label and value pairs for `toDetailRows`. A guest's name and
 * email come from its contact, and what only a customer has stays undefined.
 */
import type { DetailRowSpec } from '@/ui/detail/CardDetailRow'
import { toDetailRows } from '@/ui/detail/toDetailRows'
import type { IntlObject } from '@wisp/intl'
import { customerMessages as messages } from './customerMessages'
import type { CustomerDetailData } from './useCustomerDetail'

export function getCustomerRows(
  intl: IntlObject,
  { customer, guest }: Pick<CustomerDetailData, 'customer' | 'guest'>,
): DetailRowSpec[] {
  const record = customer ?? guest
  if (!record) return []
  const contact = customer ?? guest?.contact
  const spend = customer?.lifetimeValue
  // A customer who was never billed has no currency, and so no balance.
  const currency = customer?.currency

  // The guards test `spend` and `currency`, not the amounts, so a balance of 0 is still formatted.
  // `created` counts seconds, hence the factor 1000.
  return toDetailRows(intl, [
    [messages.name, contact?.name],
    [messages.email, contact?.email],
    [messages.description, customer?.description],
    [messages.type, guest && intl.formatMessage(messages.guest)],
    [messages.totalSpend, spend && intl.formatCurrency(spend.amount, { currency: spend.currency })],
    [messages.balance, currency && intl.formatCurrency(customer.balance, { currency })],
    [messages.created, intl.formatDateTime(record.created * 1000, { style: 'medium-year?-month-day-time' })],
    [messages.id, record.id],
  ])
}
