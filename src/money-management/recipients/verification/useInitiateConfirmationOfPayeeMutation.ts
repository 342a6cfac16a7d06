import { graphql } from '@wisp/data'
import { useV2Mutation } from '@/transport/gateway/classic/useV2Mutation'
import type { V2MutationOptions } from '@/transport/gateway/classic/v2Types'
import type {
  InitiateConfirmationOfPayeeMutation,
  InitiateConfirmationOfPayeeMutationVariables,
} from './useInitiateConfirmationOfPayeeMutation.generated'

export const initiateConfirmationOfPayeeMutation = graphql<
  InitiateConfirmationOfPayeeMutation,
  InitiateConfirmationOfPayeeMutationVariables
>`
  mutation InitiateConfirmationOfPayeeMutation($outboundDestinationId: ID!, $v2Context: ZorvakContextInput!) {
    v2InitiateConfirmationOfPayee(id: $outboundDestinationId, context: $v2Context) {
      id
      confirmationOfPayee: confirmation_of_payee {
        status
        result {
          matchResult: match_result
          provided {
            name
            businessType: business_type
          }
          matched {
            name
            businessType: business_type
          }
        }
      }
    }
  }
`

/** Compares the recipient's name with the holder of the account. `matched` is what the bank knows. */
export default function useInitiateConfirmationOfPayeeMutation(
  options?: V2MutationOptions<typeof initiateConfirmationOfPayeeMutation>,
) {
  return useV2Mutation(initiateConfirmationOfPayeeMutation, {
    expectedErrors: ['could_not_get_error_code'],
    ...options,
  })
}
