import { excludeFromCrashReports } from '@/observability/excludeFromCrashReports'

/** Thrown by a Suspense query for errors that its screen does not expect. The nearest error boundary catches it. */
export class GqlOperationError extends Error {
  override readonly name = 'GqlOperationError'

  constructor(readonly errors: readonly { message: string }[]) {
    super(errors.map(({ message }) => message).join('\n'))
    // Each of the errors has been reported with its operation.
    excludeFromCrashReports(this)
  }
}
