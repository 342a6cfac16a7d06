/*
 * Flattens groups of options into one list of title and row entries for a FlatList.
 * `toSelectListEntries` marks where each group begins and ends, and the row renderer turns those
 * marks into rounded corners, because no View encloses a whole group here. The selection belongs
 * to the parent: `selectedId` comes in, and a press goes out through `onSelect`.
 */
import type { ReactElement } from 'react'
import { FlatList, StyleSheet } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { Surface } from '@/design-system/classic/Surface'
import { wispColor } from '@/design-system/classic/wispColor'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import type { SelectBottomSheetContentProps } from '../SelectBottomSheetContent'
import { SelectBottomSheetEmptyState } from './SelectBottomSheetEmptyState'
import { SelectBottomSheetRow } from './SelectBottomSheetRow'
import type { SelectGroup, SelectItem } from './SelectGroup'

/**
 * `isFirst` and `isLast` refer to the item's own group, not to the whole list.
 */
export type SelectListEntry =
  | { type: 'groupTitle'; key: string; title: string }
  | { type: 'item'; key: string; item: SelectItem; isFirst: boolean; isLast: boolean }

/**
 * A group without items vanishes together with its title, so if all are empty the result is an
 * empty array and the list shows its empty state. A group `a` titled "Coins" with the items `x`
 * and `y` becomes `a:title`, `a:x` (first) and `a:y` (last). The group's key in front keeps an id
 * that occurs in two groups from giving the same list key twice.
 */
export function toSelectListEntries(groups: readonly SelectGroup[]): SelectListEntry[] {
  return groups
    .filter(({ items }) => items.length > 0)
    .flatMap(({ key, title, items }) => [
      ...(title ? [{ type: 'groupTitle' as const, key: `${key}:title`, title }] : []),
      ...items.map((item, index) => ({
        type: 'item' as const,
        key: `${key}:${item.id}`,
        item,
        isFirst: index === 0,
        isLast: index === items.length - 1,
      })),
    ])
}

type VirtualizedSelectContentProps = SelectBottomSheetContentProps & {
  /** Stays at the top while the options scroll beneath it. */
  header?: ReactElement
}

/** For hundreds of options: mounts only those near the viewport. */
export function VirtualizedSelectContent({
  groups,
  selectedId,
  onSelect,
  emptyStateText,
  header,
  testID,
}: VirtualizedSelectContentProps) {
  const { isDark } = useTheme()
  // `selectedId` is passed as `extraData` because the row renderer reads it although it is not
  // part of `data`. A header is the list's first cell, hence the sticky index 0; without a header
  // that index would pin the first entry instead.
  return (
    <FlatList
      testID={testID}
      data={toSelectListEntries(groups)}
      extraData={selectedId}
      keyExtractor={({ key }) => key}
      initialNumToRender={16}
      windowSize={7}
      keyboardShouldPersistTaps="handled"
      keyboardDismissMode="on-drag"
      ListHeaderComponent={header && <Surface>{header}</Surface>}
      stickyHeaderIndices={header ? [0] : undefined}
      ListEmptyComponent={<SelectBottomSheetEmptyState text={emptyStateText} />}
      renderItem={({ item: entry }) =>
        entry.type === 'groupTitle' ? (
          <LumoText
            accessibilityRole="header"
            typography="body.large.emphasized"
            color="color.text"
            style={styles.title}
          >
            {entry.title}
          </LumoText>
        ) : (
          <SelectBottomSheetRow
            item={entry.item}
            isSelected={entry.item.id === selectedId}
            isLast={entry.isLast}
            onSelect={onSelect}
            style={[
              styles.row,
              { backgroundColor: wispColor('color.background.offset', isDark) },
              entry.isFirst && styles.first,
              entry.isLast && styles.last,
            ]}
          />
        )
      }
    />
  )
}

/**
 * Shared by both ends of a group so that the corners match. A group's only item is first and last
 * at once and gets all four.
 */
const radius = spacing(0.75)

const styles = StyleSheet.create({
  title: { marginHorizontal: spacing(2), marginBottom: spacing(1) },
  row: { marginHorizontal: spacing(2), overflow: 'hidden' },
  first: { borderTopLeftRadius: radius, borderTopRightRadius: radius },
  last: { borderBottomLeftRadius: radius, borderBottomRightRadius: radius, marginBottom: spacing(3) },
})
