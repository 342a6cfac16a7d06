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

/** The library's own options; they travel in the operation context. */
export type ContextOptions = {
  /** Narrowed to this operation. Without one that holds its permissions, skip the operation. */
  token?: BaseToken | null
  /** The calling component, for reports. */
  component?: string
  /** Codes that the screen handles itself. The error still arrives, but is no fault. */
  expectedErrors?: readonly (string | number)[]
  mutedErrors?: readonly (string | number)[]
  /** Lets the request finish after the page has gone. */
  keepAlive?: boolean
}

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
    onCompleted?: (data: Data) => void
    onError?: (error: ApolloError) => void
  }

export type OperationOutcome<Data> = {
  data: Data | undefined
  error?: ApolloError
  errors?: readonly GraphQlErrorRecord[]
}

export type UpdateQuery<Data> = (previous: Data, options: { fetchMoreResult: Data }) => Data

export type QueryResult<Data, Variables> = {
  data: Data | undefined
  /** What stood in `data` before the variables changed. */
  previousData: Data | undefined
  loading: boolean
  error: ApolloError | undefined
  networkStatus: NetworkStatus
  called: boolean
  variables: Variables | undefined
  /** Asks the network, with these variables laid over the current ones. Rejects with an `ApolloError`. */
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

/** Resolves with its failure in `error`; rejects only when the caches were emptied meanwhile. */
export type RunQuery<Data, Variables> = (
  options?: RunOptions<Variables> | null,
) => Promise<OperationOutcome<Data>>

/** A document runs all its mounted queries again; one with variables runs as it stands. */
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
  /** What it throws makes the call reject. */
  onError?: (error: ApolloError) => void
}

/** The data is there only when there is no error: look at `error` first. */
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
  /** Forgets the last call's data and error. */
  reset: () => void
}
