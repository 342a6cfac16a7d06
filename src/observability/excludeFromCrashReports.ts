const excluded = new WeakSet<object>()

/** For an error that has been reported already, in more useful terms than a crash report has. */
export function excludeFromCrashReports(error: unknown): void {
  if (typeof error === 'object' && error !== null) excluded.add(error)
}

export function isExcludedFromCrashReports(error: unknown): boolean {
  return typeof error === 'object' && error !== null && excluded.has(error)
}
