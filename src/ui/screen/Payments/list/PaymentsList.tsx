/*
 * Joins the payment list's filters, route scope and data into one scrolling list. The filters
 * yield the search input, the scope adds a customer from the route, and both go to the data hook
 * whose result the paged list renders. A press on a row is tracked with its index before
 * navigation, while the filters in use are still at hand.
 */
import type { WispColorToken } from '@/design-system/classic/wispColors'
import { PaymentIcon } from '@/design-system/icons/icons'
import { useToastOnError } from '@/transport/errors/useToastOnError'
import { FilteredList } from '@/ui/filters'
import { useListViews } from '@/ui/kit/list/useListViews'
import { PagedList } from '@/ui/kit/PagedList'
import { PaymentItem } from '@/ui/records/payment/PaymentItem'
import { usePaymentData } from '@/ui/records/payment/usePaymentData'
import { paymentsListMessages as messages } from './paymentsListMessages'
import { usePaymentFilters } from './usePaymentFilters'
import { usePaymentScope } from './usePaymentScope'

export type PaymentsListProps = {
  backgroundColorToken?: WispColorToken
  variant?: 'classic' | '2026'
}

/** Keeps the scroll position when new payments are prepended, unless the list is at the top. */
const keptInPlace = { minIndexForVisible: 0, autoscrollToTopThreshold: 10 }

/** The list of the business's payments, or of one customer's. */
export function PaymentsList({ backgroundColorToken, variant = 'classic' }: PaymentsListProps) {
  // Supplies the list's remaining view props, which are spread into PagedList below.
  const views = useListViews(PaymentIcon, messages)
  const filters = usePaymentFilters()
  const payments = usePaymentData(filters.searchFilter, usePaymentScope())
  useToastOnError(payments.loading, payments.error)
  // The 2026 look truncates the text of its rows and hides their dividers; the classic look does
  // neither.
  const is2026 = variant === '2026'

  return (
    <FilteredList filters={filters} backgroundColorToken={backgroundColorToken}>
      <PagedList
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
            beforeNavigate={() => filters.trackItemClick(item.id, index)}
          />
        )}
        {...views}
      />
    </FilteredList>
  )
}
