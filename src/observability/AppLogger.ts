/* oxlint-disable no-console -- the app's one way to the console */

type Level = 'log' | 'info' | 'warn' | 'error' | 'debug'

/**
 * Logs one line. Start the message with its area's tag, such as "[Storage]", and pass details as fields or an error.
 * Never pass a secret, a full URL or user input.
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
