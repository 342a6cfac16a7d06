let runningCount = 0

/** Signing out closes the screens one by one. One that comes into view meanwhile must not refetch: the session has ended. */
export const isSigningOut = () => runningCount > 0

export async function whileSigningOut(cleanUp: () => Promise<void>): Promise<void> {
  runningCount++
  try {
    await cleanUp()
  } finally {
    runningCount--
  }
}
