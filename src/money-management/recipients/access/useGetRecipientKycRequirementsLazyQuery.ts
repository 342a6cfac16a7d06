import { graphql } from '@wisp/data'
import { useV2LazyQuery } from '@/transport/gateway/classic/useV2LazyQuery'
import type { V2LazyQueryOptions } from '@/transport/gateway/classic/v2Types'
import { payoutMethodKindFragment, recipientRequirementsFragment } from './kycRequirementsFragments'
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
        ...PayoutMethodKindFragment
      }
    }
    v2RoutingRetrieveAccount(id: $accountId, context: $v2Context) {
      ...RecipientRequirementsFragment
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
  ${payoutMethodKindFragment}
  ${recipientRequirementsFragment}
`

/** Needs a recipient's token. */
export default function useGetRecipientKycRequirementsLazyQuery(
  options?: V2LazyQueryOptions<typeof getRecipientKycRequirementsLazyQuery>,
) {
  return useV2LazyQuery(getRecipientKycRequirementsLazyQuery, { fetchPolicy: 'no-cache', ...options })
}
