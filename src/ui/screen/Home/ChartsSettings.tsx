/*
 * Lets the user choose and order charts. `useReportEditing` supplies both lists and the edits, and
 * `SelectionEditor` shows the lists and calls the edits directly, so this screen keeps no draft of
 * its own. A local hook reports the first view to surveys and analytics.
 */
import { useFocusEffect } from 'expo-router'
import { useCallback, useRef } from 'react'
import { SprigEvent } from '@/analytics/SprigEvent'
import { useAnalytics } from '@/analytics/useAnalytics'
import { findChartType } from '@/charts/kinds/chartTypes'
import { useRouterSafeModalDismiss } from '@/navigation/useRouterSafeModalDismiss'
import { surveys } from '@/platform/surveys'
import { useNavigationOptions } from '@/ui/flow/useNavigationOptions'
import { SelectionEditor } from '@/ui/kit/reorder/SelectionEditor'
import { useIntl } from '@wisp/intl'
import { chartsSettingsMessages as messages } from './chartsSettingsMessages'
import { useReportEditing } from './editReports/useReportEditing'

/** The classic look's screen for selecting and ordering charts. Every change is saved immediately. */
export function ChartsSettings() {
  const intl = useIntl()
  // `included` is passed on as it is, while `available` holds objects that are reduced to their
  // ids. Removing is allowed only with more than one included chart, so the selection cannot be
  // emptied here.
  const { included, available, add, remove, move } = useReportEditing()
  useNavigationOptions({ title: intl.formatMessage(messages.title), onClose: useRouterSafeModalDismiss() })
  useTrackFirstLook()

  return (
    <SelectionEditor
      selected={included}
      others={available.map(({ id }) => id)}
      selectedTitle={intl.formatMessage(messages.included)}
      othersTitle={intl.formatMessage(messages.more)}
      titleColor="color.text.onFeedback.neutral.subdued"
      getLabel={(chart) => intl.formatMessage(findChartType(chart)?.label)}
      canRemove={included.length > 1}
      onAdd={add}
      onRemove={remove}
      onMove={move}
    />
  )
}

function useTrackFirstLook() {
  const analytics = useAnalytics()
  const hasTracked = useRef(false)
  useFocusEffect(
    useCallback(() => {
      if (hasTracked.current) return
      // The ref outlives focus changes, so coming back to the mounted screen sends nothing more. A
      // new mount starts again from false.
      hasTracked.current = true
      surveys.track(SprigEvent.CHART_PREFERENCES_OPENED)
      void analytics.track('chart_preferences.viewed')
    }, [analytics]),
  )
}
