/*
 * Runs the launcher's set-up in two steps, account and then figures, without a router:
 * `selectedAccountId` alone decides which step shows. The session comes from `useWidgetSession`. A
 * spinner shows until it arrives, and if loading ends without one, a toast gives the reason and
 * the set-up is cancelled.
 */
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useAnalytics } from '@/analytics/useAnalytics'
import LumoText from '@/design-system/classic/LumoText'
import { Surface } from '@/design-system/classic/Surface'
import { wispColor } from '@/design-system/classic/wispColor'
import { brandPage } from '@/design-system/theme/brandPage'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { onBackPress } from '@/platform/backButton'
import { launchSplash } from '@/platform/launchSplash'
import { showLongSystemToast } from '@/platform/systemToast'
import { todayWidget } from '@/platform/todayWidget'
import { CurrentSessionProvider } from '@/session/records/CurrentSessionProvider'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { useIntl } from '@wisp/intl'
import type { TodayWidgetStatType } from '../TodayWidgetConfigSchema'
import { configurationMessages as messages } from '../todayWidgetMessages'
import { WidgetAccountList } from './WidgetAccountList'
import { useWidgetSession } from './WidgetSessionProvider'
import { defaultStatTypes, WidgetDoneButton, WidgetStatsEditor } from './WidgetStatsEditor'

/**
 * Two names differ from the schema's: `successful_charge_count`, for example, is tracked as
 * `payments`. The Record type makes a figure without a name a compile error.
 */
const analyticsNames: Record<TodayWidgetStatType, string> = {
  gross_volume: 'gross_volume',
  new_customer_count: 'new_customers',
  successful_charge_count: 'payments',
  net_volume: 'net_volume',
}

export function WidgetConfigContent({ widgetId }: { widgetId: number }) {
  const intl = useIntl()
  const { track } = useAnalytics()
  const { top } = useSafeAreaInsets()
  const { isLoadingCredentials, isLoggedIn, isLoadingAccount, isOffline, sessionInfo } = useWidgetSession()
  const [selectedAccountId, setSelectedAccountId] = useState<string>()
  // Signed out, loading ends as soon as the credentials are read, since no account load follows.
  const isLoading = isLoadingCredentials || (isLoggedIn && isLoadingAccount)

  const goBack = useEffectEvent(() => {
    // With one account, the first step would move on again at once.
    const hasChoice = (sessionInfo?.otherAccounts.length ?? 0) > 1
    // With two accounts, Back on the figures returns to the list, and a second Back cancels. With
    // one, the first Back cancels.
    if (selectedAccountId && hasChoice) setSelectedAccountId(undefined)
    else todayWidget.onWidgetConfigureCanceled(widgetId)
    return true
  })
  // Subscribed once per mount; the effect event still sees the current step and session at each
  // press.
  useEffect(() => onBackPress(() => goBack()), [])

  const hasLoaded = useRef(false)
  const handleLoaded = useEffectEvent(() => {
    launchSplash.hide()
    if (sessionInfo) return void track('today_widget_configuration.viewed')
    showLongSystemToast(intl.formatMessage(isOffline ? messages.offline : messages.signIn))
    todayWidget.onWidgetConfigureCanceled(widgetId)
  })
  // Acts once, when loading first ends. The provider must therefore deliver the session in the
  // same update that ends the loading, or this would cancel a good set-up.
  useEffect(() => {
    if (isLoading || hasLoaded.current) return
    hasLoaded.current = true
    handleLoaded()
  }, [isLoading])

  // This also covers a load that ended without a session: the spinner stays while the cancellation
  // takes effect.
  if (!sessionInfo) return <LoadingView />
  return (
    <Surface style={[styles.fill, { paddingTop: top }]}>
      <CurrentSessionProvider session={sessionInfo}>
        {selectedAccountId ? (
          <SelectStatsStep widgetId={widgetId} selectedAccountId={selectedAccountId} />
        ) : (
          <SelectAccountStep onSelect={setSelectedAccountId} />
        )}
      </CurrentSessionProvider>
    </Surface>
  )
}

/**
 * Shared with `WidgetLock`, so the wait looks the same before and after the unlock.
 */
export function LoadingView() {
  return (
    <View style={[brandPage, styles.centred]}>
      <LumoSpinner size="large" variant="primaryLight" />
    </View>
  )
}

/**
 * No `onOnlyAccount` is passed, so the list calls `onSelect` for a sole account and the figures
 * open without a tap.
 */
function SelectAccountStep({ onSelect }: { onSelect: (accountToken: string) => void }) {
  const intl = useIntl()
  return (
    <>
      <StepHeader title={intl.formatMessage(messages.selectAccount)} />
      <WidgetAccountList onSelect={onSelect} />
    </>
  )
}

function SelectStatsStep({ widgetId, selectedAccountId }: { widgetId: number; selectedAccountId: string }) {
  const intl = useIntl()
  const { track } = useAnalytics()
  // This state goes when the step unmounts: after Back and a new choice of account, the figures
  // start from the defaults again.
  const [statTypes, setStatTypes] = useState(defaultStatTypes)
  const stats = statTypes.map((statType) => analyticsNames[statType])
  return (
    <>
      <StepHeader title={intl.formatMessage(messages.selectStats)}>
        <WidgetDoneButton
          config={{ widgetId, accountToken: selectedAccountId, statTypes }}
          onSaved={() => void track('today_widget_configuration.completed', { stats })}
        />
      </StepHeader>
      <WidgetStatsEditor selected={statTypes} onChange={setStatTypes} />
    </>
  )
}

function StepHeader({ title, children }: { title: string; children?: ReactNode }) {
  const { isDark } = useTheme()
  return (
    <View style={[styles.header, { borderColor: wispColor('color.border', isDark) }]}>
      <LumoText role="heading" typography="body.medium.emphasized" color="color.text" style={styles.fill}>
        {title}
      </LumoText>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  centred: { alignItems: 'center', justifyContent: 'center' },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(2),
    padding: spacing(2),
    borderBottomWidth: 1,
  },
})
