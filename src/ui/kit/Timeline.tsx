/*
 * Draws a vertical list of steps whose dots are joined by a line. `Timeline` picks either
 * placeholder rows or real items, and both kinds fill the slots of `TimelineRow`, which owns the
 * layout, so the two states line up alike. A row's place in the list matters: the first item gets
 * the active dot unless it needs attention, and the last row has no line below it.
 */
import type { ReactNode } from 'react'
import { Platform, StyleSheet, View } from 'react-native'
import { LumoSkeleton } from '@/design-system/card/LumoSkeleton'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { useRowStacking } from '@/design-system/row/rowLayout'
import { spacing } from '@/design-system/theme/spacing'
import { getThemeStyles, useThemeStyles } from '@/design-system/theme/useThemeStyles'
import { tabularFigures } from '@/design-system/tokens2026/tabularFigures'

export type TimelineItem = {
  /**
   * Must be unique: it is the React key and part of the row's test ID, as in `timeline-event-a1`
   * for "a1".
   */
  id: string
  title: string
  description?: string
  /** Formatted already. */
  timestamp: string
  /**
   * "completed" looks the same as leaving the state out, so a first item with it still gets the
   * active dot.
   */
  state?: 'completed' | 'needs-attention'
}

export type TimelineProps = {
  /** Newest first: the first one is shown as the current step. */
  items?: readonly TimelineItem[]
  /** When set, this many placeholder rows are shown instead of the items. */
  numLoadingStateRows?: number | null
  testID?: string
}

export function Timeline({ items = [], numLoadingStateRows, testID }: TimelineProps) {
  // Zero also counts as loading and gives no rows at all, even if there are items. Only null and
  // undefined show the items.
  const isLoading = numLoadingStateRows !== undefined && numLoadingStateRows !== null
  return (
    <View testID={testID}>
      {isLoading
        ? Array.from({ length: numLoadingStateRows }, (_, index) => (
            <TimelineLoadingRow key={index} isLast={index === numLoadingStateRows - 1} />
          ))
        : items.map((item, index) => (
            <TimelineContentRow
              key={item.id}
              item={item}
              isFirst={index === 0}
              isLast={index === items.length - 1}
            />
          ))}
    </View>
  )
}

type ContentRowProps = { item: TimelineItem; isFirst: boolean; isLast: boolean }

function TimelineContentRow({ item, isFirst, isLast }: ContentRowProps) {
  // Attention wins over position: a first item that needs attention is not drawn as active. Of
  // three items where only the second needs attention, the dots are active, attention and
  // completed.
  const dot = item.state === 'needs-attention' ? 'attention' : isFirst ? 'active' : 'completed'
  return (
    <TimelineRow
      dot={dot}
      isLast={isLast}
      testID={`timeline-event-${item.id}`}
      title={
        <LumoText typography="body.medium" color="color.text">
          {item.title}
        </LumoText>
      }
      description={
        item.description ? (
          <LumoText typography="body.small" color="color.text.subdued">
            {item.description}
          </LumoText>
        ) : null
      }
      timestamp={
        <LumoText typography="label.medium" color="color.text.subdued" style={tabularFigures}>
          {item.timestamp}
        </LumoText>
      }
    />
  )
}

/**
 * Each placeholder has the completed dot, so that none stands out as the current step before the
 * items are known.
 */
function TimelineLoadingRow({ isLast }: { isLast: boolean }) {
  const theme = useThemeStyles(themes)
  return (
    <TimelineRow
      dot="completed"
      isLast={isLast}
      title={
        <LumoSkeleton width={spacing(20)} height={spacing(3)} radius={spacing(2)} style={theme.titleBar} />
      }
      description={
        <LumoSkeleton
          width={spacing(30)}
          height={spacing(2.5)}
          radius={spacing(2)}
          style={[theme.textBar, styles.descriptionBar]}
        />
      }
      timestamp={
        <LumoSkeleton
          width={spacing(6)}
          height={spacing(2)}
          radius={spacing(1)}
          style={[theme.textBar, styles.timestampBar]}
        />
      }
    />
  )
}

type TimelineRowProps = {
  /**
   * These names are also keys of `themes`, where the dot's colour is looked up, so a new value
   * needs an entry there.
   */
  dot: 'active' | 'completed' | 'attention'
  isLast: boolean
  title: ReactNode
  description: ReactNode
  timestamp: ReactNode
  testID?: string
}

/**
 * The line takes the height that the dot leaves in its column, and the column is as tall as the
 * row. The space between rows is therefore padding inside the content: as a margin between rows it
 * would leave gaps in the line.
 */
function TimelineRow({ dot, isLast, title, description, timestamp, testID }: TimelineRowProps) {
  const theme = useThemeStyles(themes)
  // Decides where the timestamp goes: under the description when stacking, otherwise in its own
  // column at the end. The two conditions are opposites, so it is drawn once.
  const { stackAccessories } = useRowStacking()
  return (
    <View testID={testID} style={styles.row}>
      <View style={styles.dotColumn}>
        <View style={styles.dotPlace}>
          <View style={[styles.dot, theme[dot]]} />
        </View>
        {!isLast && <View style={[styles.line, theme.completed]} />}
      </View>
      <View style={[styles.content, !isLast && styles.apart]}>
        {title}
        {description}
        {stackAccessories && timestamp}
      </View>
      {!stackAccessories && timestamp}
    </View>
  )
}

/**
 * `completed` also colours the connecting line, so a change to it affects both the dots and the
 * line.
 */
const themes = getThemeStyles((isDark) => {
  const purple = wispColor('color.hue.purple.500', isDark)
  return {
    active: { backgroundColor: purple },
    completed: { backgroundColor: purple, opacity: 0.6 },
    attention: { backgroundColor: wispColor('color.feedback.attention.500', isDark) },
    titleBar: { backgroundColor: wispColor('color.neutral.200', isDark) },
    textBar: { backgroundColor: wispColor('color.neutral.100', isDark) },
  }
})

/**
 * `dotPlace` has a fixed height that differs by platform and centres the dot within it, so the dot
 * stays near the title when a description makes the row taller. The dot's radius is half its side,
 * which makes it a circle.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: spacing(1.5) },
  dotColumn: { alignItems: 'center' },
  dotPlace: { height: spacing(Platform.OS === 'ios' ? 3.25 : 3), justifyContent: 'center' },
  dot: { width: spacing(1.25), height: spacing(1.25), borderRadius: spacing(0.625) },
  line: { flex: 1, width: spacing(0.25) },
  content: { flex: 1, gap: spacing(0.5) },
  apart: { paddingBottom: spacing(3) },
  descriptionBar: { maxWidth: '100%', marginTop: spacing(1) },
  timestampBar: { marginTop: spacing(0.75) },
})
