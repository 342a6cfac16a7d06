/** Called off: another login began, the screen has gone, the app left the foreground, or no prompt is due any more. */
export class BiometricOperationCancelledError extends Error {
  override readonly name = 'BiometricOperationCancelledError'
}

/** Another prompt, or the app's own lock, comes first. */
export class BiometricInteractionBusyError extends Error {
  override readonly name = 'BiometricInteractionBusyError'
}

/** The layer that covers the app during a prompt did not appear in time. */
export class BiometricPreparationError extends Error {
  override readonly name = 'BiometricPreparationError'
}

/** Every caller treats these as a quiet end of the attempt. */
export const isExpectedError = (error: unknown) =>
  error instanceof BiometricOperationCancelledError ||
  error instanceof BiometricInteractionBusyError ||
  error instanceof BiometricPreparationError
