/*
 * Shows a short list of transactions, for one account or for all, in a classic and a newer look.
 * The exported components turn their few props into query inputs with `usePreviewInputs`, which
 * adds the session's mode and a default currency. The attached components take those inputs to the
 * headless list, and its result comes back as props to a UI that only fixes which `Row` is used.
 * `TransactionsPreview` then draws both looks alike.
 */
import { VLFATransactionsListHeadless, type VLFATransactionsListResult } from '@/money-management'
import { attach } from '@/money-management/core/attach'
import { useDefaultCurrency } from '@/session/records/useDefaultCurrency'
import { useSession } from '@/session/records/useSession'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { balancesMessages } from '@/ui/records/balance/balancesMessages'
import { activityMessages } from './activityMessages'
import { ActivityPreview } from './ActivityPreview'
import { NewVLFATransactionListItem, VLFATransactionListItem } from './transactions/VLFATransactionListItem'

type UiProps = Pick<VLFATransactionsListResult, 'isLoading' | 'error' | 'transactions'>

/**
 * `Row` has the type of the newer item, so the classic item must keep accepting the same props.
 */
function TransactionsPreview({
  Row,
  isLoading,
  error,
  transactions,
}: UiProps & { Row: typeof NewVLFATransactionListItem }) {
  return (
    <ActivityPreview
      rows={transactions}
      loading={isLoading}
      error={error}
      renderRow={(tx, isLast) => <Row key={tx._txn_id} tx={tx} isLast={isLast} />}
      errorText={balancesMessages.errorTitle}
      emptyText={activityMessages.transactionsPreviewEmpty}
      spinnerTestID="vlfa-activity-preview-loading-spinner"
    />
  )
}

const VLFATransactionsPreviewUi = (props: UiProps) => (
  <TransactionsPreview {...props} Row={VLFATransactionListItem} />
)
const NewVLFATransactionsPreviewUi = (props: UiProps) => (
  <TransactionsPreview {...props} Row={NewVLFATransactionListItem} />
)

const shared = {
  project: 'plinthar',
  headlessComponent: 'VLFATransactionsListHeadless',
  ErrorComponent: false,
  LoadingFallback: <LumoSpinner />,
} as const

const VLFATransactionsPreviewAttached = attach(VLFATransactionsListHeadless, VLFATransactionsPreviewUi, {
  ...shared,
  uuid: '00W467VE',
  component: 'VLFATransactionsPreviewAttached',
})

const NewVLFATransactionsPreviewAttached = attach(
  VLFATransactionsListHeadless,
  NewVLFATransactionsPreviewUi,
  {
    ...shared,
    uuid: '00Y9HMJ4',
    component: 'NewVLFATransactionsPreviewAttached',
  },
)

/** Without an account it shows the transactions of all. */
type Props = { currency?: string; financialAccountId?: string; limit?: number }

/**
 * For account `fa_1` and currency `eur` the filter is `['fa_1:eur']` with a limit of 5. Without an
 * account the filter is undefined, but the currency is still passed on.
 */
function usePreviewInputs({ currency: given, financialAccountId, limit = 5 }: Props) {
  const { testMode } = useSession()
  // Read even when a currency is given, because hooks must run in the same order on each render.
  const defaultCurrency = useDefaultCurrency()
  const currency = given ?? defaultCurrency
  return {
    livemode: !testMode,
    currency,
    financialAccountCurrencyPairs: financialAccountId ? [`${financialAccountId}:${currency}`] : undefined,
    pagination: { limit },
    paginationMode: 'page' as const,
  }
}

export function VLFATransactionsPreview(props: Props) {
  return <VLFATransactionsPreviewAttached {...usePreviewInputs(props)} />
}

export function NewVLFATransactionsPreview(props: Props) {
  return <NewVLFATransactionsPreviewAttached {...usePreviewInputs(props)} />
}
