import { useCallback } from 'react'
import { ApolloError } from '@wisp/data'
import type { Mutate, MutationOutcome, MutationState } from '@wisp/data/classic/operationTypes'
import type { V1MutationOptions, V1VariablesOf } from '@wisp/data/v1/v1Types'
import useCreateRefundMutation, { type createRefundMutation } from './useCreateRefundMutation'
import type { CreateRefundMutation } from './useCreateRefundMutation.generated'

type Variables = V1VariablesOf<typeof createRefundMutation>

/** Says only that nothing was said: a screen has words of its own for a refund that failed. */
const withoutRefund = () => {
  const error = new ApolloError({ errorMessage: '' })
  return { data: undefined, error, errors: error }
}

function requireRefund(
  outcome: MutationOutcome<CreateRefundMutation>,
): MutationOutcome<CreateRefundMutation> {
  const { error, data } = outcome
  if (!error) return data.v1Refunds?.__typename === 'OpenapiRefund' ? outcome : withoutRefund()
  const { graphQLErrors, networkError } = error
  const isUnreadable = !networkError || networkError.name === 'UnionTypenameError'
  return graphQLErrors.length === 0 && isUnreadable ? withoutRefund() : outcome
}

/**
 * A refund request whose answer holds the refund, or an error. Whoever keeps the idempotency key must take an answer
 * without a refund for a failure: with a new key, the next try might pay the money back once more.
 */
export function useRefundMutation(
  options?: V1MutationOptions<typeof createRefundMutation>,
): [Mutate<CreateRefundMutation, Variables>, MutationState<CreateRefundMutation>] {
  const [mutate, state] = useCreateRefundMutation(options)
  const run = useCallback<typeof mutate>(async (call) => requireRefund(await mutate(call)), [mutate])
  return [run, state]
}
