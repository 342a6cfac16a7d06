/*
 * Shows the chart filters as a bar of chips, with a divider and a scroll shadow below. It keeps no
 * state: the parent passes the selected filter in and gets the pressed one back. Presses on the
 * already selected chip are reported too, and `ClassicHome` relies on that to open its unit
 * picker.
 */
import { StyleSheet, View } from 'react-native'
import { chartFilters } from '@/charts/time/chartFilters'
import type { ChartFilterId } from '@/charts/time/chartTime'
import { Surface } from '@/design-system/classic/Surface'
import { spacing } from '@/design-system/theme/spacing'
import HorizontalDivider from '@/ui/kit/HorizontalDivider'
import { ScrollShadow } from '@/ui/kit/ScrollShadow'
import { useIntl } from '@wisp/intl'
import { ChipBar } from './ChipBar'
import { ChipBarChip } from './ChipBarChip'

type Props = { selectedFilter: ChartFilterId; onFilterSelected: (filter: ChartFilterId) => void }

/**
 * Built once, in the order of `chartFilters`, which is also the order of the chips.
 */
const filterIds: readonly ChartFilterId[] = chartFilters.map(({ id }) => id)

export function ChartFilterBar({ selectedFilter, onFilterSelected }: Props) {
  const intl = useIntl()
  return (
    <View>
      <Surface style={styles.bar}>
        <ChipBar
          items={filterIds}
          selectedItem={selectedFilter}
          onItemSelected={onFilterSelected}
          renderItem={(id, isSelected) => (
            <ChipBarChip
              text={intl.formatMessage(chartFilters.find((filter) => filter.id === id)?.label)}
              isSelected={isSelected}
            />
          )}
        />
      </Surface>
      <HorizontalDivider />
      <ScrollShadow mode="inline" />
    </View>
  )
}

const styles = StyleSheet.create({ bar: { paddingVertical: spacing(1) } })
