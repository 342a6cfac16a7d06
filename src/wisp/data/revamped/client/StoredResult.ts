import type { DocumentNode } from '@apollo/client'
import { isEqualByValue } from '@/utils/isEqualByValue'
import type { OperationErrors } from '../operationErrors'
import { fallbackObservableOperationResult, type OperationResult } from '../operationResult'
import type { MemoryCache } from './MemoryCache'

export type Answer = Pick<OperationResult, 'data' | 'errors'>

/** The latest result of one operation with its variables, shared by all its readers. */
export class StoredResult {
  /** Whether a request is in flight that new readers can join. */
  isFetching = false
  /** Refetches. Set only while a reader is mounted. */
  reload?: () => Promise<void>
  /** Called with each response's errors before the readers are notified. */
  onAnswer?: (errors: OperationErrors | null) => void
  stopForgetting = () => {}
  private current = fallbackObservableOperationResult
  private answeredAt = -Infinity
  private readonly listeners = new Set<() => void>()
  private stopWatching = () => {}
  private waiting?: { promise: Promise<void>; end: () => void }

  constructor(
    readonly document: DocumentNode,
    readonly variables: Record<string, unknown> | undefined,
    private readonly cache: MemoryCache,
    private readonly onUse: (isUsed: boolean) => void,
  ) {}

  get isUsed(): boolean {
    return this.listeners.size > 0
  }

  /** Fetching, with no data or errors to show yet. */
  get isLoading(): boolean {
    return this.isFetching && !this.current.data && !this.current.errors
  }

  get isAwaited(): boolean {
    return this.isFetching || this.waiting !== undefined
  }

  getCurrentResult(): OperationResult {
    // Without subscribers the cache is not watched, so read it to pick up other operations' writes.
    if (!this.isUsed) this.follow(this.cache.read(this.document, this.variables))
    return this.current
  }

  isOlderThan(age: number): boolean {
    return Date.now() - this.answeredAt > age
  }

  subscribe(listener: () => void): () => void {
    const isFirst = !this.isUsed
    this.listeners.add(listener)
    if (isFirst) {
      this.stopWatching = this.cache.watch(this.document, this.variables, (data) => this.follow(data))
      this.onUse(true)
    }
    return () => {
      this.listeners.delete(listener)
      if (this.isUsed) return
      this.stopWatching()
      this.reload = undefined
      this.onUse(false)
    }
  }

  /** Marks the result as stale after a reset, and resumes suspended readers unless a request is in flight. */
  expire(): void {
    this.answeredAt = -Infinity
    if (!this.isFetching) this.stopWaiting()
  }

  begin(): void {
    this.isFetching = true
    // Only a refresh of existing data counts as pending. A first load may start during render, so it must not notify.
    if (this.current.data) this.setIsPending(true)
  }

  /** Stores a response. After a network failure, existing data is kept. */
  settle({ data, errors }: Answer): void {
    this.onAnswer?.(errors)
    const { data: shown } = this.current
    const isLost = !data && errors?.networkErrors.length
    if (isLost && shown) this.change({ isPending: false })
    else if (data && !errors) {
      this.change({ data: this.cache.write(this.document, this.variables, data), errors, isPending: false })
    } else this.change({ data, errors, isPending: false })
    if (!isLost) this.answeredAt = Date.now()
    this.stopWaiting()
    if (!this.isUsed) this.onUse(false)
  }

  setIsPending(isPending: boolean): void {
    this.change({ isPending })
  }

  /** Resolves on the next response, or when the request is abandoned. */
  waitForAnswer(): Promise<void> {
    if (!this.waiting) {
      let end = () => {}
      const promise = new Promise<void>((resolve) => {
        end = resolve
      })
      this.waiting = { promise, end }
    }
    return this.waiting.promise
  }

  /** Marks the request as finished and resumes suspended readers. */
  stopWaiting(): void {
    this.isFetching = false
    const { waiting } = this
    this.waiting = undefined
    waiting?.end()
  }

  /** Call when a reset aborted the request. Mounted or suspended readers request it again. */
  askAgain(): void {
    this.setIsPending(false)
    this.stopWaiting()
    if (this.reload) void this.reload()
    else this.onUse(false)
  }

  private follow(data: object | null): void {
    if (data && !this.current.errors && !isEqualByValue(data, this.current.data)) this.change({ data })
  }

  private change(part: Partial<OperationResult>): void {
    const next = { ...this.current, ...part }
    if (isEqualByValue(next, this.current)) return
    this.current = next
    for (const listener of this.listeners) listener()
  }
}
