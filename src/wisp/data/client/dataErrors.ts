export class DataConfigError extends Error {
  override readonly name = 'DataConfigError'

  constructor(message: string) {
    super(`[@wisp/data] ${message}`)
  }
}

/** A query fails with this if the caches are reset before its response arrives. */
export class DataResetError extends Error {
  override readonly name = 'DataResetError'

  constructor() {
    super('Store reset while query was in flight')
  }
}
