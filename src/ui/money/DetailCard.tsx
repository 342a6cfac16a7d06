/*
 * Draws label and value pairs in a tinted card, with an optional heading above it. `DetailCard`
 * spreads each entry into `Row`, which picks one typography and one line limit for both sides. A
 * string value becomes text with tabular figures, while an element is placed as it is in a
 * right-aligned box. Without rows nothing is drawn, not even the heading.
 */
import type { ReactElement } from 'react'
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { useRowStacking } from '@/design-system/row/rowLayout'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { tabularFigures } from '@/design-system/tokens2026/tabularFigures'

export type DetailCardRow = {
  /** Must be unique within the card: it is the React key. */
  label: string
  /**
   * An element brings its own typography and line limit, so `emphasized` then changes just the
   * label.
   */
  value: string | ReactElement
  emphasized?: boolean
}

export type DetailCardProps = { rows: readonly DetailCardRow[]; label?: string; testID?: string }

/** A card of fees, totals and rates on a review screen. */
export function DetailCard({ rows, label, testID }: DetailCardProps) {
  const { isDark } = useTheme()
  // Stays below the hook: React needs the same hooks on every render, also when `rows` goes from
  // empty to filled.
  if (rows.length === 0) return null
  return (
    <View testID={testID} style={styles.group}>
      {label ? (
        <LumoText typography="heading.small" color="color.text">
          {label}
        </LumoText>
      ) : null}
      <View style={[styles.card, { backgroundColor: wispColor('color.background.offset', isDark) }]}>
        {rows.map((row) => (
          <Row key={row.label} {...row} />
        ))}
      </View>
    </View>
  )
}

function Row({ label, value, emphasized }: DetailCardRow) {
  const typography = emphasized ? 'body.medium.emphasized' : 'body.medium'
  // `undefined` lifts the limit, so that stacked rows can wrap in full; otherwise label and value
  // are each cut off after one line.
  const numberOfLines = useRowStacking().stackAccessories ? undefined : 1
  return (
    <View style={styles.row}>
      <LumoText numberOfLines={numberOfLines} typography={typography} color="color.text" style={styles.label}>
        {label}
      </LumoText>
      {typeof value === 'string' ? (
        <LumoText
          numberOfLines={numberOfLines}
          typography={typography}
          color="color.text"
          style={styles.text}
        >
          {value}
        </LumoText>
      ) : (
        <View style={styles.node}>{value}</View>
      )}
    </View>
  )
}

/**
 * A value grows into the space its label leaves, so its right alignment holds at the card's edge,
 * on a line of its own too.
 */
const styles = StyleSheet.create({
  group: { gap: spacing(2) },
  card: { padding: spacing(2), gap: spacing(1.5), borderRadius: spacing(0.75) },
  // A value that does not fit beside its label moves below it.
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: spacing(2),
  },
  label: { flexShrink: 1 },
  text: { ...tabularFigures, flexGrow: 1, flexShrink: 1, textAlign: 'right' },
  node: { flexGrow: 1, flexShrink: 1, alignItems: 'flex-end' },
})
