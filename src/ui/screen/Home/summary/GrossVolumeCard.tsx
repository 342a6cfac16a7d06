/*
 * Shows today's gross volume as a pressable card with an amount, a change against yesterday and a
 * chart that can be scrubbed. useVolumeToday supplies the data of both days; until today's is
 * there, the card shows a skeleton or a failure that a press retries. After that, describeVolume
 * turns the data and the scrubbed position into texts, so a scrub updates the figures above the
 * chart. Whether a touch was a scrub is kept in a ref, because the press handler needs it at once
 * and nothing drawn depends on it.
 */
import { useRef, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { LumoSkeleton } from '@/design-system/card/LumoSkeleton'
import { ArrowDownIcon, ArrowUpIcon } from '@/design-system/icons/icons'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { tabularFigures } from '@/design-system/tokens2026/tabularFigures'
import { LargeAmount } from '@/ui/money/LargeAmount'
import { formatChartValue } from '@/ui/screen/Charts/formatChartValue'
import { LineChart2026 } from '@/ui/screen/Charts/line2026/LineChart2026'
import { endOfDay, startOfDay, useIntl, type ZonedDate } from '@wisp/intl'
import { describeVolume, type VolumeChange } from './describeVolume'
import { NoVolumeYet } from './NoVolumeYet'
import { SummaryCard } from './SummaryCard'
import { summaryMessages as messages } from './summaryMessages'
import { useVolumeToday } from './useVolumeToday'

/**
 * Shared by the plot, the invitation that replaces it and the skeleton's bottom padding, so the
 * card changes little in height between these states.
 */
const CHART_HEIGHT = 112
/**
 * The x axis spans a full day whatever the time is, so today's line stops partway: at 14:30 it
 * reaches about 60% of the width.
 */
const DAY_SECONDS = 86_400

type Props = {
  now: ZonedDate
  onPress: () => void
  onRetry: () => void
}

/** Today's gross volume so far, with its running total charted against yesterday's. */
export function GrossVolumeCard({ now, onPress, onRetry }: Props) {
  const intl = useIntl()
  const { text } = useSemanticColors()
  const volume = useVolumeToday(now)
  // Null outside a scrub; describeVolume then describes the day up to now.
  const [scrubbedX, setScrubbedX] = useState<number | null>(null)
  /** Keeps the end of a scrub from counting as a press on the card. */
  const wasScrubbed = useRef(false)
  const { loading, today, yesterday, todayStart, yesterdayStart } = volume
  const title = intl.formatMessage(messages.grossVolume)
  const heading = <Text style={[TYPOGRAPHY.bodyMedium, { color: text.secondary }]}>{title}</Text>

  // The missing data decides, not the loading flag: if today's data is present during a reload,
  // the figures stay on screen. While loading, the card has no press action; after a failure, a
  // press retries instead of opening the report.
  if (!today) {
    const failure = intl.formatMessage(messages.failed)
    return (
      <SummaryCard
        testID="home-summary-gross-volume"
        accessibilityLabel={loading ? title : `${title}. ${failure}`}
        onPress={loading ? undefined : onRetry}
      >
        {heading}
        {loading ? (
          <View style={styles.placeholder}>
            <LumoSkeleton width={180} height={40} radius={8} variant="offset" shimmer />
            <LumoSkeleton width={140} height={16} radius={8} variant="offset" shimmer />
          </View>
        ) : (
          <Text style={[TYPOGRAPHY.bodyMedium, styles.failure, { color: text.primary }]}>{failure}</Text>
        )}
      </SummaryCard>
    )
  }

  const writeTime = (date: ZonedDate) =>
    intl.formatDateTime(date, { style: 'short-time', timeZone: now.timeZone })
  const { value, valueParts, change, caption } = describeVolume(intl, volume, scrubbedX, now.timeZone)
  // One non-zero point on either day is enough to draw the chart. An unknown total, NaN, also
  // differs from 0, so it does not bring up the invitation. If yesterday is missing, today alone
  // decides.
  const hasVolume = [today, yesterday].some((day) => day?.data.some((point) => point.value !== 0))
  const invitation = hasVolume ? null : intl.formatMessage(messages.noVolumeYet)
  return (
    <SummaryCard
      testID="home-summary-gross-volume"
      isStill={scrubbedX !== null}
      accessibilityLabel={[title, value, change?.signedText, caption, invitation].filter(Boolean).join(', ')}
      onPressIn={() => {
        // The flag is cleared when a touch begins, set by the first scrubbed position and read
        // when the press fires. Without this reset, one scrub would block every later press.
        wasScrubbed.current = false
      }}
      onPress={() => {
        if (!wasScrubbed.current) onPress()
      }}
    >
      {heading}
      <LargeAmount figure={valueParts} />
      <View style={styles.change}>
        {change && <Change {...change} />}
        <Text style={[TYPOGRAPHY.bodyMedium, styles.caption, { color: text.secondary }]}>{caption}</Text>
      </View>
      <View style={styles.chart}>
        {invitation ? (
          <NoVolumeYet text={invitation} minHeight={CHART_HEIGHT} />
        ) : (
          <LineChart2026
            chart={today}
            comparisonChart={yesterday}
            xAxisRange={{
              primaryStartTime: todayStart,
              comparisonStartTime: yesterdayStart,
              timeZone: now.timeZone,
              duration: DAY_SECONDS,
            }}
            plotHeight={CHART_HEIGHT}
            startDateLabel={writeTime(startOfDay(now))}
            endDateLabel={writeTime(endOfDay(now))}
            formatYLabel={(amount, isExact) =>
              formatChartValue(intl, { value: amount, currency: today.currency, abbreviated: true, isExact })
            }
            onScrub={(x) => {
              // The null that ends a scrub clears the position but leaves the flag set, since the
              // press may still follow.
              if (x !== null) wasScrubbed.current = true
              setScrubbedX(x)
            }}
          />
        )}
      </View>
    </SummaryCard>
  )
}

/**
 * Draws the unsigned text, as the arrow carries the sign; the card's accessibility label uses
 * signedText instead.
 */
function Change({ text: label, direction }: VolumeChange) {
  const { text } = useSemanticColors()
  const color = direction ? { up: text.success, down: text.critical }[direction] : text.secondary
  // A null direction falls through to the up arrow here, but the arrow is then not drawn.
  const Arrow = direction === 'down' ? ArrowDownIcon : ArrowUpIcon
  return (
    <View style={styles.change}>
      {direction && <Arrow width={16} fill={color} />}
      <Text style={[TYPOGRAPHY.bodyMediumEmphasized, tabularFigures, { color }]}>{label}</Text>
    </View>
  )
}

const { padding } = dsSizes

const styles = StyleSheet.create({
  placeholder: { gap: padding.spacing3, paddingBottom: CHART_HEIGHT + padding.spacing6 },
  failure: { marginTop: padding.spacing3 },
  change: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: padding.spacing2 },
  caption: { flexShrink: 1 },
  chart: { marginTop: padding.spacing6 },
})
