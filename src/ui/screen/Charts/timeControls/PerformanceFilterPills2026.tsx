import { ScrollView, StyleSheet } from 'react-native'
import { DSMenu } from '@/design-system/menu/DSMenu'
import type { MenuItem } from '@/design-system/menu/MenuItem'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { ROOT_TAB_CONTENT_HORIZONTAL_PADDING } from '@/ui/headers/rootTabHeaderSizes'
import { FilterPill } from './FilterPill'

export type PerformanceFilterPills2026Props = {
  dateRangeLabel: string
  dateRangeItems: readonly MenuItem[]
  comparisonLabel: string
  comparisonItems: readonly MenuItem[]
  /** The interval pill renders only if both its label and its items are set. */
  intervalLabel?: string | undefined
  intervalItems?: readonly MenuItem[] | undefined
  /** The screen that shows the row; it looks the same on both. */
  variant?: 'home' | 'reportDetail'
  onDateRangeOpen?: () => void
  onIntervalOpen?: () => void
  onComparisonOpen?: () => void
}

/** Menus for a report's period, interval and comparison. */
export function PerformanceFilterPills2026({
  dateRangeLabel,
  dateRangeItems,
  comparisonLabel,
  comparisonItems,
  intervalLabel,
  intervalItems,
  onDateRangeOpen,
  onIntervalOpen,
  onComparisonOpen,
}: PerformanceFilterPills2026Props) {
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.row}>
      <PillMenu
        key={`date-range:${dateRangeLabel}`}
        testID="home-performance-date-range-menu"
        label={dateRangeLabel}
        items={dateRangeItems}
        onOpen={onDateRangeOpen}
      />
      {intervalLabel && intervalItems && (
        <PillMenu
          key={`interval:${intervalLabel}`}
          testID="report-detail-interval-menu"
          label={intervalLabel}
          items={intervalItems}
          onOpen={onIntervalOpen}
        />
      )}
      <PillMenu
        key={`comparison:${comparisonLabel}`}
        testID="home-performance-comparison-menu"
        label={comparisonLabel}
        items={comparisonItems}
        onOpen={onComparisonOpen}
      />
    </ScrollView>
  )
}

type PillMenuProps = {
  label: string
  items: readonly MenuItem[]
  onOpen: (() => void) | undefined
  testID: string
}

// Keyed by its label, so a new selection remounts the menu in its closed state.
function PillMenu({ label, items, onOpen, testID }: PillMenuProps) {
  return (
    <DSMenu
      items={items}
      accessibilityLabel={label}
      testID={testID}
      triggerStyle={styles.trigger}
      onOpenChange={(isOpen) => isOpen && onOpen?.()}
      onIOSNativeTriggerPress={onOpen}
    >
      {(isOpen) => <FilterPill label={label} open={isOpen} />}
    </DSMenu>
  )
}

const { padding } = dsSizes

/** Extends the pills to the minimum touch target height. */
const touchMargin = padding.spacing2

const styles = StyleSheet.create({
  row: {
    gap: padding.spacing3,
    paddingHorizontal: ROOT_TAB_CONTENT_HORIZONTAL_PADDING,
  },
  trigger: { alignSelf: 'flex-start', paddingVertical: touchMargin },
})
