import { StyleSheet, View } from 'react-native'
import { useAnalytics } from '@/analytics/useAnalytics'
import { wispColor } from '@/design-system/classic/wispColor'
import type { WispColorToken } from '@/design-system/classic/wispColors'
import { PaymentIcon } from '@/design-system/icons/icons'
import { useTheme } from '@/design-system/theme/useTheme'
import { useReturn } from '@/navigation/useReturn'
import { useToastOnError } from '@/transport/errors/useToastOnError'
import { FilterBar, FilterBarProvider } from '@/ui/filters'
import { EmptyComponent } from '@/ui/kit/EmptyComponent'
import { PagedList } from '@/ui/kit/PagedList'
import { useIntl } from '@wisp/intl'
import { PaymentItem } from './PaymentItem'
import { paymentsListMessages as messages } from './paymentsListMessages'
import { serializeFiltersForAnalytics } from './serializeFiltersForAnalytics'
import { usePaymentData } from './usePaymentData'
import { usePaymentFilters } from './usePaymentFilters'
import { usePaymentScope } from './usePaymentScope'

export type PaymentsListProps = {
  backgroundColorToken?: WispColorToken
  variant?: 'classic' | '2026'
}

/** New payments push down what somebody reads only at the top, where they are looked for. */
const keptInPlace = { minIndexForVisible: 0, autoscrollToTopThreshold: 10 }

/** The business's payments, or one customer's, to look through and to open. */
export function PaymentsList({
  backgroundColorToken = 'color.background.surface',
  variant = 'classic',
}: PaymentsListProps) {
  const intl = useIntl()
  const { isDark } = useTheme()
  const { track } = useAnalytics()
  const { filters, searchFilter, handleFilterChange, handleClearFilters } = usePaymentFilters()
  const payments = usePaymentData(searchFilter, usePaymentScope())
  useToastOnError(payments.loading, payments.error)
  useReturn(() => void payments.renew())
  const is2026 = variant === '2026'

  return (
    <View style={[styles.fill, { backgroundColor: wispColor(backgroundColorToken, isDark) }]}>
      <FilterBarProvider
        filters={filters}
        onFilterChange={handleFilterChange}
        onClearFilters={handleClearFilters}
      >
        <FilterBar />
        <PagedList
          key={JSON.stringify(searchFilter)}
          list={payments}
          maintainVisibleContentPosition={keptInPlace}
          variant={variant}
          keyExtractor={({ id }) => id}
          renderItem={({ item, index }) => (
            <PaymentItem
              item={item}
              variant={variant}
              truncateText={is2026}
              hideDivider={is2026}
              beforeNavigate={() =>
                void track('list_view.item_click', {
                  screen: 'payment_list',
                  filters: serializeFiltersForAnalytics(filters),
                  object_id: item.id,
                  index,
                })
              }
            />
          )}
          emptyFace={
            <EmptyComponent
              icon={PaymentIcon}
              title={intl.formatMessage(messages.emptyStateHeading)}
              subtitle={intl.formatMessage(messages.emptyStateMessage)}
            />
          }
          failed={{
            title: intl.formatMessage(messages.errorTitle),
            subtitle: intl.formatMessage(messages.errorSubtitle),
          }}
        />
      </FilterBarProvider>
    </View>
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 } })
