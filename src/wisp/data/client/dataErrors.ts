export class DataConfigError extends Error {
  override readonly name = 'DataConfigError'

  constructor(message: string) {
    super(`[@wisp/data] ${message}`)
  }
}

/** What a read fails with when the caches were emptied before its answer came. */
export class DataResetError extends Error {
  override readonly name = 'DataResetError'

  constructor() {
    super('Store reset while query was in flight')
  }
}
