import { graphql } from '@wisp/data'
import { useV2Mutation } from '@/transport/gateway/classic/useV2Mutation'
import type { V2MutationOptions } from '@/transport/gateway/classic/v2Types'
import type {
  ArchiveV2PayoutMethodMutation,
  ArchiveV2PayoutMethodMutationVariables,
} from './useArchiveV2PayoutMethodMutation.generated'

export const archiveV2PayoutMethodMutation = graphql<
  ArchiveV2PayoutMethodMutation,
  ArchiveV2PayoutMethodMutationVariables
>`
  mutation ArchiveV2PayoutMethodMutation($id: ID!, $v2Context: ZorvakContextInput!) {
    v2ArchivePayoutMethod(id: $id, context: $v2Context) {
      id
      type
      archived
    }
  }
`

export default function useArchiveV2PayoutMethodMutation(
  options: V2MutationOptions<typeof archiveV2PayoutMethodMutation> = {},
) {
  return useV2Mutation(archiveV2PayoutMethodMutation, options)
}
