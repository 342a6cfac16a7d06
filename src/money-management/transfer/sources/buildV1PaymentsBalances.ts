import { type IntlObject, isFiniteNumber, message } from '@wisp/intl'
import { isPlainRecord } from '@/transport/http/json'
import type { PaymentsBalanceEndpoint } from '../../transferSources/TransferEndpoint'

const messages = {
  payments: message({
    id: 'money_management_common.transfer.sources.paymentsBalance',
    defaultMessage: 'Payments balance',
  }),
  refundsAndDisputes: message({
    id: 'money_management_common.transfer.sources.refundsAndDisputesBalance',
    defaultMessage: 'Refunds and disputes',
  }),
}

type BalanceRow = {
  currency?: string | null
  available?: number | null
  availableBySourceType?: unknown
  refundAndDisputePrefunding?: number | null
}

/** For each currency the payments balance, and what is set aside for refunds and disputes. */
export const buildV1PaymentsBalances = (
  intl: IntlObject,
  rows: readonly BalanceRow[] | null | undefined,
): PaymentsBalanceEndpoint[] =>
  (rows ?? []).flatMap(({ currency, available, availableBySourceType, refundAndDisputePrefunding }) => {
    if (!currency || !isFiniteNumber(available)) return []
    const create = (type: PaymentsBalanceEndpoint['type'], name: string, balance: number) => ({
      type,
      id: `${type}-${currency}`,
      title: currency.toUpperCase(),
      subtitle: name,
      currency,
      balance,
      group: { key: type, title: name },
    })
    const cardFunds = getCardFunds(available, availableBySourceType)
    const payments: PaymentsBalanceEndpoint = {
      ...create('v1.payments', intl.formatMessage(messages.payments), cardFunds),
      sourceType: 'card',
      hasBankFunds: cardFunds < available,
    }
    if (!refundAndDisputePrefunding || refundAndDisputePrefunding <= 0) return [payments]
    const name = intl.formatMessage(messages.refundsAndDisputes)
    return [payments, create('v1.refunds-and-disputes', name, refundAndDisputePrefunding)]
  })

/**
 * Money from bank payments is part of the balance too, but a transfer takes only what cards brought. What the balance
 * owes is counted as a whole.
 */
function getCardFunds(available: number, bySourceType: unknown): number {
  const card = isPlainRecord(bySourceType) ? bySourceType['card'] : undefined
  return isFiniteNumber(card) ? Math.min(available, Math.max(0, card)) : available
}
