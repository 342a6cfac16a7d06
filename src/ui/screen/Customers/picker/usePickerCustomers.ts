import { useFocusEffect } from 'expo-router'
import { useCallback } from 'react'
import useCustomersQuery from '@/ui/records/customer/queries/useCustomersQuery'
import { useTillbookSearchData } from '@/ui/search/useTillbookSearchData'
import { useLatest } from '@/utils/useLatest'
import { useQueryPaginated } from '@wisp/data/paginated/useQueryPaginated'

export type PickerCustomer = {
  id: string
  name: string | null
  email: string | null
  description: string | null
  created: number
}

const useCustomerData = (input: object) =>
  useQueryPaginated(useCustomersQuery, 'v1Customers', {
    notifyOnNetworkStatusChange: true,
    // Refetched on each focus, below.
    fetchPolicy: 'cache-first' as const,
    variables: { input },
  })

/** The picker's rows and their state: all customers, or the search hits while there is a term. */
export function usePickerCustomers(term: string, includeGuests: boolean) {
  const list = useCustomerData({})
  const search = useTillbookSearchData({ query: `is:customers ${term}`, count: 45 }, !term)
  const source = term ? search : list

  // Bound to focus alone. With the source as a dependency, each refetch would start the next.
  const latestSource = useLatest(source)
  useFocusEffect(useCallback(() => void latestSource.current.refetch(), [latestSource]))

  const hits = search.data?.flatMap((hit): PickerCustomer[] => {
    if (hit.__typename === 'OpenapiCustomer') return [hit]
    if (hit.__typename !== 'OpenapiCustomerResourceGuestCustomer' || !includeGuests) return []
    return [{ id: hit.id, created: hit.created, name: null, email: null, description: null }]
  })
  const { data, loading, error, refetch, fetchMore, fetchingMore, emptyState } = source
  const customers: PickerCustomer[] = (term ? hits : list.data) ?? []
  return { customers, data, loading, error, refetch, fetchMore, fetchingMore, emptyState }
}
