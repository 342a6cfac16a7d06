/*
 * Prints each metric as one console line at the SUCCESS level.
 */
import type { Tags } from '../sinks'
import { log, LOG_LEVELS } from './createConsoleLogger'
import type { CommsMetrics } from './noopMetrics'

/**
 * The threshold equals the level, so no line is hidden. Empty tags still print as `tags: {}`;
 * undefined tags leave the suffix out.
 */
const write = (text: string, tags: Tags | undefined) =>
  log('SUCCESS', LOG_LEVELS.SUCCESS, tags ? `${text}, tags: ${JSON.stringify(tags)}` : text)

/** Shows a messenger's metrics while it is being worked on. */
export const consoleMetrics: CommsMetrics = {
  increment: (name, tags) => write(`increment: ${name}`, tags),
  gauge: (name, duration, tags) => write(`gauge event: ${name}, duration: ${duration}`, tags),
  set: (name, value, tags) => write(`set event: ${name}, params: ${String(value)}`, tags),
}
