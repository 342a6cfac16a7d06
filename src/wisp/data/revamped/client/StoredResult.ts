import type { DocumentNode } from '@apollo/client'
import { isEqualByValue } from '@/utils/isEqualByValue'
import type { OperationErrors } from '../operationErrors'
import { fallbackObservableOperationResult, type OperationResult } from '../operationResult'
import type { MemoryCache } from './MemoryCache'

export type Answer = Pick<OperationResult, 'data' | 'errors'>

/** What one operation with its variables last answered, for everyone who reads it. */
export class StoredResult {
  /** A request is under way, which whoever waits may join. */
  isFetching = false
  /** How a mounted reader has it asked for again. */
  reload?: () => Promise<void>
  /** Hears of each answer before the readers do. */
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

  /** There is nothing to show before the running request has answered. */
  get isLoading(): boolean {
    return this.isFetching && !this.current.data && !this.current.errors
  }

  get isAwaited(): boolean {
    return this.isFetching || this.waiting !== undefined
  }

  getCurrentResult(): OperationResult {
    // Nobody has been told meanwhile of what other operations wrote.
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

  /** Belongs to another time: it counts as never answered, and whoever waits looks again. */
  expire(): void {
    this.answeredAt = -Infinity
    if (!this.isFetching) this.stopWaiting()
  }

  begin(): void {
    this.isFetching = true
    // Without data there is nothing to refresh, and this may happen while a screen renders.
    if (this.current.data) this.setIsPending(true)
  }

  /** Takes an answer. One that never arrived takes nothing away from a screen that shows the one before. */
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

  /** Settles with the next answer, or when there will be none. */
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

  /** The request has ended: whoever still waits looks again. */
  stopWaiting(): void {
    this.isFetching = false
    const { waiting } = this
    this.waiting = undefined
    waiting?.end()
  }

  /** A reset cut the request off. Who shows or awaits the answer asks for it again, if still there. */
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
