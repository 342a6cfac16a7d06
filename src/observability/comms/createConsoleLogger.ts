import { AppLogger } from '../AppLogger'

export type CommsLogger = Record<
  'log' | 'debug' | 'warn' | 'error',
  (message: string, ...values: unknown[]) => void
>

/** From most to least severe. A threshold shows its own level and the more severe ones. */
export const LOG_LEVELS = { DANGER: 0, WARNING: 1, SUCCESS: 2, INFO: 3, DEBUG: 4 } as const

export type LogLevel = keyof typeof LOG_LEVELS

const badge = (color: string) =>
  `background: ${color}; color: white; padding: 1px 4px; border-radius: 3px; font-size: 10px`

export const logStyle: Record<LogLevel, string> = {
  INFO: badge('#3880ff'),
  SUCCESS: badge('#10dc60'),
  WARNING: badge('#ffce00'),
  DANGER: badge('#f04141'),
  DEBUG: badge('#666666'),
}

/** Writes one console line that begins with the level's badge, unless the threshold hides the level. */
export function log(level: LogLevel, threshold: number, ...values: unknown[]): void {
  if (threshold < LOG_LEVELS[level]) return
  AppLogger.log(`%c${level}`, logStyle[level], ...values)
}

export function createConsoleLogger(prefix = '', threshold: number = LOG_LEVELS.INFO): CommsLogger {
  const at =
    (level: LogLevel) =>
    (message: string, ...values: unknown[]) =>
      log(level, threshold, `${prefix}:`, message, ...values)
  return { log: at('INFO'), debug: at('DEBUG'), warn: at('WARNING'), error: at('DANGER') }
}
