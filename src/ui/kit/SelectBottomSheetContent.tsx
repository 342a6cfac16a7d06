/*
 * Draws groups of options as cards, each with an optional title above it. Groups without items are
 * removed first, and if none remain the empty state is shown instead. It keeps no selection of its
 * own: rows are marked from `selectedId`, and a choice goes straight to `onSelect`.
 */
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { SelectBottomSheetEmptyState } from './select/SelectBottomSheetEmptyState'
import { SelectBottomSheetRow } from './select/SelectBottomSheetRow'
import type { SelectGroup } from './select/SelectGroup'

export type SelectBottomSheetContentProps = {
  /**
   * Group keys must be unique, and so must item ids within a group. An id that occurs in two
   * groups is marked as selected in both.
   */
  groups: readonly SelectGroup[]
  /**
   * When undefined or not among the items, no row is marked.
   */
  selectedId?: string
  onSelect: (id: string) => void
  emptyStateText?: string
  testID?: string
}

/** Only the options, without a sheet: the caller must close the container after a selection. */
export function SelectBottomSheetContent({
  groups,
  selectedId,
  onSelect,
  emptyStateText,
  testID,
}: SelectBottomSheetContentProps) {
  const { isDark } = useTheme()
  // Keeps a title from standing above an empty card. Groups of 3, 0 and 2 items give two sections;
  // an empty array and groups that are all empty both lead to the empty state.
  const filled = groups.filter(({ items }) => items.length > 0)
  return (
    <View testID={testID}>
      {filled.length === 0 && <SelectBottomSheetEmptyState text={emptyStateText} />}
      {filled.map(({ key, title, items }) => (
        <View key={key} style={styles.section}>
          {title ? (
            <LumoText accessibilityRole="header" typography="body.large.emphasized" color="color.text">
              {title}
            </LumoText>
          ) : null}
          <View style={[styles.card, { backgroundColor: wispColor('color.background.offset', isDark) }]}>
            {items.map((item, index) => (
              <SelectBottomSheetRow
                key={item.id}
                item={item}
                isSelected={item.id === selectedId}
                isLast={index === items.length - 1}
                onSelect={onSelect}
              />
            ))}
          </View>
        </View>
      ))}
    </View>
  )
}

const styles = StyleSheet.create({
  section: { marginBottom: spacing(3), paddingHorizontal: spacing(2), gap: spacing(1) },
  card: { borderRadius: spacing(0.75), overflow: 'hidden' },
})
