import { useFocusEffect } from 'expo-router'
import { type ComponentProps, useCallback, useRef } from 'react'
import { type ScrollView, StyleSheet } from 'react-native'
import Animated, { useAnimatedRef } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { SprigEvent } from '@/analytics/SprigEvent'
import { useAnalytics } from '@/analytics/useAnalytics'
import type { ChartTypeId } from '@/charts/kinds/ChartTypeId'
import { findChartType } from '@/charts/kinds/chartTypes'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { AddCircleFilledIcon, MenuIcon, MinusCircleFilledIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { useNavigationOptions } from '@/navigation/useNavigationOptions'
import { useRouterSafeModalDismiss } from '@/navigation/useRouterSafeModalDismiss'
import { surveys } from '@/platform/surveys'
import { useIntl } from '@wisp/intl'
import { chartsSettingsMessages as messages } from './chartsSettingsMessages'
import { editReportsMessages } from './editReports/editReportsMessages'
import { ReorderableList } from './editReports/ReorderableList'
import { ReportRow } from './editReports/ReportRow'
import { useReportEditing } from './editReports/useReportEditing'
import { useReportRowHeight } from './editReports/useReportRowHeight'

/** The classic look's screen for selecting and ordering charts. Every change is saved immediately. */
export function ChartsSettings() {
  const intl = useIntl()
  const { isDark } = useTheme()
  const { bottom } = useSafeAreaInsets()
  const scroller = useAnimatedRef<ScrollView>()
  const rowHeight = useReportRowHeight()
  const { included, available, add, remove, move } = useReportEditing()
  useNavigationOptions({ title: intl.formatMessage(messages.title), onClose: useRouterSafeModalDismiss() })
  useTrackFirstLook()

  const titleOf = (chart: ChartTypeId) => intl.formatMessage(findChartType(chart)?.label)
  return (
    <Animated.ScrollView
      ref={scroller}
      scrollIndicatorInsets={{ bottom }}
      style={{ backgroundColor: wispColor('color.background.surface', isDark) }}
      contentContainerStyle={{ paddingBottom: bottom }}
    >
      <SectionTitle title={intl.formatMessage(messages.included)} />
      <ReorderableList
        items={included}
        rowHeight={rowHeight}
        scroller={scroller}
        onMove={move}
        handleIcon={<MenuIcon width={16} fill={wispColor('color.hue.gray.300', isDark)} />}
        getHandleLabel={(chart) =>
          intl.formatMessage(editReportsMessages.dragReport, { reportName: titleOf(chart) })
        }
        renderItem={(chart, handle) => (
          <ChartRow
            title={titleOf(chart)}
            height={rowHeight}
            handle={handle}
            icon={
              included.length > 1 && (
                <MinusCircleFilledIcon width={22} fill={wispColor('color.hue.red.400', isDark)} />
              )
            }
            actionLabel={intl.formatMessage(editReportsMessages.removeReport, {
              reportName: titleOf(chart),
            })}
            onAction={() => remove(chart)}
          />
        )}
      />
      <SectionTitle title={intl.formatMessage(messages.more)} />
      {available.map(({ id }) => (
        <ChartRow
          key={id}
          title={titleOf(id)}
          height={rowHeight}
          icon={<AddCircleFilledIcon width={22} fill={wispColor('color.hue.green.400', isDark)} />}
          actionLabel={intl.formatMessage(editReportsMessages.addReport, { reportName: titleOf(id) })}
          onAction={() => add(id)}
        />
      ))}
    </Animated.ScrollView>
  )
}

function useTrackFirstLook() {
  const analytics = useAnalytics()
  const hasTracked = useRef(false)
  useFocusEffect(
    useCallback(() => {
      if (hasTracked.current) return
      hasTracked.current = true
      surveys.track(SprigEvent.CHART_PREFERENCES_OPENED)
      void analytics.track('chart_preferences.viewed')
    }, [analytics]),
  )
}

function SectionTitle({ title }: { title: string }) {
  return (
    <LumoText
      role="heading"
      typography="body.small.emphasized"
      color="color.text.onFeedback.neutral.subdued"
      style={styles.section}
    >
      {title}
    </LumoText>
  )
}

type RowProps = Omit<ComponentProps<typeof ReportRow>, 'style' | 'lineStyle' | 'title'> & { title: string }

function ChartRow({ title, ...row }: RowProps) {
  const { isDark } = useTheme()
  return (
    <ReportRow
      {...row}
      style={[styles.row, { backgroundColor: wispColor('color.background.surface', isDark) }]}
      lineStyle={[styles.line, { backgroundColor: wispColor('color.border', isDark) }]}
      title={
        <LumoText typography="body.medium" color="color.text" numberOfLines={2}>
          {title}
        </LumoText>
      }
    />
  )
}

const styles = StyleSheet.create({
  section: {
    textTransform: 'uppercase',
    paddingHorizontal: spacing(2),
    paddingTop: spacing(3),
    paddingBottom: spacing(1),
  },
  row: { paddingHorizontal: 5 },
  line: { height: 1 },
})
