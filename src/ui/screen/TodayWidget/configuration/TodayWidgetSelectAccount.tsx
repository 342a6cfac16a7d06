import { useFocusEffect, useIsFocused } from 'expo-router'
import { useCallback } from 'react'
import { router } from '@/navigation/router'
import { useRouteParams } from '@/navigation/useRouteParams'
import { onBackPress } from '@/platform/backButton'
import { todayWidget } from '@/platform/todayWidget'
import { WidgetAccountList } from './WidgetAccountList'

export function TodayWidgetSelectAccount() {
  const { widgetId = '' } = useRouteParams('/todayWidgetConfiguration')
  const isFocused = useIsFocused()
  useFocusEffect(
    useCallback(
      () =>
        onBackPress(() => {
          todayWidget.onWidgetConfigureCanceled(Number(widgetId) || 0)
          return true
        }),
      [widgetId],
    ),
  )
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
