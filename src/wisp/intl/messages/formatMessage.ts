/*
 * Turns a message descriptor and its values into text or nodes. It chooses the locale, counts the
 * request and leaves the formatting to the object from createIntlWithLocale. If that throws, the
 * error goes to handleIntlError and the caller gets the unformatted default text.
 */
import type { ReactNode } from 'react'

import { DEFAULT_LOCALE } from '../config/constants'
import { handleIntlError } from '../errors/handleIntlError'
import type {
  IntlAnalytics,
  IntlConfig,
  IntlReports,
  MessageDescriptor,
  PlainValues,
  RichValues,
} from '../types'
import { countTranslation } from './countTranslation'
import { createIntlWithLocale } from './createIntlWithLocale'

type Context = [config: IntlConfig, reports: IntlReports, analytics: IntlAnalytics]

/** Formats a message in the active locale. Returns an array of nodes if the values include React elements. */
export function formatMessage(
  ...args: [...Context, descriptor: MessageDescriptor | undefined, values?: PlainValues]
): string
export function formatMessage(
  ...args: [...Context, descriptor: MessageDescriptor | undefined, values: RichValues]
): ReactNode
export function formatMessage(
  config: IntlConfig,
  reports: IntlReports,
  analytics: IntlAnalytics,
  descriptor: MessageDescriptor | undefined,
  values?: RichValues,
): ReactNode {
  // Only an explicit `false` switches to DEFAULT_LOCALE; an absent flag or descriptor keeps the
  // configured locale.
  const locale = descriptor?.translate === false ? DEFAULT_LOCALE : config.locale
  // Stands before the `try`, so requests that fail are counted too.
  countTranslation('request', descriptor)
  try {
    return createIntlWithLocale(locale, config, reports, analytics).formatMessage(descriptor, values)
  } catch (error) {
    handleIntlError(reports, analytics, locale, error)
    // `||` instead of `??` lets an empty default text fall through to the id.
    return descriptor?.defaultMessage || descriptor?.id || ''
  }
}
