import { graphql } from '@wisp/data'
import { useV2Mutation } from '@/transport/gateway/classic/useV2Mutation'
import type { V2MutationOptions } from '@/transport/gateway/classic/v2Types'
import type {
  AcknowledgeConfirmationOfPayeeMutation,
  AcknowledgeConfirmationOfPayeeMutationVariables,
} from './useAcknowledgeConfirmationOfPayeeMutation.generated'

export const acknowledgeConfirmationOfPayeeMutation = graphql<
  AcknowledgeConfirmationOfPayeeMutation,
  AcknowledgeConfirmationOfPayeeMutationVariables
>`
  mutation AcknowledgeConfirmationOfPayeeMutation(
    $outboundDestinationId: ID!
    $v2Context: ZorvakContextInput!
  ) {
    v2AcknowledgeConfirmationOfPayee(id: $outboundDestinationId, context: $v2Context) {
      id
    }
  }
`

export default function useAcknowledgeConfirmationOfPayeeMutation(
  options: V2MutationOptions<typeof acknowledgeConfirmationOfPayeeMutation> = {},
) {
  return useV2Mutation(acknowledgeConfirmationOfPayeeMutation, options)
}
