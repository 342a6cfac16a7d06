import type { ApolloClient, ApolloLink } from '@apollo/client'
import type { ObservabilityFns } from '@/observability/sinks'
import type { BaseToken } from './client/baseToken'
import type { SchemaConfig } from './client/DataConfig'
import type { FetchFunction, HeaderRecord } from './FetchFunction'

/** Types shared across the library: the operation context and the shapes of errors. */

/** The server's own error, as it sends it. */
export type ApiError = {
  code?: string
  /** The HTTP status, or -1 if there was no response. */
  status?: number
  /** The status inside a gateway error. `status` is then that of the enclosing HTTP response, usually 200. */
  endpointStatus?: number
  source?: string
  message?: string
  message_code?: string
  error_type?: string
  [field: string]: unknown
}

export type GraphQlErrorRecord = {
  message: string
  path?: readonly (string | number)[]
  locations?: readonly unknown[]
  extensions?: {
    error?: ApiError
    actionId?: string | null
    traceId?: string | null
    unstable_requestId?: string | null
    [field: string]: unknown
  }
}

type EndTrack = () => void

/** The context that hooks pass to the links with each operation, and that links use to communicate. */
export type OperationContext = {
  /** A new symbol whenever the context changes, so that the client's deep comparison notices. */
  revision?: symbol
  client?: ApolloClient
  component?: string
  expectedErrors?: readonly (string | number)[]
  mutedErrors?: readonly (string | number)[]
  areAllErrorsExpected?: boolean
  /** The app's fetch. A link that sends a request uses this one: it carries the credentials. */
  fetch?: FetchFunction
  fetchOptions?: { keepalive?: boolean; signal?: AbortSignal; isPrivate?: boolean }
  fetchPolicy?: string
  isPrefetchMode?: boolean
  changesNothing?: boolean
  prefetchCachePruningSignal?: AbortSignal
  observabilityFns?: ObservabilityFns
  queryProject?: string
  service?: string
  boundaryViewToken?: string
  interoperabilityLayer?: InteroperabilityLayer
  token?: BaseToken
  /** True while a mounted screen still needs this query, which then restarts after a cache reset. */
  isWanted?: { readonly current: boolean }
  /** The schemas to route the root fields to, for an operation that may span several. Overrides its tag. */
  schemas?: readonly SchemaConfig[]
  trackStart?: (name: string, key: string) => EndTrack
  trackStop?: (key: string) => void

  // Set by the links.
  headers?: HeaderRecord
  queryTag?: string
  operationHash?: string
  /** Card numbers and the like: neither cached nor written to any log. */
  isPrivate?: boolean
  isPrefetchHit?: boolean
  isDeduplicated?: boolean
  response?: Response
  responses?: Response[]
}

/** A link through which an embedding host can take over operations. The app has none. */
export type InteroperabilityLayer = { link: ApolloLink }

export const getOperationContext = (operation: ApolloLink.Operation) =>
  operation.getContext() as OperationContext
