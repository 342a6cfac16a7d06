/** A queued reader operation was cancelled before it started. */
export class AsyncQueueCancelledError extends Error {
  override readonly name = 'AsyncQueueCancelledError'

  constructor() {
    super('Operation cancelled: Queue was cleared')
  }
}

/** This connection attempt was superseded by a newer one, or by a change of account or mode. */
export class TapToPayConnectionSupersededError extends Error {
  override readonly name = 'TapToPayConnectionSupersededError'
  readonly superseded = true

  constructor() {
    super('Tap to Pay connection attempt was superseded')
  }
}

export const isTapToPayConnectionSupersededError = (error: unknown): boolean =>
  typeof error === 'object' && error !== null && (error as { superseded?: unknown }).superseded === true
