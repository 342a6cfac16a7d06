/** What went wrong inside a formatter; see `toWispIntlError`. */
export class FormatterError extends Error {
  override readonly name = 'FormatterError'

  constructor(
    readonly code: 'FORMAT_ERROR' | 'MISSING_VALUE' | 'INVALID_VALUE',
    message: string,
  ) {
    super(message)
  }
}
