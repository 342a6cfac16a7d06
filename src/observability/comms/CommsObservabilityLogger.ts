/*
 * Turns log calls into single lines of text. Info, warn and error lines leave as `comms.log`
 * analytics events. Debug lines go to the console instead, and only in debug mode.
 */
import { Analytics } from '../analytics/Analytics'
import { log, LOG_LEVELS } from './createConsoleLogger'
import type { CommsLogger } from './createConsoleLogger'
import { OBSERVABILITY_CONFIG } from './OBSERVABILITY_CONFIG'

/** Sends a messenger's log lines as analytics events. */
export class CommsObservabilityLogger implements CommsLogger {
  readonly #isDebugMode: boolean
  readonly #analytics = new Analytics(OBSERVABILITY_CONFIG)

  constructor(isDebugMode = false) {
    this.#isDebugMode = isDebugMode
  }

  /**
   * Objects are written as JSON and other values with `String`: "a" with `['b', 1, { c: 2 },
   * null]` gives `a b 1 {"c":2} null`.
   */
  static formatMessage(message: string, values: unknown[]): string {
    const texts = values.map((value) =>
      typeof value === 'object' && value !== null ? JSON.stringify(value) : String(value),
    )
    return [message, ...texts].join(' ')
  }

  log(message: string, ...values: unknown[]): void {
    this.#send('info', message, values)
  }

  warn(message: string, ...values: unknown[]): void {
    this.#send('warn', message, values)
  }

  error(message: string, ...values: unknown[]): void {
    this.#send('error', message, values)
  }

  debug(message: string, ...values: unknown[]): void {
    if (!this.#isDebugMode) return
    // The threshold equals the level, so `log` does not hide the line.
    log('DEBUG', LOG_LEVELS.DEBUG, CommsObservabilityLogger.formatMessage(message, values))
  }

  #send(level: string, message: string, values: unknown[]): void {
    // Both parameter names must stay on the allow list in `OBSERVABILITY_CONFIG`, or they are not
    // sent.
    this.#analytics.action('comms.log', {
      log_level: level,
      log_message: CommsObservabilityLogger.formatMessage(message, values),
    })
  }
}
