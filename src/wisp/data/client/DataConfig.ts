import type { ApolloCache, ApolloLink } from '@apollo/client'
import type { FetchFunction } from '../FetchFunction'

/** One server interface: how its operations travel, and what the cache must know of its types. */
export type SchemaConfig = {
  apolloLink: ApolloLink
  /** From a union or interface to its members. */
  possibleTypes: Record<string, string[]>
  /** Types whose records have no id of their own: the cache merges them where they stand. */
  anonymousTypes: readonly string[]
  /** By type, its lists of such records with the field that tells these apart. */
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

/** What the app hands to `DataProvider`. */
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
  /** The hooks hand it to the storage adapters and never look inside. */
  browserStorage?: unknown
}
