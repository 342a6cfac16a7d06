import { graphql } from '@wisp/data'
import { useV2Query } from '@/transport/gateway/classic/useV2Query'
import type { V2QueryOptions } from '@/transport/gateway/classic/v2Types'
import { payoutMethodKindFragment, recipientRequirementsFragment } from './kycRequirementsFragments'
import type {
  GetRecipientKycRequirementsQuery,
  GetRecipientKycRequirementsQueryVariables,
} from './useGetRecipientKycRequirementsQuery.generated'

export const getRecipientKycRequirementsQuery = graphql<
  GetRecipientKycRequirementsQuery,
  GetRecipientKycRequirementsQueryVariables
>`
  query GetRecipientKycRequirementsQuery($accountId: ID!, $v2Context: ZorvakContextInput!) {
    v2ListPayoutMethods(context: $v2Context, limit: 1) {
      data {
        ...PayoutMethodKindFragment
      }
    }
    v2RoutingRetrieveAccount(id: $accountId, context: $v2Context) {
      ...RecipientRequirementsFragment
    }
  }
  ${payoutMethodKindFragment}
  ${recipientRequirementsFragment}
`

/** Needs a recipient's token. */
export default function useGetRecipientKycRequirementsQuery(
  options: V2QueryOptions<typeof getRecipientKycRequirementsQuery>,
) {
  return useV2Query(getRecipientKycRequirementsQuery, { fetchPolicy: 'no-cache', ...options })
}
