type Issue = { path: readonly PropertyKey[]; message: string }

/** The answer lacks something that the app cannot do without. */
export class ValidationError extends Error {
  override readonly name = 'ValidationError'
  readonly issues: readonly Issue[]
  readonly responseData?: unknown

  constructor(detail: string, issues: readonly Issue[] = [], responseData?: unknown) {
    super(`Response validation failed: ${detail}`)
    this.issues = issues
    this.responseData = responseData
  }
}
