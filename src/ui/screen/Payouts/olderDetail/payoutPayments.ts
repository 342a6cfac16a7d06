/*
 * Loads the balance transactions of a payout page by page and finds the payment each one leads to.
 */
import type { OpenapiGetV1BalanceTransactionsInput } from '@contracts/v1.generated'
import { useQueryPaginated } from '@wisp/data/paginated/useQueryPaginated'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import { isNavigablePaymentId } from '../transactions/transactionLinks'
import useBalanceTransactionsQuery, { type balanceTransactionsQuery } from './useBalanceTransactionsQuery'

export function useBalanceTransactionsData(
  input: OpenapiGetV1BalanceTransactionsInput,
  options?: V1QueryOptions<typeof balanceTransactionsQuery>,
) {
  // The caller's options come last and so override the defaults above them.
  return useQueryPaginated(useBalanceTransactionsQuery, 'v1BalanceTransactions', {
    notifyOnNetworkStatusChange: true,
    variables: { input },
    ...options,
  })
}

/** A charge leads to itself, a refund to its charge, and anything else nowhere. */
export function getNavigablePaymentId(
  source: { id: string; charge?: { id: string } | null } | null,
): string | null {
  // Order matters: a charge matches by its own id, while a refund's id has no payment prefix and
  // falls through to its charge. A null source gives null.
  return [source?.id, source?.charge?.id].find((id) => id && isNavigablePaymentId(id)) ?? null
}
