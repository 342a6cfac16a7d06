/*
 * Offers a logger and metrics for a messenger that should not report to the service: the no-op
 * pair discards its calls, and the other metrics object prints them.
 */
import type { Tags } from '../sinks'
import { type CommsLogger, log, LOG_LEVELS } from './createConsoleLogger'

export const noopLogger: CommsLogger = { log: () => {}, debug: () => {}, warn: () => {}, error: () => {} }

export type CommsMetrics = {
  increment: (name: string, tags?: Tags) => void
  gauge: (name: string, duration: number, tags?: Tags) => void
  set: (name: string, value: unknown, tags?: Tags) => void
}

export const noopMetrics: CommsMetrics = { increment: () => {}, gauge: () => {}, set: () => {} }

const write = (text: string, tags: Tags | undefined) =>
  log('SUCCESS', LOG_LEVELS.SUCCESS, tags ? `${text}, tags: ${JSON.stringify(tags)}` : text)

/** Logs a messenger's metrics to the console, for development. */
export const consoleMetrics: CommsMetrics = {
  increment: (name, tags) => write(`increment: ${name}`, tags),
  // A gauge "load" of 12 with `{ a: 1 }` prints `gauge event: load, duration: 12, tags: {"a":1}`.
  gauge: (name, duration, tags) => write(`gauge event: ${name}, duration: ${duration}`, tags),
  set: (name, value, tags) => write(`set event: ${name}, params: ${String(value)}`, tags),
}
