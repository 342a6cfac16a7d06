import type {
  ApolloCache,
  DocumentNode,
  ErrorPolicy,
  MutationFetchPolicy,
  MutationUpdaterFunction,
  NetworkStatus,
  TypedDocumentNode,
  WatchQueryFetchPolicy,
} from '@apollo/client'
import type { BaseToken } from '../client/baseToken'
import type { ApolloError } from '../errors'
import type { GraphQlErrorRecord } from '../operationContext'

export type AnyDocument = TypedDocumentNode<unknown, never>
export type DataOf<Document> = Document extends TypedDocumentNode<infer Data, never> ? Data : never
export type VariablesOf<Document> =
  Document extends TypedDocumentNode<unknown, infer Variables> ? Variables : never

/** Options specific to this library, passed to the links in the operation context. */
export type ContextOptions = {
  /** A token narrowed to this operation. Skip the operation if no token has the required permissions. */
  token?: BaseToken | null
  /** The calling component, for reports. */
  component?: string
  /** Error codes that the screen handles itself. The error is still returned, but is reported as expected. */
  expectedErrors?: readonly (string | number)[]
  mutedErrors?: readonly (string | number)[]
  /** Lets the request finish after the page unloads. */
  keepAlive?: boolean
  /** For a mutation that only asks, such as a preview. Others make what the screens show out of date. */
  changesNothing?: boolean
}

/** A page behind the first one: what to add to the list's variables, and the row that it follows. */
export type LaterPage = { variables: Record<string, unknown>; after: string }

/** Returns the new list and, if it has rows behind the fresh page, the request that renews the next of them. */
export type MergeRenewed<Data> = (
  list: Data,
  fresh: Data,
  page?: LaterPage,
  /** Whether the list's next page is on its way. */
  isLoadingMore?: boolean,
) => { data: Data; next?: LaterPage }

type LoadOptions = {
  fetchPolicy?: WatchQueryFetchPolicy
  nextFetchPolicy?: WatchQueryFetchPolicy
  errorPolicy?: ErrorPolicy
  pollInterval?: number
  /** Makes `loading` true during a refetch, a poll and the load of a next page. */
  notifyOnNetworkStatusChange?: boolean
}

export type QueryOptions<Data, Variables> = ContextOptions &
  LoadOptions & {
    variables?: Variables
    skip?: boolean
    returnPartialData?: boolean
    /** Combines a renewed result, such as a page of a list, with the one in the cache, which it would replace otherwise. */
    mergeRenewed?: MergeRenewed<Data>
    onCompleted?: (data: Data) => void
    onError?: (error: ApolloError) => void
  }

export type OperationOutcome<Data> = {
  data: Data | undefined
  error?: ApolloError
  errors?: readonly GraphQlErrorRecord[]
}

/** `previous` is null if the variables have changed since the request, and nothing is cached for the new ones yet. */
export type UpdateQuery<Data> = (previous: Data | null, options: { fetchMoreResult: Data }) => Data | null

export type QueryResult<Data, Variables> = {
  data: Data | undefined
  /** The value of `data` before the variables changed. */
  previousData: Data | undefined
  loading: boolean
  error: ApolloError | undefined
  networkStatus: NetworkStatus
  called: boolean
  variables: Variables | undefined
  /** Refetches from the network, merging these variables over the current ones. Rejects with an `ApolloError`. */
  refetch: (variables?: Partial<Variables>) => Promise<OperationOutcome<Data>>
  fetchMore: (options: {
    variables?: Partial<Variables>
    updateQuery?: UpdateQuery<Data>
  }) => Promise<OperationOutcome<Data>>
  startPolling: (interval: number) => void
  stopPolling: () => void
}

export type LazyQueryOptions<Data, Variables> = QueryOptions<Data, Variables>
export type RunOptions<Variables> = LoadOptions & { variables?: Variables; token?: BaseToken | null }
export type LazyQueryResult<Data, Variables> = QueryResult<Data, Variables>

/** Resolves with any failure in `error`. Rejects only if the caches are reset while it runs. */
export type RunQuery<Data, Variables> = (
  options?: RunOptions<Variables> | null,
) => Promise<OperationOutcome<Data>>

/** A document refetches all its mounted queries; an entry with variables runs exactly that query. */
export type RefetchEntry =
  DocumentNode | { query: DocumentNode; variables?: Record<string, unknown> } | string

export type MutationOptions<Data, Variables> = ContextOptions & {
  variables?: Partial<Variables>
  fetchPolicy?: MutationFetchPolicy
  errorPolicy?: ErrorPolicy
  optimisticResponse?: Data
  /** Documents whose mounted queries run again after a success. */
  refetchQueries?: readonly RefetchEntry[]
  awaitRefetchQueries?: boolean
  update?: MutationUpdaterFunction<Data, Record<string, unknown>, ApolloCache>
  onCompleted?: (data: Data) => void
  /** If it throws, the mutation's promise rejects. */
  onError?: (error: ApolloError) => void
}

/** `data` is only guaranteed when there is no error: check `error` first. */
export type MutationOutcome<Data> =
  | { data: Data; error?: undefined; errors?: undefined }
  | { data: Data | undefined; error: ApolloError; errors: ApolloError }

export type Mutate<Data, Variables> = (
  options?:
    (Omit<MutationOptions<Data, Variables>, keyof ContextOptions> & { token?: BaseToken | null }) | null,
) => Promise<MutationOutcome<Data>>

export type MutationState<Data> = {
  data: Data | undefined
  error: ApolloError | undefined
  loading: boolean
  called: boolean
  /** Clears the last call's data and error. */
  reset: () => void
}
