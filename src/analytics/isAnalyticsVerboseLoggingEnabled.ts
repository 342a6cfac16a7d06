/** Whether each event and its answer is logged. For a look while developing: return true here. */
export function isAnalyticsVerboseLoggingEnabled(): boolean {
  return false
}
