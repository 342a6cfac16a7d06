/*
 * Turns retry options into numbers and times the request that follows each response. The owner
 * reports every response through `answered`, which counts consecutive failures, updates the state
 * and sets at most one timer to ask again. Once the retries are used up, polling stays stopped
 * until a later response has no unexpected errors.
 */
import { setQuietTimeout } from '../client/setQuietTimeout'
import { type ErrorCodes, getUnexpectedErrors, type OperationErrors } from './operationErrors'

/** Polling intervals, in milliseconds. */
export const POLL_PRESETS = { frequent: 5_000, normal: 30_000, rare: 120_000 } as const

export type PollPreset = keyof typeof POLL_PRESETS

export type RetryConfig = { attempts: number; firstDelay: number }

/** How many times to retry after an unexpected failure; true uses the default. */
export type RetryOption = boolean | number | Partial<RetryConfig>

export function normalizeRetryConfig(retry: RetryOption | undefined): RetryConfig {
  const given = typeof retry === 'object' ? retry : {}
  // True gives 3 attempts, a number gives itself, and false or undefined gives none. An object is
  // truthy too, so { firstDelay: 500 } keeps the 3 attempts.
  const attempts = typeof retry === 'number' ? retry : retry ? 3 : 0
  return { attempts, firstDelay: 1_000, ...given }
}

export type PollConfig = {
  interval: number | undefined
  retryConfig: RetryConfig
  expectedErrors: ErrorCodes
  unsafeExpectAllErrors: boolean
}

export type PollingState = { isRetrying: boolean; isStopped: boolean }

/** Schedules the next request after each response: a limited retry with backoff on failure, otherwise the next poll. */
export class Polling {
  state: PollingState = { isRetrying: false, isStopped: false }
  private failures = 0
  private cancel = () => {}

  constructor(
    private readonly config: PollConfig,
    private readonly ask: () => void,
  ) {}

  answered(errors: OperationErrors | null): void {
    const { interval, retryConfig, expectedErrors, unsafeExpectAllErrors } = this.config
    const hasFailed = errors !== null && !!getUnexpectedErrors(errors, expectedErrors, unsafeExpectAllErrors)
    // Expected errors count as success here: they reset the counter and normal polling goes on.
    this.failures = hasFailed ? this.failures + 1 : 0
    const isRetrying = hasFailed && this.failures <= retryConfig.attempts
    this.state = { isRetrying, isStopped: hasFailed && !isRetrying }
    // Needed because after a final failure, or without an interval, no new timer replaces the old
    // one.
    this.stop()
    // With the defaults, failures 1, 2 and 3 wait 1, 2 and 4 seconds; the fourth exceeds the 3
    // attempts and stops polling.
    if (isRetrying) this.askIn(retryConfig.firstDelay * 2 ** (this.failures - 1))
    else if (interval && !hasFailed) this.askIn(interval)
  }

  /** Restarts polling after a period without subscribers. */
  resume(): void {
    if (this.config.interval && !this.state.isStopped) this.askIn(this.config.interval)
  }

  stop(): void {
    this.cancel()
  }

  private askIn(delay: number): void {
    this.cancel()
    this.cancel = setQuietTimeout(this.ask, delay)
  }
}
