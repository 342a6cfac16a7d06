/*
 * Puts the sections of the overview into one scrolling page that stays covered until the overview
 * counts as ready. The provider on the outside holds the loading state; sections report to it from
 * within, and CoveredPage reads the result to lift the cover. A pull runs the refetch of the
 * overview data, and the refresh context carries it down to the sections, where failed ones
 * register their reset.
 */
import type { ReactNode } from 'react'
import { useRefetchBalancesOverviewData } from '@/money-management/balances/useRefetchBalancesOverviewData'
import { useNewUI } from '@/session/access/useNewUI'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import LumoScrollView from '@/ui/kit/LumoScrollView'
import {
  BalancesOverviewLoadingProvider,
  useIsBalancesOverviewReady,
} from '@/ui/records/balance/overviewReadiness'
import { FeedbackPrompt } from '@/ui/screen/Feedback/FeedbackPrompt'
import { FeedbackPrompt2026 } from '@/ui/screen/Feedback/FeedbackPrompt2026'
import { pageContent } from '@/ui/sections/look'
import { RefreshContext, usePageRefresh } from '@/ui/sections/RefreshContext'
import { RevealWhenReady } from '@/ui/sections/sectionReadiness'
import { CardsSummarySection, NewCardsSummarySection } from '../cards/list/CardsSummarySection'
import { AccountsSection } from './AccountsSection'
import { BalanceActions } from './BalanceActions'
import { RecentActivitySection } from './RecentActivitySection'
import { TotalBalance } from './TotalBalance'
import { UpcomingSection } from './UpcomingSection'

/** The overview. Each section loads its own data and fails alone; they first appear together. */
export function BalancesWrapper({ token }: { token: CapabilityToken }) {
  const newUI = useNewUI()
  return (
    <BalancesOverviewLoadingProvider>
      <CoveredPage>
        <TotalBalance mode="combined" />
        <BalanceActions token={token} />
        <AccountsSection token={token} />
        <UpcomingSection token={token} />
        {newUI ? <NewCardsSummarySection includeTotalCount limit={3} /> : <CardsSummarySection limit={3} />}
        <RecentActivitySection token={token} />
        {newUI ? (
          <FeedbackPrompt2026 surface="balances" screen="balances_overview" />
        ) : (
          <FeedbackPrompt surface="balances" />
        )}
      </CoveredPage>
    </BalancesOverviewLoadingProvider>
  )
}

/** Takes the sections as children, so that a report of readiness or a pull does not re-render them. */
function CoveredPage({ children }: { children: ReactNode }) {
  // This hook and the readiness hook below run here and not in BalancesWrapper. Readiness can only
  // be read beneath the loading provider, and a change of either state then re-renders CoveredPage
  // alone: its children are elements made by BalancesWrapper, so they keep their identity and
  // React skips them.
  const { refreshing, refresh, context } = usePageRefresh(useRefetchBalancesOverviewData())
  return (
    <RevealWhenReady isReady={useIsBalancesOverviewReady()} loadingTestID="balances-overview-loading">
      <LumoScrollView contentContainerStyle={pageContent} refreshing={refreshing} onRefresh={refresh}>
        <RefreshContext value={context}>{children}</RefreshContext>
      </LumoScrollView>
    </RevealWhenReady>
  )
}
