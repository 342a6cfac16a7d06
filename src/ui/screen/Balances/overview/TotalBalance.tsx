/*
 * Shows the total balance as the headline figure and tells the page when it has settled. The
 * headless component supplies the loading state and the amount; a thrown error switches to the
 * failure view, which also reports itself as ready.
 */
import { PlaceholderBar } from '@/design-system/card/PlaceholderBar'
import { type MoneyAmount, TotalBalanceHeadless } from '@/money-management'
import { attach } from '@/money-management/core'
import type { ErrorViewProps } from '@/observability/ErrorBoundary'
import { useReportBalancesOverviewSectionStatus } from '@/ui/records/balance/overviewReadiness'
import { HeadlineAmount } from '@/ui/sections/look'
import { useResetOnRefresh } from '@/ui/sections/RefreshContext'
import { SectionFailure } from '@/ui/sections/SectionFailure'
import { useIntl } from '@wisp/intl'
import { overviewMessages as messages } from './overviewMessages'

/**
 * The amount can be null independently of isLoading, and only isLoading decides the reported
 * status.
 */
type Props = { balance: { isLoading: boolean; amount: MoneyAmount | null } }

function TotalBalanceUi({ balance: { isLoading, amount } }: Props) {
  const intl = useIntl()
  useReportBalancesOverviewSectionStatus('totalBalance', isLoading ? 'loading' : 'ready')
  return (
    <HeadlineAmount label={intl.formatMessage(messages.total)} amount={amount}>
      <PlaceholderBar width={180} height={40} radius={8} shimmer={false} />
    </HeadlineAmount>
  )
}

function TotalBalanceFailure({ reset }: ErrorViewProps) {
  useResetOnRefresh(reset)
  // Same section name as in TotalBalanceUi, so this replaces its loading status and the page can
  // uncover the other sections beside the failure text.
  useReportBalancesOverviewSectionStatus('totalBalance', 'ready')
  return <SectionFailure text={useIntl().formatMessage(messages.totalFailed)} />
}

/** The total at the top of the tab. */
export const TotalBalance = attach(TotalBalanceHeadless, TotalBalanceUi, {
  uuid: 'Qh72LmPd',
  project: 'mobile_apps',
  component: 'TotalBalance',
  headlessComponent: 'TotalBalanceHeadless',
  ErrorComponent: TotalBalanceFailure,
  LoadingFallback: null,
})
