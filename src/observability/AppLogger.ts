/* oxlint-disable no-console -- the app's one way to the console */

type Level = 'log' | 'info' | 'warn' | 'error' | 'debug'

/**
 * Writes one line. The message begins with the bracketed tag of its area, such as "[Storage]"; what belongs to it
 * follows as fields or as an error. Never pass a secret, a whole address or what someone typed.
 */
type Write = (message: string, ...details: unknown[]) => void

// The console is looked up at each call, so that developer tools and tests may replace its methods.
const at =
  (level: Level): Write =>
  (message, ...details) =>
    console[level](message, ...details)

export const AppLogger: Record<Level, Write> = {
  log: at('log'),
  info: at('info'),
  warn: at('warn'),
  error: at('error'),
  debug: at('debug'),
}
