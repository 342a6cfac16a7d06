import { useCallback, useMemo, useState } from 'react'
import { useLatest } from '@/utils/useLatest'
import type { MutationOptions, MutationOutcome, MutationState } from '../classic/operationTypes'
import type { ApolloError } from '../errors'
import { IdempotencyKey } from './IdempotencyKey'

type Mutate<Call, Data> = (call?: Call) => Promise<MutationOutcome<Data>>

/**
 * Wraps a mutation hook so that a retry carries the same idempotency key. The third value renews the key, to send the
 * same variables as a new request. Pass `sharedKey` when the key must outlive the component. Changed variables get a
 * new key even after a lost response: where that would move money twice, use `useSubmission`.
 */
export function useIdempotentMutation<
  Data,
  Call extends { variables?: object } | null,
  Options extends Omit<MutationOptions<Data, never>, 'variables'>,
>(
  useMutationHook: (options: Options) => [Mutate<Call, Data>, MutationState<Data>],
  options?: Options,
  sharedKey?: IdempotencyKey,
): [Mutate<Call, Data>, MutationState<Data>, () => void] {
  const [own] = useState(() => new IdempotencyKey())
  const key = sharedKey ?? own
  const latest = useLatest(options)
  // One pair of callbacks for the hook's life, which call the latest given ones.
  const callbacks = useMemo(
    () => ({
      onCompleted: (data: Data) => latest.current?.onCompleted?.(data),
      onError: (error: ApolloError) => latest.current?.onError?.(error),
    }),
    [latest],
  )
  const [run, state] = useMutationHook({ ...options, ...callbacks } as Options)
  const mutate = useCallback(
    async (call?: Call) => {
      const variables = { ...call?.variables }
      const idempotencyKey = key.take(variables)
      const outcome = await run({ ...call, variables: { ...variables, idempotencyKey } } as Call)
      if (!outcome.error) key.succeeded(idempotencyKey)
      return outcome
    },
    [key, run],
  )
  return [mutate, state, key.reset]
}
