/*
 * Derives callback calls from the rendered state of a query: an effect compares each finished
 * state with the one it last reported, and a new load clears that memory.
 */
import { NetworkStatus } from '@apollo/client'
import { useEffect, useRef } from 'react'
import { useLatest } from '@/utils/useLatest'
import type { QueryOptions, QueryResult } from './operationTypes'

type Result<Data, Variables> = Pick<
  QueryResult<Data, Variables>,
  'data' | 'error' | 'networkStatus' | 'variables'
>

/** Calls `onCompleted` or `onError` once per finished load, but not for cache updates from other operations. */
export function useQueryCallbacks<Data, Variables>(
  { data, error, networkStatus, variables }: Result<Data, Variables>,
  options: Pick<QueryOptions<Data, Variables>, 'onCompleted' | 'onError' | 'skip'>,
): void {
  const callbacks = useLatest(options)
  const answered = useRef<{ variables: unknown; error: unknown } | undefined>(undefined)
  const { skip } = options
  useEffect(() => {
    const { onCompleted, onError } = callbacks.current
    if (networkStatus !== NetworkStatus.ready && networkStatus !== NetworkStatus.error) {
      // Lets a refetch that ends with the same error or data be reported again.
      answered.current = undefined
      return
    }
    const before = answered.current
    // Data is deliberately absent from this comparison: a cache update changes it while variables
    // and error stay the same.
    if (skip || (before && before.variables === variables && before.error === error)) return
    if (error) onError?.(error)
    else if (data !== undefined) onCompleted?.(data)
    else return
    answered.current = { variables, error }
  }, [callbacks, data, error, networkStatus, skip, variables])
}
