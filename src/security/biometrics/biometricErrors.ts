/** Another login began, the screen unmounted, the app left the foreground, or the prompt is no longer needed. */
export class BiometricOperationCancelledError extends Error {
  override readonly name = 'BiometricOperationCancelledError'
}

/** Another prompt or a pending app unlock takes priority. */
export class BiometricInteractionBusyError extends Error {
  override readonly name = 'BiometricInteractionBusyError'
}

/** The overlay that covers the app during a prompt did not appear in time. */
export class BiometricPreparationError extends Error {
  override readonly name = 'BiometricPreparationError'
}

/** Callers end the attempt silently on these errors. */
export const isExpectedError = (error: unknown) =>
  error instanceof BiometricOperationCancelledError ||
  error instanceof BiometricInteractionBusyError ||
  error instanceof BiometricPreparationError
