/*
 * Loads a payout, decides from it whether a transaction list exists, and hands either the
 * formatted rows or a translated explanation to a render function. The payout query comes first
 * because the paginated list stays skipped until the payout is known to be automatic. Loading,
 * failure and the cases without a list are then settled in that order, and what remains is the
 * list with its paging controls. Rows are built by `toDisplay`, which takes the label from the
 * type and description and the date from the source where it has one.
 */
import { useQueryPaginated } from '@wisp/data/paginated/useQueryPaginated'
import { type IntlObject, message, useIntl } from '@wisp/intl'
import { type ReactNode, useMemo } from 'react'
import { isFirstLoad } from '../../core/isFirstLoad'
import { getBalanceTransactionTypeLabel } from './getBalanceTransactionTypeLabel'
import usePayoutDetailBalanceTransactionsQuery from './usePayoutDetailBalanceTransactionsQuery'
import type { PayoutDetailBalanceTransactionsQuery } from './usePayoutDetailBalanceTransactionsQuery.generated'
import usePayoutDetailQuery from './usePayoutDetailQuery'

export type PayoutBalanceTransactionDisplay = {
  id: string
  /** The id of its source. */
  objectId: string | null
  type: string
  typeLabel: string
  /** Formatted, with its sign. */
  amount: string
  /** In milliseconds. */
  createdAt: number
  currency: string
}

/**
 * Every status but 'success' has a null list and null callbacks. `reason` is set for
 * 'not_applicable' and 'in_progress' only.
 */
export type PayoutBalanceTransactionsResult = {
  status: 'loading' | 'not_applicable' | 'in_progress' | 'success'
  balanceTransactions: PayoutBalanceTransactionDisplay[] | null
  /** Why there is no list. */
  reason: string | null
  error: null
  /**
   * Null when there is no further page as well as when there is no list, so it agrees with
   * `hasMore`.
   */
  fetchMore: (() => unknown) | null
  hasMore: boolean
  isFetchingMore: boolean
  refetch: (() => unknown) | null
  refetching: boolean
}

type Props = {
  payoutId: string
  limit?: number
  children: (result: PayoutBalanceTransactionsResult) => ReactNode
}

const messages = {
  manualPayout: message({
    id: 'money_management_common.payoutDetail.transactions.manualPayout',
    defaultMessage: 'Transaction history is only available for automatic payouts',
  }),
  inProgress: message({
    id: 'money_management_common.payoutDetail.transactions.inProgress',
    defaultMessage: 'The transaction list for this payout is not available yet. Check back in a few minutes.',
  }),
  notApplicable: message({
    id: 'money_management_common.payoutDetail.transactions.notApplicable',
    defaultMessage: 'Transaction history is not supported for this automatic payout.',
  }),
}

/**
 * Shared base of the results that have no list; the caller adds `status` and, where there is one,
 * `reason`.
 */
const withoutList = {
  balanceTransactions: null,
  reason: null,
  error: null,
  fetchMore: null,
  hasMore: false,
  isFetchingMore: false,
  refetch: null,
  refetching: false,
}

const component = 'PayoutDetailBalanceTransactionsHeadless'

/** What an automatic payout paid out, in pages of `limit` or of the server's size. */
export function PayoutDetailBalanceTransactionsHeadless({ payoutId, limit, children }: Props) {
  const intl = useIntl()
  const detail = usePayoutDetailQuery({ variables: { input: { payout: payoutId } }, component })
  const payout = detail.data?.v1PayoutsPayout
  // A limit that is undefined or 0 adds no key at all, while 25 gives `{ payout, limit: 25 }`. The
  // paginator below reuses this object, so later pages keep the same payout and size.
  const input = { payout: payoutId, ...(limit && { limit }) }
  // Skipped while the payout is unknown, manual or marked 'not_applicable'. An 'in_progress'
  // payout still sends the request, although its rows are not passed on.
  const list = useQueryPaginated(
    usePayoutDetailBalanceTransactionsQuery,
    'v1BalanceTransactions',
    {
      variables: { input },
      skip: !payout?.automatic || payout.reconciliationStatus === 'not_applicable',
      notifyOnNetworkStatusChange: true,
      component,
    },
    // The default paginator would change the page size to 20.
    (variables, last) => ({ ...variables, input: { ...input, starting_after: last.id } }),
  )
  const transactions = list.data
  // Memoized: a new array would re-render every row.
  const balanceTransactions = useMemo(
    () =>
      transactions
        ?.filter(({ source }) => source?.id && source.id !== payoutId)
        .map((transaction) => toDisplay(transaction, intl)) ?? [],
    [transactions, payoutId, intl],
  )

  if ([list, detail].some(isFirstLoad)) return children({ ...withoutList, status: 'loading' })
  // Thrown during render, so an error boundary above this component has to handle it.
  const error = list.error ?? detail.error
  if (error) throw error
  const explain = (status: 'not_applicable' | 'in_progress', reason: keyof typeof messages) =>
    children({ ...withoutList, status, reason: intl.formatMessage(messages[reason]) })
  // Tested before the reconciliation status, so a manual payout gets its own explanation whatever
  // that status is.
  if (payout && !payout.automatic) return explain('not_applicable', 'manualPayout')
  if (payout?.reconciliationStatus === 'not_applicable') return explain('not_applicable', 'notApplicable')
  if (payout?.reconciliationStatus === 'in_progress') return explain('in_progress', 'inProgress')
  return children({
    status: 'success',
    balanceTransactions,
    reason: null,
    error: null,
    fetchMore: list.fetchMore ?? null,
    hasMore: list.fetchMore !== undefined,
    isFetchingMore: list.fetchingMore,
    refetch: list.refetch,
    refetching: list.refetching,
  })
}

type Transaction = NonNullable<PayoutDetailBalanceTransactionsQuery['v1BalanceTransactions']>['data'][number]

function toDisplay(transaction: Transaction, intl: IntlObject): PayoutBalanceTransactionDisplay {
  const { id, type, description, amount, currency, source } = transaction
  // The catch-all source type has its dates under two aliases, and `created` wins over
  // `created_at`. With no date on the source, the transaction's own `created` is used below: a
  // source with only `created_at: 2` gives 2000, one without dates in a transaction created at 3
  // gives 3000.
  const created =
    source?.__typename === 'OpenapiOtherBalanceTransactionSource'
      ? (source.createdIfKnown ?? source.createdAt)
      : source?.created
  return {
    id,
    objectId: source?.id ?? null,
    type,
    typeLabel: getBalanceTransactionTypeLabel(intl, type, description ?? ''),
    amount: intl.formatCurrency(amount, { currency }),
    createdAt: (created ?? transaction.created) * 1000,
    currency,
  }
}
