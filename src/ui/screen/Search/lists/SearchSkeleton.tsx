/*
 * Draws rows in their loading state, each below a hairline separator, to hold the place of a list
 * until its results arrive.
 */
import { Fragment } from 'react'
import { StyleSheet, View } from 'react-native'
import { DSItemRow } from '@/design-system/row/DSItemRow'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'

type SearchSkeletonProps = {
  contentInsetTop?: number
  /** Takes the free height where it stands, instead of covering its parent. */
  inline?: boolean
  rowCount?: number
}

/**
 * By default five rows cover the parent. The inset is added to the fixed top padding, so the first
 * separator starts below whatever overlaps the top edge.
 */
export function SearchSkeleton({ contentInsetTop = 0, inline = false, rowCount = 5 }: SearchSkeletonProps) {
  const { stroke } = useSemanticColors()
  return (
    <View
      testID="search-skeleton"
      style={[inline ? styles.inline : StyleSheet.absoluteFill, { paddingTop: contentInsetTop + spacing3 }]}
    >
      {Array.from({ length: rowCount }, (_, index) => (
        <Fragment key={index}>
          <View
            testID="search-skeleton-separator"
            style={[styles.separator, { backgroundColor: stroke.default.secondary }]}
          />
          <DSItemRow
            state="loading"
            shimmer
            showDivider={false}
            testID={`search-skeleton-row-${index}`}
            style={styles.row}
          />
        </Fragment>
      ))}
    </View>
  )
}

/**
 * Must stay above the styles, which read `spacing6` as the module loads. The component reads
 * `spacing3` only when it renders, so it may stand earlier.
 */
const { spacing3, spacing6 } = dsSizes.padding

const styles = StyleSheet.create({
  inline: { flexGrow: 1 },
  separator: { height: StyleSheet.hairlineWidth, marginHorizontal: spacing6 },
  row: { paddingHorizontal: spacing6 },
})
