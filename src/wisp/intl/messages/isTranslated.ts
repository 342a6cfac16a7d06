/*
 * Tells whether a message counts as translated: English locales need no entry, other locales need
 * one under the descriptor's id.
 */
import type { IntlAnalytics, IntlConfig, IntlReports, MessageDescriptor } from '../types'
import { createIntlWithLocale } from './createIntlWithLocale'

export function isTranslated(
  config: IntlConfig,
  reports: IntlReports,
  analytics: IntlAnalytics,
  descriptor: MessageDescriptor,
): boolean {
  const { messages } = createIntlWithLocale(config.locale, config, reports, analytics)
  return config.locale.split('-')[0] === 'en' || Object.hasOwn(messages, descriptor.id)
}
