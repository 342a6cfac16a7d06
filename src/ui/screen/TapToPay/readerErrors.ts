/** What waited for the reader was given up before its turn came. */
export class AsyncQueueCancelledError extends Error {
  override readonly name = 'AsyncQueueCancelledError'

  constructor() {
    super('Operation cancelled: Queue was cleared')
  }
}

/** A newer attempt to connect, or another account or mode, took this one's place. */
export class TapToPayConnectionSupersededError extends Error {
  override readonly name = 'TapToPayConnectionSupersededError'
  readonly superseded = true

  constructor() {
    super('Tap to Pay connection attempt was superseded')
  }
}

export const isTapToPayConnectionSupersededError = (error: unknown): boolean =>
  typeof error === 'object' && error !== null && (error as { superseded?: unknown }).superseded === true
