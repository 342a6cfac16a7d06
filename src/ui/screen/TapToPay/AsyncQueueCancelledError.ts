/** What waited for the reader was given up before its turn came. */
export class AsyncQueueCancelledError extends Error {
  override readonly name = 'AsyncQueueCancelledError'

  constructor() {
    super('Operation cancelled: Queue was cleared')
  }
}
