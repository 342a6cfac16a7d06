import type { FetchOptions, FetchState } from '../../fetch/fetchTypes'

export type SuspenseFetchOptions = Omit<FetchOptions, 'component' | 'mutedErrors' | 'signal'> & {
  /** Part of the cache key: identifies what `prepareFetch` adds to the request, such as the account. */
  scope?: unknown
}

/** Has no `loading` or `error`: the hook suspends or throws instead. */
export type SuspenseFetchResult<Data> = Omit<FetchState<Data>, 'loading' | 'error'>
