import { useCallback, useMemo, useState } from 'react'
import type { Mutate, MutationOptions, MutationState } from '../classic/operationTypes'
import { useLatest } from '../classic/useLatest'
import { IdempotencyKey } from './IdempotencyKey'

type Variables = Record<string, unknown>

type MutationHook<Options, Data, Given> = (options: Options) => [Mutate<Data, Given>, MutationState<Data>]

/**
 * Wraps an operation's mutation hook for what must not happen twice. The third value begins a new submission with
 * the same content; a plain retry needs nothing. A submission that outlives its component brings its own key.
 */
export function useIdempotentMutation<
  Data,
  Given extends Variables,
  Options extends MutationOptions<Data, Given>,
>(
  useMutationHook: MutationHook<Options, Data, Given>,
  options?: Options,
  submission?: IdempotencyKey,
): [Mutate<Data, Given>, MutationState<Data>, () => void] {
  const [own] = useState(() => new IdempotencyKey())
  const key = submission ?? own
  const latest = useLatest(options)
  // One pair of callbacks for the hook's life, which call the latest given ones.
  const callbacks = useMemo(
    () => ({
      onCompleted: (data: Data) => latest.current?.onCompleted?.(data),
      onError: (error: Parameters<NonNullable<Options['onError']>>[0]) => latest.current?.onError?.(error),
    }),
    [latest],
  )
  const [run, state] = useMutationHook({ ...options, ...callbacks } as Options)
  const mutate = useCallback<typeof run>(
    async (call) => {
      const variables: Variables = { ...call?.variables }
      const idempotencyKey = key.take(variables)
      const outcome = await run({ ...call, variables: { ...variables, idempotencyKey } as never })
      if (!outcome.error) key.succeeded(idempotencyKey)
      return outcome
    },
    [key, run],
  )
  return [mutate, state, key.reset]
}
