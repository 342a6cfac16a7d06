/*
 * Draws rows of markdown cells as a table inside a sideways scroller, the first row in an
 * emphasised style. All cells share one width, so the columns line up without being measured. A
 * cell shows three lines at most.
 */
import { ScrollView, StyleSheet, View } from 'react-native'
import { wispColor } from '@/design-system/classic/wispColor'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { useFontScale } from '@/platform/accessibility'
import { scrollRegionProps } from '@/platform/accessibilityProps'
import { MirrelInlineMarkdownText } from './MirrelInlineMarkdownText'

type Props = {
  /** The cells' markdown, row by row. The first row is the header. */
  rows: readonly (readonly string[])[]
  /**
   * The width at normal text size. At a font scale of 1.5, 128 becomes 192; at a scale below 1 it
   * stays 128.
   */
  cellWidth: number
  onLinkPress?: ((url: string) => void) | undefined
}

/**
 * MirrelGrid does not apply these limits itself: it draws each row and column it is given.
 */
export const MAX_ROWS = 25
export const MAX_COLUMNS = 8

/** A table that scrolls sideways. */
export function MirrelGrid({ rows, cellWidth, onLinkPress }: Props) {
  const borderBottomColor = wispColor('color.border', useTheme().isDark)
  // Large text needs wider columns, or amounts break in the middle.
  const width = cellWidth * Math.max(1, useFontScale())
  return (
    <ScrollView {...scrollRegionProps} horizontal showsHorizontalScrollIndicator>
      <View style={styles.table}>
        {rows.map((cells, index) => (
          <View key={index} style={[styles.row, { borderBottomColor }]}>
            {cells.map((cell, column) => (
              <View key={column} style={[styles.cell, { width }]}>
                <MirrelInlineMarkdownText
                  typography={index === 0 ? 'label.small.emphasized' : 'body.small'}
                  color="color.text"
                  numberOfLines={3}
                  onLinkPress={onLinkPress}
                >
                  {cell}
                </MirrelInlineMarkdownText>
              </View>
            ))}
          </View>
        ))}
      </View>
    </ScrollView>
  )
}

/**
 * The least width matters for narrow tables: two columns of 128 make 256, and the lines under the
 * rows still run to 280.
 */
const styles = StyleSheet.create({
  table: { minWidth: 280 },
  row: { flexDirection: 'row', borderBottomWidth: 1 },
  cell: { paddingHorizontal: spacing(1), paddingVertical: spacing(0.75) },
})
