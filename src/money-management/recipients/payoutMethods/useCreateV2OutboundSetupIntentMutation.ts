import { graphql } from '@wisp/data'
import { useRefetchableQueries } from '@wisp/data/refetch/RefetchableQueryContext'
import { useIdempotentMutation } from '@wisp/data/v1/useIdempotentMutation'
import { useV2Mutation } from '@/transport/gateway/classic/useV2Mutation'
import type { V2MutationOptions } from '@/transport/gateway/classic/v2Types'
import { outboundSetupIntentFragment } from './outboundSetupIntentFragment'
import type {
  CreateV2OutboundSetupIntentMutation,
  CreateV2OutboundSetupIntentMutationVariables,
} from './useCreateV2OutboundSetupIntentMutation.generated'

// Private because of the account or card number.
export const createV2OutboundSetupIntentMutation = graphql<
  CreateV2OutboundSetupIntentMutation,
  CreateV2OutboundSetupIntentMutationVariables
>`
  mutation CreateV2OutboundSetupIntentMutation(
    $payoutMethodData: V2OutboundSetupIntentsPayoutMethodDataInput
    $usageIntent: V2OutboundSetupIntentsUsageIntent
    $challengeSecret: String
    $v2Context: ZorvakContextInput!
  ) @private {
    v2CreateOutboundSetupIntent(
      payout_method_data: $payoutMethodData
      usage_intent: $usageIntent
      challenge_secret: $challengeSecret
      context: $v2Context
    ) {
      ...OutboundSetupIntentFragment
    }
  }
  ${outboundSetupIntentFragment}
`

type Options = V2MutationOptions<typeof createV2OutboundSetupIntentMutation>

const useMutation = (options: Options) => useV2Mutation(createV2OutboundSetupIntentMutation, options)

/**
 * Adds a payout method from entered details, and refetches the registered queries. A retry with the same details adds
 * it only once, also after a step-up.
 */
export default function useCreateV2OutboundSetupIntentMutation(options?: Options) {
  const refetchQueries = useRefetchableQueries()
  return useIdempotentMutation(useMutation, {
    refetchQueries,
    expectedErrors: [
      'forbidden',
      'invalid_destination_bank_account',
      'blocked_destination_bank_account',
      'unsupported_destination_bank',
      'limit_destination_bank_account',
      'invalid_payout_method_data',
      'blocked_payout_method',
      'unsupported_payout_method',
      'limit_payout_method',
    ],
    ...options,
  })
}
