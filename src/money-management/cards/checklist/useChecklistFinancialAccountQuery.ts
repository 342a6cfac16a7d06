import { graphql } from '@wisp/data'
import { useV2Query } from '@/transport/gateway/classic/useV2Query'
import type { V2QueryOptions } from '@/transport/gateway/classic/v2Types'
import type {
  ChecklistFinancialAccountQuery,
  ChecklistFinancialAccountQueryVariables,
} from './useChecklistFinancialAccountQuery.generated'

export const checklistFinancialAccountQuery = graphql<
  ChecklistFinancialAccountQuery,
  ChecklistFinancialAccountQueryVariables
>`
  query ChecklistFinancialAccountQuery($id: ID!, $v2Context: ZorvakContextInput!) {
    v2RetrieveFinancialAccount(context: $v2Context, id: $id) {
      id
      type
      balance {
        available {
          value {
            currency
            value
          }
        }
        inboundPending: inbound_pending {
          value {
            currency
            value
          }
        }
      }
    }
  }
`

export default function useChecklistFinancialAccountQuery(
  options: V2QueryOptions<typeof checklistFinancialAccountQuery>,
) {
  return useV2Query(checklistFinancialAccountQuery, { fetchPolicy: 'cache-and-network', ...options })
}
