import { AsyncQueueCancelledError } from '../readerErrors'

type Entry = {
  execute: () => Promise<unknown>
  resolve: (value: never) => void
  reject: (error: unknown) => void
}

/** Runs asynchronous operations one after another, in the order they were appended. */
export class AsyncQueue {
  private isProcessing = false
  private queue: Entry[] = []

  /** Settles like the operation, or rejects with `AsyncQueueCancelledError` when cleared before it starts. */
  append<Value>(execute: () => Promise<Value>): Promise<Value> {
    return new Promise<Value>((resolve, reject) => {
      this.queue.push({ execute, resolve, reject })
      void this.processNext()
    })
  }

  /** Cancels the waiting operations. The running one is not touched. */
  clearQueue(): void {
    const waiting = this.queue
    this.queue = []
    const error = new AsyncQueueCancelledError()
    for (const { reject } of waiting) reject(error)
  }

  get hasPendingOperations(): boolean {
    return this.isProcessing || this.queue.length > 0
  }

  private async processNext(): Promise<void> {
    if (this.isProcessing) return
    const next = this.queue.shift()
    if (!next) return
    this.isProcessing = true
    try {
      next.resolve((await next.execute()) as never)
    } catch (error) {
      next.reject(error)
    }
    this.isProcessing = false
    void this.processNext()
  }
}
