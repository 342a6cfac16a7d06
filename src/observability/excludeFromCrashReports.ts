const excluded = new WeakSet<object>()

/** Keeps an error out of crash reports because it was already reported with better context. */
export function excludeFromCrashReports(error: unknown): void {
  if (typeof error === 'object' && error !== null) excluded.add(error)
}

export function isExcludedFromCrashReports(error: unknown): boolean {
  return typeof error === 'object' && error !== null && excluded.has(error)
}
