/*
 * Normalizes whatever was thrown into one of the library's errors, then sends it to analytics,
 * warnings or errors according to its class. The message text alone identifies an error, so it has
 * to contain whatever should be told apart, such as the id and locale.
 */
import { countTranslation } from '../messages/countTranslation'
import type { IntlAnalytics, IntlReports } from '../types'
import { IntlMessageFormatError, IntlMissingTranslationError } from './intlErrors'
import { toWispIntlError } from './toWispIntlError'

/** Screens format the same message on every render, so each error is reported only once per app launch. */
const reportedMessages = new Set<string>()

export function handleIntlError(
  reports: IntlReports,
  analytics: IntlAnalytics,
  locale: string,
  thrown: unknown,
): void {
  const error = toWispIntlError(toError(thrown))
  if (!error.message) return
  const isMissingTranslation = error instanceof IntlMissingTranslationError
  // Counted before the duplicate check, so repeated misses add to the metric although the event is
  // tracked once.
  if (isMissingTranslation) countTranslation('miss', error.descriptor)

  if (reportedMessages.has(error.message)) return
  reportedMessages.add(error.message)
  if (isMissingTranslation) {
    const messageKey = error.descriptor?.id || 'NO_MESSAGE_KEY'
    analytics.track('i18n_translation_format_message_miss', { messageKey, locale })
  } else if (error instanceof IntlMessageFormatError) {
    reports.warning(error)
  } else {
    reports.error(error)
  }
}

function toError(thrown: unknown): Error {
  return thrown instanceof Error ? thrown : new Error(String(thrown))
}
