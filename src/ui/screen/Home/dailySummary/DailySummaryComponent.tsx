/*
 * Shows two days of figures as pages as wide as the window, starting on today. Both pages read the
 * same loaded series and pick out the values of their own day. The current page is remembered
 * while scrolling, so that the position can be restored when the width changes.
 */
import { daysFrom, useIntl } from '@wisp/intl'
import { useRef } from 'react'
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import { scrollRegionProps } from '@/platform/accessibilityProps'
import { valueOrZero } from '@/ui/screen/Charts/data/ChartData'
import { DailySummaryItem } from './DailySummaryItem'
import { dailySummaryMessages } from './dailySummaryMessages'
import { getValueOfDay } from './getValueOfDay'
import type { DailySummary } from './useDailySummaryData'

type Props = Omit<DailySummary, 'refetch'>

/** Today's summary, with yesterday's on the page to the left. */
export function DailySummaryComponent({ date, loading, ...series }: Props) {
  const intl = useIntl()
  const { width } = useWindowDimensions()
  const scroller = useRef<ScrollView>(null)
  // Index into `days`, where 1 is today. It must match the initial `contentOffset` of one width. A
  // ref avoids a redraw on each scroll event.
  const page = useRef(1)
  // The order is the order of the pages, so today has to stay second.
  const days = [
    { title: dailySummaryMessages.yesterday, day: daysFrom(date, -1) },
    { title: dailySummaryMessages.today, day: date },
  ]
  return (
    <ScrollView
      {...scrollRegionProps}
      ref={scroller}
      horizontal
      pagingEnabled
      decelerationRate="fast"
      showsHorizontalScrollIndicator={false}
      contentOffset={{ x: width, y: 0 }}
      // Restores the current page, including after the phone is rotated or unfolded.
      onContentSizeChange={() => scroller.current?.scrollTo({ x: page.current * width, animated: false })}
      onScroll={({ nativeEvent }) => {
        // Uses the width measured with the event, which belongs to the same layout as the offset.
        // At 390 wide, an offset of 250 gives 0.64 and rounds to page 1.
        page.current = Math.round(nativeEvent.contentOffset.x / nativeEvent.layoutMeasurement.width)
      }}
      scrollEventThrottle={100}
    >
      {days.map(({ title, day }) => (
        <View key={title.id} style={[styles.page, { width }]}>
          <LumoText typography="body.large.emphasized" color="color.text">
            {intl.formatMessage(title)}
          </LumoText>
          <DailySummaryItem
            loading={loading}
            grossVolume={getValueOfDay(series.grossVolume, day, valueOrZero)}
            currency={series.grossVolume?.currency ?? 'usd'}
            successfulChargeCount={getValueOfDay(series.successfulChargeCount, day, valueOrZero)}
            newCustomerCount={getValueOfDay(series.newCustomerCount, day, valueOrZero)}
          />
        </View>
      ))}
    </ScrollView>
  )
}

const styles = StyleSheet.create({ page: { paddingHorizontal: spacing(2), gap: spacing(1) } })
