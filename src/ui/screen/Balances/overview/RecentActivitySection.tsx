/*
 * Shows a short list of recent activity with a way to the full list. Payouts load in an outer
 * headless component while the kinds of activity load inside it, and RecentActivityUi receives
 * both. From the kinds and the chosen tab it picks one of three lists: transactions, payouts or
 * account flows. The loading and failure views report to the page under one shared section name,
 * so that the cover knows when to stop waiting.
 */
import { StyleSheet, View } from 'react-native'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import {
  ActivityTypesHeadless,
  type ActivityTypesResult,
  narrowToReadActivity,
  PayoutsListHeadless,
  type PayoutsListResult,
  useActivityTypesHeadlessCompositionFragmentConfig,
} from '@/money-management'
import { attach } from '@/money-management/core'
import { router } from '@/navigation/router'
import type { ErrorViewProps } from '@/observability/ErrorBoundary'
import { useHasFeatureFlag } from '@/session/access/useHasFeatureFlag'
import { useNewUI } from '@/session/access/useNewUI'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { ViewAll } from '@/ui/kit/ViewAll'
import { useReportBalancesOverviewSectionStatus } from '@/ui/records/balance/overviewReadiness'
import { PayoutListItem } from '@/ui/records/payout/PayoutListItem'
import { activityMessages } from '@/ui/screen/Activity/activityMessages'
import { ActivityPreview } from '@/ui/screen/Activity/ActivityPreview'
import {
  FinancialAccountsActivityPreview,
  NewFinancialAccountsActivityPreview,
} from '@/ui/screen/Activity/FinancialAccountsActivityPreview'
import { chooseActivityList, useRecentActivityTab } from '@/ui/screen/Activity/useRecentActivityTab'
import {
  NewVLFATransactionsPreview,
  VLFATransactionsPreview,
} from '@/ui/screen/Activity/VLFATransactionsPreview'
import { SectionHeading, useInset } from '@/ui/sections/look'
import { useResetOnRefresh } from '@/ui/sections/RefreshContext'
import { SectionFailure } from '@/ui/sections/SectionFailure'
import { unstable_CompositionFragmentRunner as CompositionFragmentRunner } from '@wisp/data'
import { useIntl } from '@wisp/intl'
import { overviewMessages as messages } from './overviewMessages'

/**
 * Shared by the payouts request and the previews, so that whichever list is chosen has the same
 * length.
 */
const ROW_COUNT = 5

/** The latest payouts, or the latest movements of the financial accounts. */
export function RecentActivitySection({ token }: { token: CapabilityToken }) {
  // Without the right to read activity the whole section is absent, heading included, and none of
  // the loaders below is mounted.
  const activityToken = narrowToReadActivity(token)
  if (!activityToken) return null
  return (
    <>
      <CompositionFragmentRunner
        useCompositionFragmentConfig={useActivityTypesHeadlessCompositionFragmentConfig}
        token={activityToken}
      />
      {/* Payouts are the first tab, so they load beside the kinds of activity instead of after them. */}
      <PayoutsListHeadless limit={ROW_COUNT}>
        {(payouts) => <RecentActivity token={activityToken} payouts={payouts} />}
      </PayoutsListHeadless>
    </>
  )
}

/**
 * The payouts arrive as an extra prop next to the result of ActivityTypesHeadless. Splitting them
 * off leaves in kinds just what the tab hook and the choice of list work on.
 */
function RecentActivityUi({ payouts, ...kinds }: ActivityTypesResult & { payouts: PayoutsListResult }) {
  const intl = useIntl()
  const newUI = useNewUI()
  const inset = useInset()
  const { activeTab, showPayouts, recentActivityToggle } = useRecentActivityTab(
    kinds,
    undefined,
    newUI ? 'new' : 'classic',
  )
  const hasBizNetFaToFaTransfer = useHasFeatureFlag('business_network_fa_to_fa_transfer')
  const title = intl.formatMessage(activityMessages.newSectionTitle)
  const Transactions = newUI ? NewVLFATransactionsPreview : VLFATransactionsPreview
  const Flows = newUI ? NewFinancialAccountsActivityPreview : FinancialAccountsActivityPreview

  // The same choice drives both the rows and the failure text further down, so a failed payouts
  // request does not show while another list is chosen.
  const list = chooseActivityList(kinds, showPayouts)
  // Called as a plain function, not used as a component. As a component it would be a new type on
  // each render, and React would remount the list and lose its state.
  function renderRows() {
    if (list === 'transactions') return <Transactions limit={ROW_COUNT} />
    if (list === 'payouts') return payouts.error ? null : <PayoutsPreview {...payouts} />
    return <Flows token={kinds.token} limit={ROW_COUNT} hasBizNetFaToFaTransfer={hasBizNetFaToFaTransfer} />
  }
  // Passes the active tab on, so that the full list can open on the one selected here.
  const openAll = () => router.push({ pathname: '/balances/activity', params: { tab: activeTab } })
  return (
    <View>
      <SectionHeading
        title={title}
        rightSlot={newUI && <ViewAll variant="2026" accessibilitySection={title} onPress={openAll} />}
      />
      <View style={[inset, styles.body]}>
        {!kinds.hasVLFATransactionsList && recentActivityToggle}
        {renderRows()}
      </View>
      {list === 'payouts' && payouts.error && <ActivityFailure />}
      {!newUI && <ViewAll accessibilitySection={title} onPress={openAll} />}
    </View>
  )
}

/**
 * Its only caller leaves it out when the payouts have failed, because ActivityFailure then stands
 * below the inset body instead.
 */
function PayoutsPreview({ payouts, isLoading, error }: PayoutsListResult) {
  const variant = useNewUI() ? '2026' : 'classic'
  return (
    <ActivityPreview
      rows={payouts}
      loading={isLoading}
      error={error}
      renderRow={(payout, isLast) => (
        <PayoutListItem
          key={payout.id}
          payout={payout}
          variant={variant}
          horizontalInset={false}
          showDivider={!isLast}
        />
      )}
      errorText={messages.activityFailed}
      emptyText={messages.activityEmpty}
      spinnerTestID="payouts-preview-loading-spinner"
    />
  )
}

/**
 * Reporting happens from the fallback because RecentActivityUi is not mounted while the kinds are
 * suspended. This keeps the page covered until the activity arrives.
 */
function RecentActivityLoading() {
  useReportBalancesOverviewSectionStatus('faActivityPreview', 'loading')
  return <LumoSpinner size="small" />
}

/**
 * Handles what is thrown while the kinds load or the section renders. A failed payouts request
 * comes as a value in payouts.error and reaches ActivityFailure directly.
 */
function RecentActivityCrash({ reset }: ErrorViewProps) {
  useResetOnRefresh(reset)
  return <ActivityFailure />
}

/**
 * A failure counts as ready. Otherwise one broken section would keep the cover over all the
 * others.
 */
function ActivityFailure() {
  useReportBalancesOverviewSectionStatus('faActivityPreview', 'ready')
  return <SectionFailure text={useIntl().formatMessage(messages.activityFailed)} />
}

/**
 * Has to run after the module defines what it is given. Function declarations are hoisted, but a
 * const component declared further down would not be readable yet.
 */
const RecentActivity = attach(ActivityTypesHeadless, RecentActivityUi, {
  uuid: 'Rc29AvTy',
  project: 'mobile_apps',
  component: 'RecentActivitySection',
  headlessComponent: 'ActivityTypesHeadless',
  ErrorComponent: RecentActivityCrash,
  LoadingFallback: <RecentActivityLoading />,
})

const styles = StyleSheet.create({ body: { gap: dsSizes.padding.spacing2 } })
