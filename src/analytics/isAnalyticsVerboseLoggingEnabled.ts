/** Whether each event and its response is logged. Return true here to debug locally. */
export function isAnalyticsVerboseLoggingEnabled(): boolean {
  return false
}
