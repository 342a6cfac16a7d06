/*
 * Lets the user pick the widget's account and passes its token, with the widget's id, to the
 * figures step. A tap pushes that step, so Back returns here; a sole account replaces this screen,
 * which would otherwise move on again.
 */
import { useIsFocused } from 'expo-router'
import { router } from '@/navigation/router'
import { useBackPress } from '@/navigation/useBackPress'
import { useRouteParams } from '@/navigation/useRouteParams'
import { todayWidget } from '@/platform/todayWidget'
import { WidgetAccountList } from './WidgetAccountList'

export function TodayWidgetSelectAccount() {
  const { widgetId = '' } = useRouteParams('/todayWidgetConfiguration')
  const isFocused = useIsFocused()
  // A missing or non-numeric id is reported as 0.
  useBackPress(() => todayWidget.onWidgetConfigureCanceled(Number(widgetId) || 0))
  const statsHref = (selectedAccountId: string) =>
    ({ pathname: '/todayWidgetConfiguration/selectStats', params: { widgetId, selectedAccountId } }) as const
  return (
    <WidgetAccountList
      isFocused={isFocused}
      onSelect={(token) => router.push(statsHref(token))}
      onOnlyAccount={(token) => router.replace(statsHref(token))}
    />
  )
}
