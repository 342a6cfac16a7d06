/*
 * Builds the full activity screen, which shows one of three lists: payouts, flows or transactions.
 * `Activity` sets the title, narrows the token and picks the look. `ActivityTypesHeadless`,
 * attached to the UI of that look, supplies the facts about which kinds of activity apply, and
 * `ActivityTabs` turns them into a toggle and a list. Loading and failure have screens of their
 * own, and the one for failure can start over.
 */
import { useNavigation } from 'expo-router'
import { Suspense, useLayoutEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Surface } from '@/design-system/classic/Surface'
import { spacing } from '@/design-system/theme/spacing'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import {
  ActivityTypesHeadless,
  type ActivityTypesResult,
  narrowToReadActivity,
  useActivityTypesHeadlessCompositionFragmentConfig,
} from '@/money-management'
import { attach } from '@/money-management/core/attach'
import { useRouteParams } from '@/navigation/useRouteParams'
import type { ErrorViewProps } from '@/observability/ErrorBoundary'
import { useHasFeatureFlag } from '@/session/access/useHasFeatureFlag'
import { useNewUI } from '@/session/access/useNewUI'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { WithMobileToken } from '@/transport/tokens/WithMobileToken'
import { LoadingScreen } from '@/ui/kit/LoadingScreen'
import { MessageScreen } from '@/ui/kit/MessageScreen'
import { balancesMessages } from '@/ui/records/balance/balancesMessages'
import { useResetOnRetry } from '@/ui/sections/RefreshContext'
import { unstable_CompositionFragmentRunner as CompositionFragmentRunner } from '@wisp/data'
import { useIntl } from '@wisp/intl'
import { NewPayoutsList, PayoutsList } from '@/ui/screen/Payouts/list/PayoutsList'
import { activityMessages } from './activityMessages'
import {
  FinancialAccountsActivityList,
  NewFinancialAccountsActivityList,
} from './flows/FinancialAccountsActivityList'
import type { RecentActivityTab } from './RecentActivityTabProvider'
import {
  NewVLFATransactionsActivity,
  VLFATransactionsActivity,
} from './transactions/VLFATransactionsActivity'
import { chooseActivityList, useRecentActivityTab } from './useRecentActivityTab'

export function ActivityWrapper() {
  return <WithMobileToken>{(token) => <Activity token={token} />}</WithMobileToken>
}

/** All activity of the business: its payouts, and the flows or transactions of its financial accounts. */
function Activity({ token }: { token: CapabilityToken }) {
  const intl = useIntl()
  const navigation = useNavigation()
  const isNewUI = useNewUI()
  const { tab } = useRouteParams('/balances/activity')
  const title = intl.formatMessage(isNewUI ? activityMessages.newTitle : activityMessages.title)
  // A layout effect runs before the screen is painted, so the title is set in time for the first
  // frame.
  useLayoutEffect(() => navigation.setOptions({ title }), [navigation, title])

  const activityToken = narrowToReadActivity(token)
  // Has to follow the hooks above, whose number must be the same on each render. Without the
  // permission the screen keeps its title and is otherwise blank.
  if (!activityToken) return null
  const Content = isNewUI ? NewBalancesActivity : BalancesActivity
  // The runner is outside `Suspense`, so it stays on screen while `Content` suspends, and both get
  // the same narrowed token. A `tab` that is missing or unknown opens payouts.
  return (
    <Surface fill>
      <CompositionFragmentRunner
        useCompositionFragmentConfig={useActivityTypesHeadlessCompositionFragmentConfig}
        token={activityToken}
      />
      <Suspense fallback={<LoadingScreen />}>
        <Content token={activityToken} initialTab={tab === 'financial_account' ? tab : 'payouts'} />
      </Suspense>
    </Surface>
  )
}

const PAGE_SIZE = 10

/**
 * The keys are also names in `styles`, where `styles[variant]` gives the side insets of the look.
 */
const looks = {
  classic: {
    Payouts: PayoutsList,
    Transactions: VLFATransactionsActivity,
    Flows: FinancialAccountsActivityList,
  },
  new: {
    Payouts: NewPayoutsList,
    Transactions: NewVLFATransactionsActivity,
    Flows: NewFinancialAccountsActivityList,
  },
}

type UiProps = ActivityTypesResult & {
  initialTab: RecentActivityTab
}

/**
 * `kinds` is all that the headless part supplies. It goes whole to both `useRecentActivityTab` and
 * `chooseActivityList`, so the toggle and the list follow from the same facts.
 */
function ActivityTabs({ variant, initialTab, ...kinds }: UiProps & { variant: keyof typeof looks }) {
  const { showPayouts, recentActivityToggle } = useRecentActivityTab(kinds, initialTab, variant)
  const hasBizNetFaToFaTransfer = useHasFeatureFlag('business_network_fa_to_fa_transfer')
  const { Payouts, Transactions, Flows } = looks[variant]
  // Creating these elements mounts nothing. Only the one looked up below is rendered, so the other
  // two lists run no hooks and send no requests. Payouts get their side insets here, the other two
  // get none from this screen.
  const lists = {
    flows: <Flows token={kinds.token} limit={PAGE_SIZE} hasBizNetFaToFaTransfer={hasBizNetFaToFaTransfer} />,
    transactions: <Transactions />,
    payouts: (
      <View style={[styles.fill, styles[variant]]}>
        <Payouts limit={PAGE_SIZE} />
      </View>
    ),
  }
  // With `hasVLFATransactionsList` the toggle stays hidden even if the hook returned one.
  return (
    <View style={styles.fill}>
      {recentActivityToggle && !kinds.hasVLFATransactionsList && (
        <View style={[styles.toggle, styles[variant]]}>{recentActivityToggle}</View>
      )}
      {lists[chooseActivityList(kinds, showPayouts)]}
    </View>
  )
}

/**
 * These wrappers fix the look, so that what `attach` receives needs no props beyond `UiProps`.
 */
const BalancesActivityUi = (props: UiProps) => <ActivityTabs {...props} variant="classic" />
const NewBalancesActivityUi = (props: UiProps) => <ActivityTabs {...props} variant="new" />

function BalancesActivityErrorUi({ reset }: ErrorViewProps) {
  const intl = useIntl()
  // 0 until the user taps retry, then 1. The change is what `useResetOnRetry` gets to act on,
  // together with the boundary's `reset`.
  const [retries, setRetries] = useState(0)
  useResetOnRetry(retries, reset)
  // Replaces the message once retry is tapped, so the button cannot be tapped again while the
  // reset is under way.
  if (retries > 0) return <LoadingScreen />
  return (
    <MessageScreen
      type="error"
      title={intl.formatMessage(balancesMessages.errorTitle)}
      onActionPressed={() => setRetries(1)}
    />
  )
}

/**
 * What both looks have in common. The `uuid` and `component` are left out, because each attachment
 * has its own.
 */
const shared = {
  project: 'plinthar',
  headlessComponent: 'ActivityTypesHeadless',
  ErrorComponent: BalancesActivityErrorUi,
  LoadingFallback: <LoadingScreen />,
}

/**
 * Attached once, at module level. Doing so during a render would make a new component type each
 * time, and React would then remount the content and lose its state, such as the chosen tab.
 */
const BalancesActivity = attach(ActivityTypesHeadless, BalancesActivityUi, {
  ...shared,
  uuid: '00ZHZTGJ',
  component: 'BalancesActivity',
})

const NewBalancesActivity = attach(ActivityTypesHeadless, NewBalancesActivityUi, {
  ...shared,
  uuid: '00TW1UVB',
  component: 'NewBalancesActivity',
})

/**
 * `toggle` sets vertical space only, since `styles[variant]` is applied beside it for the sides.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  toggle: { paddingTop: spacing(1), paddingBottom: spacing(0.5) },
  classic: { paddingHorizontal: spacing(2) },
  new: { paddingHorizontal: dsSizes.padding.spacing6 },
})
