import { guestCustomerFragment } from '@/ui/records/customer/queries/guestCustomerFragment'
import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  GuestCustomerForPaymentQuery,
  GuestCustomerForPaymentQueryVariables,
} from './useGuestCustomerForPaymentQuery.generated'

export const guestCustomerForPaymentQuery = gql<
  GuestCustomerForPaymentQuery,
  GuestCustomerForPaymentQueryVariables
>`
  query GuestCustomerForPaymentQuery($payment_intent: String, $charge: String, $v1Context: V1ContextInput!) {
    ajaxGuestCustomerForPayment(
      input: { payment_intent: $payment_intent, charge: $charge }
      v1Context: $v1Context
    ) @rest(method: "GET", runtimePath: "/ajax/guest_customer_for_payment") {
      id
      ...GuestCustomerFragment
    }
  }
  ${guestCustomerFragment}
`

/** Loads a payment's guest. Most payments have none, in which case the response is an expected error. */
export default function useGuestCustomerForPaymentQuery(
  options?: V1QueryOptions<typeof guestCustomerForPaymentQuery>,
) {
  return useV1Query(guestCustomerForPaymentQuery, {
    expectedErrors: ['guest_customer_not_found', 'missing_resource', 'multi_region_routing_target_not_found'],
    ...options,
  })
}
