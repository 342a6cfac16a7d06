import type { FetchOptions, FetchState } from '../../fetch/fetchTypes'

export type SuspenseFetchOptions = Omit<FetchOptions, 'component' | 'mutedErrors' | 'signal'> & {
  /** For whom `prepareFetch` makes the request act: answers are shared only with who says the same. */
  scope?: unknown
}

/** A failure is raised instead. */
export type SuspenseFetchResult<Data> = Omit<FetchState<Data>, 'loading' | 'error'>
