import type { ApolloCache, ApolloLink } from '@apollo/client'
import type { FetchFunction } from '../FetchFunction'

/** One backend API: the link that executes its operations, and the type information that the cache needs. */
export type SchemaConfig = {
  apolloLink: ApolloLink
  /** Maps each union or interface to its members. */
  possibleTypes: Record<string, string[]>
  /** Types without an id. The cache does not normalize them, but merges them in place in their parent. */
  anonymousTypes: readonly string[]
  /** Per type, its lists of such objects and the field that identifies their items. */
  listKeys?: ListKeys
  topLevelFields?: TopLevelFields
}

export type ListKeys = Record<string, Record<string, string>>

export type TopLevelFields = { queries: readonly string[]; mutations?: readonly string[] }

export type PrefetchConfig = { expireAfterMs?: number; enableMismatchMetrics?: boolean }

export type GraphQlConfig = {
  /** `gql` for REST calls, `graphql` for the gateway. */
  schemas: Record<string, SchemaConfig>
  sharedCache?: ApolloCache
  /** Clients made with the same id share one cache. */
  sharedCacheId?: unknown
  prefetch?: PrefetchConfig
}

export type DataRevampConfig = {
  graphql: { sharedCacheId?: unknown; schemas: SchemaConfig[]; staleTime?: number }
  observability: { expectedErrors: readonly string[] }
  disablePollingAndRetry?: boolean
}

/** The `config` prop of `DataProvider`. */
export type DataConfig = {
  observability: {
    expectedApiErrors: readonly (string | number)[]
    mutedApiErrors: readonly (string | number)[]
  }
  fetch?: FetchFunction
  graphql?: GraphQlConfig
  unstable_wisp_data_revamp?: DataRevampConfig
  locale?: string
  onChangeLoggedUser?: () => void
  /** Opaque to the hooks, which only pass it to the storage adapters. */
  browserStorage?: unknown
}
