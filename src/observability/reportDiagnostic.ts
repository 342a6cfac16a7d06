import { AppLogger } from './AppLogger'
import { getEnvironment } from './getEnvironment'

const reported = new Set<string>()

/** Tells a developer of a mistake in the code, once a run. Release builds and tests stay silent. */
export function reportDiagnostic(error: Error): void {
  if (getEnvironment() !== 'development' || reported.has(error.message)) return
  reported.add(error.message)
  AppLogger.error(error.message, error)
}
