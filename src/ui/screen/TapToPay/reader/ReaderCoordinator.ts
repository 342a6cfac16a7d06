import { AppLogger } from '@/observability/AppLogger'
import type { ReaderSdk, SdkReader } from '@/platform/readerSdk.types'
import { getErrorMessage } from '@/transport/http/transportFailures'
import { TapToPayConnectionSupersededError } from '../readerErrors'
import type { AsyncQueue } from './AsyncQueue'
import type { ReaderError } from './Reader'
import type { TapToPayReaderEvent } from './readerState'

export type ConnectionOutcome = { error?: ReaderError }

/** Tells a connection attempt whether its outcome still counts. Ask after every wait. */
export type AttemptGuard = {
  scopeKey: string
  isCurrent: () => boolean
  /** Throws `TapToPayConnectionSupersededError`. */
  assertCurrent: () => void
}

export type ConnectionAttempt = (guard: AttemptGuard) => Promise<ConnectionOutcome>

type Effects = {
  getSdk: () => Pick<ReaderSdk, 'connectedReader' | 'disconnectReader'>
  dispatch: (event: TapToPayReaderEvent) => void
  /** The scope that a connected reader belongs to; null for a reader that must be disconnected. */
  setReaderScope: (scopeKey: string | null) => void
}

/**
 * The one owner of the phone's reader. A scope is an account in test or live mode. Connection attempts run one at a
 * time and count only for the scope that started them; charges and refunds go through the queue.
 */
export class ReaderCoordinator {
  private current: Promise<ConnectionOutcome> | null = null
  /** Settles with the latest attempt, and never rejects. */
  private chain: Promise<unknown> = Promise.resolve()
  private generation = 0
  private isTornDown = false
  private readerScope: string | null = null
  private disconnection: Promise<unknown> | null = null
  /** The SDK still reports it until the next render. */
  private disconnected: SdkReader | null = null

  constructor(
    private scopeKey: string,
    private readonly queue: AsyncQueue,
    private readonly effects: Effects,
  ) {}

  isCurrentScope(scopeKey: string): boolean {
    return !this.isTornDown && this.scopeKey === scopeKey
  }

  /** Concurrent callers share one attempt. */
  runConnection(attempt: ConnectionAttempt): Promise<ConnectionOutcome> {
    if (this.getConnectedReader() && this.readerScope === this.scopeKey) return Promise.resolve({})
    if (this.current) return this.current
    const guard = this.createGuard()
    const outcome = this.chain.then(() => this.run(attempt, guard))
    const settled = () => {
      if (this.current === outcome) this.current = null
    }
    this.chain = outcome.then(settled, settled)
    this.current = outcome
    return outcome
  }

  /** Disconnects a reader that another scope connected: it would charge for that scope. */
  async releaseOtherReader(): Promise<void> {
    if (this.getConnectedReader() && this.readerScope !== this.scopeKey) await this.disconnect()
  }

  enterScope(scopeKey: string): void {
    if (scopeKey === this.scopeKey) return
    this.scopeKey = scopeKey
    this.supersede('Error disconnecting Tap to Pay reader after scope change')
    this.effects.dispatch({ type: 'RESET_READER_STATE' })
  }

  mount(): void {
    this.isTornDown = false
  }

  tearDown(): void {
    this.isTornDown = true
    this.supersede('Error disconnecting Tap to Pay reader on teardown')
  }

  private supersede(failure: string): void {
    this.generation += 1
    this.queue.clearQueue()
    this.current = null
    this.setReaderScope(null)
    if (!this.getConnectedReader()) return
    this.disconnect().catch((error: unknown) => AppLogger.warn(failure, error))
  }

  private createGuard(): AttemptGuard {
    const { generation, scopeKey } = this
    const isCurrent = () => this.isCurrentScope(scopeKey) && this.generation === generation
    return {
      scopeKey,
      isCurrent,
      assertCurrent: () => {
        if (!isCurrent()) throw new TapToPayConnectionSupersededError()
      },
    }
  }

  private async run(attempt: ConnectionAttempt, guard: AttemptGuard): Promise<ConnectionOutcome> {
    if (!guard.isCurrent()) return { error: new TapToPayConnectionSupersededError() }
    try {
      try {
        await this.releaseOtherReader()
      } catch (thrown) {
        guard.assertCurrent()
        const error = { message: getErrorMessage(thrown) }
        AppLogger.warn('Error disconnecting the previous reader', thrown)
        this.effects.dispatch({ type: 'CONNECT_FAILED', message: error.message, code: undefined })
        return { error }
      }
      guard.assertCurrent()
      this.setReaderScope(guard.scopeKey)
      return await attempt(guard)
    } finally {
      // The SDK may report a new connection with the same object.
      this.disconnected = null
      if (!guard.isCurrent()) {
        await this.disconnect().catch((error: unknown) =>
          AppLogger.warn('Error disconnecting reader after connection supersession', error),
        )
      }
    }
  }

  private setReaderScope(scopeKey: string | null): void {
    this.readerScope = scopeKey
    this.effects.setReaderScope(scopeKey)
  }

  private getConnectedReader(): SdkReader | null {
    const { connectedReader } = this.effects.getSdk()
    return connectedReader === this.disconnected ? null : connectedReader
  }

  private disconnect(): Promise<unknown> {
    const { connectedReader, disconnectReader } = this.effects.getSdk()
    this.disconnection ??= disconnectReader()
      .then(() => {
        this.disconnected = connectedReader
      })
      .finally(() => {
        this.disconnection = null
      })
    return this.disconnection
  }
}
