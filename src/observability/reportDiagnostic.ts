import { AppLogger } from './AppLogger'
import { getEnvironment } from './getEnvironment'

const reported = new Set<string>()

/** Logs a programming error, once per message per launch. Silent in release builds and tests. */
export function reportDiagnostic(error: Error): void {
  if (getEnvironment() !== 'development' || reported.has(error.message)) return
  reported.add(error.message)
  AppLogger.error(error.message, error)
}
