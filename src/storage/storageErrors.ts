import { ZodError } from 'zod'

/** Never written, or removed since. */
export class StorageKeyNotFoundError extends Error {
  override readonly name = 'StorageKeyNotFoundError'

  constructor(key: string) {
    super(`No value found for key "${key}" and no default provided`)
  }
}

/** Written, but unreadable now, for example since a newer version expects another shape. */
export class StorageDataError extends Error {
  override readonly name = 'StorageDataError'
  readonly failureKind: 'schema' | 'json'

  constructor(failureKind: 'schema' | 'json') {
    super('Stored data is invalid')
    this.failureKind = failureKind
  }
}

/** A log-safe description of an error. Never its message, which can quote stored data. */
export function getErrorKind(error: unknown): string {
  return error instanceof Error ? error.name : typeof error
}

export function getFailureKind(error: unknown): string {
  if (error instanceof ZodError) return 'schema'
  if (error instanceof SyntaxError) return 'json'
  if (error instanceof StorageKeyNotFoundError) return 'missing'
  return getErrorKind(error)
}
