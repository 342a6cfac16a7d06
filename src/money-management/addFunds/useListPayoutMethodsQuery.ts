import { graphql } from '@wisp/data'
import { useV2Query } from '@/transport/gateway/classic/useV2Query'
import type { V2QueryOptions } from '@/transport/gateway/classic/v2Types'
import type {
  ListPayoutMethodsQuery,
  ListPayoutMethodsQueryVariables,
} from './useListPayoutMethodsQuery.generated'

export const listPayoutMethodsQuery = graphql<ListPayoutMethodsQuery, ListPayoutMethodsQueryVariables>`
  query ListPayoutMethodsQuery($v2Context: ZorvakContextInput!) {
    v2ListPayoutMethods(context: $v2Context) {
      data {
        id
        type
        bankAccount: bank_account {
          bankName: bank_name
          last4
          country
          supportedCurrencies: supported_currencies
        }
      }
    }
    v2ListUsBankAccounts(context: $v2Context) {
      data {
        id
        verification {
          status
        }
      }
    }
  }
`

/** The business's payout methods, and which of its American bank accounts are verified. */
export default function useListPayoutMethodsQuery(options: V2QueryOptions<typeof listPayoutMethodsQuery>) {
  return useV2Query(listPayoutMethodsQuery, { fetchPolicy: 'cache-and-network', ...options })
}
