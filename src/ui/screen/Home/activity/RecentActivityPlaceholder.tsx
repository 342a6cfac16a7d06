/*
 * Draws six grey rows of three bars each in place of the list while it loads, hidden from screen
 * readers.
 */
import { StyleSheet, View } from 'react-native'
import { PlaceholderBar } from '@/design-system/card/PlaceholderBar'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'

/**
 * The list's test expects exactly six placeholders, so a change here needs one there.
 */
const rows = [0, 1, 2, 3, 4, 5]

/** A skeleton shown while the first page loads. */
export function RecentActivityPlaceholder() {
  return (
    <View aria-busy importantForAccessibility="no-hide-descendants" style={styles.list}>
      {rows.map((row) => (
        <View key={row} testID="recent-activity-placeholder" style={styles.row}>
          <PlaceholderBar width="70%" height={14} />
          <PlaceholderBar width="50%" height={12} />
          <PlaceholderBar width="30%" height={12} />
        </View>
      ))}
    </View>
  )
}

const { padding } = dsSizes

/**
 * The horizontal padding is the same spacing as the loaded list's inset, which keeps the content
 * from shifting sideways.
 */
const styles = StyleSheet.create({
  list: { paddingHorizontal: padding.spacing6, paddingTop: padding.spacing7 },
  row: { gap: padding.spacing3, paddingVertical: padding.spacing4 },
})
