import type { AnyDocument, ContextOptions, DataOf, VariablesOf } from '../classic/operationTypes'
import type { OperationErrors } from './operationErrors'
import type { PollPreset, RetryOption } from './polling'

export type SuspenseQueryOptions<Document extends AnyDocument> = Pick<
  ContextOptions,
  'component' | 'expectedErrors' | 'token'
> & {
  doc: Document
  variables?: VariablesOf<Document>
  /** Never throw: return every error in `errors`. */
  unsafe_expectAllErrors?: boolean
  pollInterval?: PollPreset
  retry?: RetryOption
  /** How long, in milliseconds, a response stays fresh enough that a mounting screen does not refetch. */
  staleTime?: number
}

export type SuspenseQueryResult<Document extends AnyDocument> = {
  data: DataOf<Document> | null
  /** The expected errors. Any others are thrown to the nearest error boundary. */
  errors: OperationErrors | null
  isRefetching: boolean
  refetch: () => void
  variables: VariablesOf<Document> | undefined
}
