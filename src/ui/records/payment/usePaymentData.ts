import type { TimestampRange } from '@/money-management/core/filters/dateFilterValueToTimestampRange'
import { useTimestampPaginator } from '@wisp/data/paginated/paginators'
import { useQueryPaginated } from '@wisp/data/paginated/useQueryPaginated'
import usePaymentIntentsWithLegacyChargesQuery from './queries/usePaymentIntentsWithLegacyChargesQuery'

export type PaymentSearchFilter = { status?: string[]; created?: TimestampRange }

export type PaymentScope = { customer?: string; guest_customer?: string }

/** Payments newest first, 20 at a time: the business's, or one customer's. */
export function usePaymentData(searchFilter: PaymentSearchFilter, scope: PaymentScope = {}, skip = false) {
  const input = { ...searchFilter, ...scope, limit: 20, client_source: 'mobile_app' }
  return useQueryPaginated(
    usePaymentIntentsWithLegacyChargesQuery,
    'ajaxPaymentIntentsWithLegacyCharges',
    {
      skip,
      notifyOnNetworkStatusChange: true,
      // A refund refetches only the visible list; another filter's cached list would still show the payment as paid.
      fetchPolicy: 'cache-and-network' as const,
      variables: { input },
    },
    useTimestampPaginator(),
  )
}
