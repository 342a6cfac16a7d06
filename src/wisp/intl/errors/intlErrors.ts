/*
 * Defines the error classes by which failures are told apart in reports and in `instanceof`
 * checks. Some compose their own prefixed message, while others take a finished one from
 * `toWispIntlError` or their creator. Each extends `Error` directly, so a check for one class does
 * not match another.
 */
import type { MessageDescriptor } from '../types'

const PREFIX = '[@wisp/intl] '

export class IntlConfigError extends Error {
  override readonly name = 'IntlConfigError'

  constructor(text: string) {
    super(PREFIX + text)
  }
}

export class IntlMissingLocaleData extends Error {
  override readonly name = 'IntlMissingLocaleData'

  constructor(readonly locale: string) {
    super(`${PREFIX}No data was loaded for the locale "${locale}".`)
  }
}

export class IntlUnsupportedTimeZoneError extends Error {
  override readonly name = 'IntlUnsupportedTimeZoneError'

  constructor(readonly timeZone: string) {
    super(`${PREFIX}The time zone "${timeZone}" is not known.`)
  }
}

/**
 * `handleIntlError` reads the descriptor to count the miss and to name the message in analytics.
 */
export class IntlMissingTranslationError extends Error {
  override readonly name = 'IntlMissingTranslationError'

  constructor(
    message: string,
    readonly descriptor?: MessageDescriptor,
  ) {
    super(message)
  }
}

/**
 * The text is fixed, so `handleIntlError` reports it once per launch, however many callers omit
 * the descriptor.
 */
export class IntlMissingMessageError extends Error {
  override readonly name = 'IntlMissingMessageError'

  constructor() {
    super(`${PREFIX}A text was asked for without its message descriptor.`)
  }
}

/**
 * The only class that `handleIntlError` sends as a warning; missing or invalid values go out as
 * errors.
 */
export class IntlMessageFormatError extends Error {
  override readonly name = 'IntlMessageFormatError'
}

export class IntlMissingDataError extends Error {
  override readonly name = 'IntlMissingDataError'
}

export class IntlInvalidConfigError extends Error {
  override readonly name = 'IntlInvalidConfigError'
}

export class IntlMessageFormatMissingValueError extends Error {
  override readonly name = 'IntlMessageFormatMissingValueError'
}

export class IntlMessageFormatInvalidValueError extends Error {
  override readonly name = 'IntlMessageFormatInvalidValueError'
}

export class IntlMessageFormatMissingIntlAPIError extends Error {
  override readonly name = 'IntlMessageFormatMissingIntlAPIError'
}

export class IntlUnknownValueError extends Error {
  override readonly name = 'IntlUnknownValueError'

  constructor(formatter: string) {
    super(`${PREFIX}${formatter} was given no finite number or valid date.`)
  }
}
