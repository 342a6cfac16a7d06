import type { OperationErrors } from './operationErrors'

/** The current state of a Suspense query. */
export type OperationResult = {
  data: object | null
  errors: OperationErrors | null
  /** Whether a request for it is in flight. */
  isPending: boolean
}

/** The result of a query that is skipped or has not loaded yet. */
export const fallbackObservableOperationResult: OperationResult = {
  data: null,
  errors: null,
  isPending: false,
}
