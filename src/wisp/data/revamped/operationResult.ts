import type { OperationErrors } from './operationErrors'

/** What is known of a suspending read at the moment. */
export type OperationResult = {
  data: object | null
  errors: OperationErrors | null
  /** A request for it is under way. */
  isPending: boolean
}

/** Of a read that does not run. */
export const fallbackObservableOperationResult: OperationResult = {
  data: null,
  errors: null,
  isPending: false,
}
