/** Exercises the error boundaries and the crash reports. */
export function RenderCrashDebugScreen(): never {
  throw new Error('[Ignore] Test render crash')
}
