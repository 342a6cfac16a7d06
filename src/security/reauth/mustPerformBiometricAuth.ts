const validFor = 60_000

/** A check made a moment ago still counts. */
export function mustPerformBiometricAuth(lastBiometricAuthTime?: number): boolean {
  return !lastBiometricAuthTime || Date.now() - lastBiometricAuthTime > validFor
}
