import { StyleSheet, View } from 'react-native'
import { chartFilters } from '@/charts/time/chartFilters'
import type { ChartFilterId } from '@/charts/time/chartTime'
import { wispColor } from '@/design-system/classic/wispColor'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import HorizontalDivider from '@/ui/kit/HorizontalDivider'
import { ScrollShadow } from '@/ui/kit/ScrollShadow'
import { useIntl } from '@wisp/intl'
import { ChipBar } from './ChipBar'
import { ChipBarChip } from './ChipBarChip'

type Props = { selectedFilter: ChartFilterId; onFilterSelected: (filter: ChartFilterId) => void }

const filterIds: readonly ChartFilterId[] = chartFilters.map(({ id }) => id)

export function ChartFilterBar({ selectedFilter, onFilterSelected }: Props) {
  const intl = useIntl()
  const { isDark } = useTheme()
  return (
    <View>
      <View style={[styles.bar, { backgroundColor: wispColor('color.background.surface', isDark) }]}>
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
      </View>
      <HorizontalDivider />
      <ScrollShadow mode="inline" />
    </View>
  )
}

const styles = StyleSheet.create({ bar: { paddingVertical: spacing(1) } })
