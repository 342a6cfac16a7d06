import type { ReactElement } from 'react'
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { tabularFigures } from '@/design-system/tokens2026/tabularFigures'

export type DetailCardRow = {
  /** Unlike that of any other row of the card. */
  label: string
  value: string | ReactElement
  emphasized?: boolean
}

export type DetailCardProps = { rows: readonly DetailCardRow[]; label?: string; testID?: string }

/** Fees, totals and rates on a review. */
export function DetailCard({ rows, label, testID }: DetailCardProps) {
  const { isDark } = useTheme()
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
  return (
    <View style={styles.row}>
      <LumoText numberOfLines={1} typography={typography} color="color.text" style={styles.label}>
        {label}
      </LumoText>
      {typeof value === 'string' ? (
        <LumoText numberOfLines={1} typography={typography} color="color.text" style={styles.text}>
          {value}
        </LumoText>
      ) : (
        <View style={styles.node}>{value}</View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  group: { gap: spacing(2) },
  card: { padding: spacing(2), gap: spacing(1.5), borderRadius: spacing(0.75) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing(2),
  },
  label: { flexShrink: 0 },
  text: { ...tabularFigures, flex: 1, textAlign: 'right' },
  node: { flex: 1, alignItems: 'flex-end' },
})
