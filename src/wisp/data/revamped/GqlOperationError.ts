import { excludeFromCrashReports } from '@/observability/excludeFromCrashReports'

/** Raised by a suspending read for what its screen does not handle: the nearest error boundary shows it. */
export class GqlOperationError extends Error {
  override readonly name = 'GqlOperationError'

  constructor(readonly errors: readonly { message: string }[]) {
    super(errors.map(({ message }) => message).join('\n'))
    // Each of the errors has been reported with its operation.
    excludeFromCrashReports(this)
  }
}
