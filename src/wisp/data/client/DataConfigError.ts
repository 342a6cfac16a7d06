export class DataConfigError extends Error {
  override readonly name = 'DataConfigError'

  constructor(message: string) {
    super(`[@wisp/data] ${message}`)
  }
}
