/**
 * Its message names the hook that was called without a provider around it.
 */
export class UninitializedObservabilityProviderError extends Error {
  override readonly name = 'UninitializedObservabilityProviderError'

  constructor(hookName: string) {
    super(`${hookName} was used outside an ObservabilityProvider: what it is given goes nowhere.`)
  }
}
