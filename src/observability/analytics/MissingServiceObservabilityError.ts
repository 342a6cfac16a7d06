/**
 * Carries a fixed name and message, so the constructor takes no arguments.
 */
export class MissingServiceObservabilityError extends Error {
  override readonly name = 'MissingServiceObservabilityError'

  constructor() {
    super('An observability configuration without a service sends no analytics.')
  }
}
