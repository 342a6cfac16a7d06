import type { AnyDocument, ContextOptions, DataOf, VariablesOf } from '../classic/operationTypes'
import type { OperationErrors } from './operationErrors'
import type { PollPreset, RetryOption } from './polling'

export type SuspenseQueryOptions<Document extends AnyDocument> = Pick<
  ContextOptions,
  'component' | 'expectedErrors' | 'token'
> & {
  doc: Document
  variables?: VariablesOf<Document>
  /** Nothing is raised: every error comes back in `errors`. */
  unsafe_expectAllErrors?: boolean
  pollInterval?: PollPreset
  retry?: RetryOption
  /** For how many milliseconds an answer is good enough for a screen that opens. */
  staleTime?: number
}

export type SuspenseQueryResult<Document extends AnyDocument> = {
  data: DataOf<Document> | null
  /** What the screen said it expects. Anything else is raised to the nearest error boundary. */
  errors: OperationErrors | null
  isRefetching: boolean
  refetch: () => void
  variables: VariablesOf<Document> | undefined
}
