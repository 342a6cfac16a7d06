/*
 * Translates errors that carry a `code` into the library's classes. The result is a new error with
 * the same message; only a missing translation also takes its descriptor along.
 */
import type { MessageDescriptor } from '../types'
import {
  IntlInvalidConfigError,
  IntlMessageFormatError,
  IntlMessageFormatInvalidValueError,
  IntlMessageFormatMissingIntlAPIError,
  IntlMessageFormatMissingValueError,
  IntlMissingDataError,
  IntlMissingMessageError,
  IntlMissingTranslationError,
} from './intlErrors'

/**
 * Shared with `MessageFormatter`, which throws it. The match is by exact text, because that error
 * has no code.
 */
export const MESSAGE_ID_REQUIRED = 'An id must be given to format a message.'

type CodedError = Error & { code?: unknown; descriptor?: MessageDescriptor }

const byCode = new Map<unknown, (error: CodedError) => Error>([
  ['MISSING_TRANSLATION', (error) => new IntlMissingTranslationError(error.message, error.descriptor)],
  ['FORMAT_ERROR', (error) => new IntlMessageFormatError(error.message)],
  ['MISSING_DATA', (error) => new IntlMissingDataError(error.message)],
  ['INVALID_CONFIG', (error) => new IntlInvalidConfigError(error.message)],
  ['MISSING_VALUE', (error) => new IntlMessageFormatMissingValueError(error.message)],
  ['INVALID_VALUE', (error) => new IntlMessageFormatInvalidValueError(error.message)],
  ['MISSING_INTL_API', (error) => new IntlMessageFormatMissingIntlAPIError(error.message)],
])

/** Maps a formatter's error code to this library's error class, by which reports are grouped. */
export function toWispIntlError(error: CodedError): Error {
  if (error.message === MESSAGE_ID_REQUIRED) return new IntlMissingMessageError()
  // Errors without a listed code pass through unchanged, including those that already belong to a
  // library class.
  return byCode.get(error.code)?.(error) ?? error
}
