import { gql } from '@wisp/data'
import { useV1Query } from '@wisp/data/v1/useV1Query'
import type { V1QueryOptions } from '@wisp/data/v1/v1Types'
import type {
  ZorvakBalanceDebitAgreementQuery,
  ZorvakBalanceDebitAgreementQueryVariables,
} from './useZorvakBalanceDebitAgreementQuery.generated'

export const zorvakBalanceDebitAgreementQuery = gql<
  ZorvakBalanceDebitAgreementQuery,
  ZorvakBalanceDebitAgreementQueryVariables
>`
  query ZorvakBalanceDebitAgreementQuery($id: String!, $v1Context: V1ContextInput!) {
    v1ZorvakBalanceDebitAgreementsId(input: { id: $id }, v1Context: $v1Context)
      @rest(method: "GET", runtimePath: "/v1/zorvak_balance_debit_agreements/:id") {
      id
      seller_network_business_profile
    }
  }
`

/** The seller that an agreement allows to debit the business's balance. */
export default function useZorvakBalanceDebitAgreementQuery(
  options?: V1QueryOptions<typeof zorvakBalanceDebitAgreementQuery>,
) {
  return useV1Query(zorvakBalanceDebitAgreementQuery, { fetchPolicy: 'cache-and-network', ...options })
}
