/*
 * Shows a paged list of customers that can be narrowed by creation date. The chosen filter becomes
 * `searchFilter`, which is merged into the query input, so another choice means another request.
 * The paginated result then feeds both the rows and the error toast.
 */
import type { WispColorToken } from '@/design-system/classic/wispColors'
import { PersonIcon } from '@/design-system/icons/icons'
import type { TimestampRange } from '@/money-management/core/filters/dateFilterValueToTimestampRange'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { useToastOnError } from '@/transport/errors/useToastOnError'
import { FilteredList, useListFilters } from '@/ui/filters'
import { useListViews } from '@/ui/kit/list/useListViews'
import { PagedList } from '@/ui/kit/PagedList'
import { CustomerItem } from '@/ui/records/customer/CustomerItem'
import { useQueryPaginated } from '@wisp/data/paginated/useQueryPaginated'
import { customersListMessages as messages } from './customersListMessages'
import useUnifiedCustomersListQuery from './useUnifiedCustomersListQuery'

type CustomerSearchFilter = { created?: TimestampRange }

/** The business's customers and guests, newest first. */
export function CustomersList({ backgroundColorToken }: { backgroundColorToken?: WispColorToken }) {
  const views = useListViews(PersonIcon, messages)
  const filters = useUnifiedCustomerFilters()
  const customers = useUnifiedCustomerData(filters.searchFilter)
  useToastOnError(customers.loading, customers.error)

  return (
    <FilteredList filters={filters} backgroundColorToken={backgroundColorToken}>
      <PagedList
        list={customers}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <CustomerItem item={item} />}
        {...views}
      />
    </FilteredList>
  )
}

/**
 * `inputs` is keyed by filter id and then by filter type, and turns a chosen value into a piece of
 * query input: a range `r` becomes `{ created: r }`. The id 'created' must therefore match in both
 * places.
 */
function useUnifiedCustomerFilters() {
  return useListFilters<CustomerSearchFilter>({
    createFilters: (intl) => [
      {
        type: 'date_filter',
        id: 'created',
        label: intl.formatMessage(messages.createdFilterLabel),
        title: intl.formatMessage(messages.createdFilterTitle),
        selectedValue: null,
      },
    ],
    inputs: { created: { date_filter: (created) => ({ created }) } },
  })
}

/**
 * The query is skipped until the account has a token. For the token 'acct_test' the input asks for
 * `merchants: ['acct_test']`, 20 rows at a time. `searchFilter` is spread last, so a key it shared
 * with the fixed values would replace them.
 */
function useUnifiedCustomerData(searchFilter: CustomerSearchFilter) {
  const { token } = useCurrentAccount()
  return useQueryPaginated(useUnifiedCustomersListQuery, 'v1UnifiedCustomersList', {
    skip: !token,
    notifyOnNetworkStatusChange: true,
    variables: {
      input: {
        merchants: [token],
        limit: 20,
        sort_direction: 'desc',
        sort_field: 'created',
        ...searchFilter,
      },
    },
  })
}
