import type { ApolloClient, ApolloLink } from '@apollo/client'
import type { ObservabilityFns } from '@/observability/sinks'
import type { BaseToken } from './client/baseToken'
import type { SchemaConfig } from './client/DataConfig'
import type { FetchFunction, HeaderRecord } from './FetchFunction'

/** What every part of the library agrees on: how an operation travels, who asks, and what a failure looks like. */

/** The server's own error, as it sends it. */
export type ApiError = {
  code?: string
  /** The HTTP status, -1 when no answer arrived. */
  status?: number
  /** The status that a gateway error named itself; `status` is then that of the response around it, usually 200. */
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

/** What the hooks hand to the links with each operation, and what the links tell one another. */
export type OperationContext = {
  /** New with every change of the record. */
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
  prefetchCachePruningSignal?: AbortSignal
  observabilityFns?: ObservabilityFns
  queryProject?: string
  service?: string
  boundaryViewToken?: string
  interoperabilityLayer?: InteroperabilityLayer
  token?: BaseToken
  /** The read of a screen that still waits for it: it starts again when the caches are emptied. */
  isWanted?: { readonly current: boolean }
  /** Which together have an operation's root fields, where its tag does not name one schema for all. */
  schemas?: readonly SchemaConfig[]
  trackStart?: (name: string, key: string) => EndTrack
  trackStop?: (key: string) => void

  // Set on the way by the links.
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

/** May stand in for the way an operation goes on. The app has none. */
export type InteroperabilityLayer = { link: ApolloLink }

export const getOperationContext = (operation: ApolloLink.Operation) =>
  operation.getContext() as OperationContext
