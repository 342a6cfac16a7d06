import { graphql } from '@wisp/data'
import { useV2Mutation } from '@/transport/gateway/classic/useV2Mutation'
import type { V2MutationOptions } from '@/transport/gateway/classic/v2Types'
import type {
  CreateRecipientVerificationMutation,
  CreateRecipientVerificationMutationVariables,
} from './useCreateRecipientVerificationMutation.generated'

export const createRecipientVerificationMutation = graphql<
  CreateRecipientVerificationMutation,
  CreateRecipientVerificationMutationVariables
>`
  mutation CreateRecipientVerificationMutation(
    $recipient: String
    $payout_method: ID!
    $v2Context: ZorvakContextInput!
  ) {
    v2CreateRecipientVerification(recipient: $recipient, payout_method: $payout_method, context: $v2Context) {
      id
      matchResult: match_result
      matchResultDetails: match_result_details {
        matchedBusinessType: matched_business_type
        matchedName: matched_name
        message
        providedBusinessType: provided_business_type
        providedName: provided_name
      }
      status
    }
  }
`

export default function useCreateRecipientVerificationMutation(
  options: V2MutationOptions<typeof createRecipientVerificationMutation> = {},
) {
  return useV2Mutation(createRecipientVerificationMutation, options)
}
