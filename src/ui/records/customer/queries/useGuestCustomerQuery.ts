import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import { guestCustomerFragment } from './guestCustomerFragment'
import type { GuestCustomerQuery, GuestCustomerQueryVariables } from './useGuestCustomerQuery.generated'

export const guestCustomerQuery = gql<GuestCustomerQuery, GuestCustomerQueryVariables>`
  query GuestCustomerQuery(
    $input: OpenapiGetV1GuestCustomersGuestCustomerInput!
    $v1Context: V1ContextInput!
  ) {
    v1GuestCustomersGuestCustomer(input: $input, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/guest_customers/:guest_customer") {
      id
      ...GuestCustomerFragment
    }
  }
  ${guestCustomerFragment}
`

export default function useGuestCustomerQuery(options?: V1QueryOptions<typeof guestCustomerQuery>) {
  return useV1Query(guestCustomerQuery, { fetchPolicy: 'cache-and-network', ...options })
}
