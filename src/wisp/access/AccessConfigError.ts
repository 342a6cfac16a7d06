export class AccessConfigError extends Error {
  override readonly name = 'AccessConfigError'

  constructor(message: string) {
    super(`[@wisp/access] ${message}`)
  }
}
