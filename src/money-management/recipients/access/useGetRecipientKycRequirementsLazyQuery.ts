import { graphql } from '@wisp/data'
import { useV2LazyQuery } from '@/transport/gateway/classic/useV2LazyQuery'
import type { V2LazyQueryOptions } from '@/transport/gateway/classic/v2Types'
import type {
  GetRecipientKycRequirementsLazyQuery,
  GetRecipientKycRequirementsLazyQueryVariables,
} from './useGetRecipientKycRequirementsLazyQuery.generated'

export const getRecipientKycRequirementsLazyQuery = graphql<
  GetRecipientKycRequirementsLazyQuery,
  GetRecipientKycRequirementsLazyQueryVariables
>`
  query GetRecipientKycRequirementsLazyQuery($accountId: ID!, $v2Context: ZorvakContextInput!) {
    v2ListPayoutMethods(context: $v2Context, limit: 1) {
      data {
        id
        type
        bankAccount: bank_account {
          country
        }
        card {
          __typename
        }
        cryptoWallet: crypto_wallet {
          __typename
        }
      }
    }
    v2RoutingRetrieveAccount(id: $accountId, context: $v2Context) {
      id
      legal_entity_data {
        country
      }
      requirements {
        description
        awaiting_action_from
        deadline {
          status
        }
      }
      configuration {
        recipient_data {
          features {
            bank_accounts {
              local {
                status
              }
              wire {
                status
              }
            }
            cards {
              status
            }
          }
        }
      }
    }
  }
`

/** Needs a recipient's token. */
export default function useGetRecipientKycRequirementsLazyQuery(
  options?: V2LazyQueryOptions<typeof getRecipientKycRequirementsLazyQuery>,
) {
  return useV2LazyQuery(getRecipientKycRequirementsLazyQuery, { fetchPolicy: 'no-cache', ...options })
}
