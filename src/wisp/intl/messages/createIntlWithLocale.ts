/*
 * Formats messages from a locale's catalogue and falls back step by step: the translation, the
 * default message, that message unformatted, and finally the id. Problems on the way go to
 * `handleIntlError`, so a broken translation still shows some text. A missing id is the exception
 * and is thrown to the caller. Parsed messages and missing-translation errors live in module-level
 * maps, shared by all formatters.
 */
import { parse, type MessageFormatElement } from '@formatjs/icu-messageformat-parser'
import { Children, type ReactNode } from 'react'

import { DEFAULT_LOCALE } from '../config/constants'
import { DEFAULT_LOCALE_DATA } from '../config/defaultConfig'
import { getLocaleData } from '../config/getLocaleData'
import { FormatterError } from '../errors/FormatterError'
import { handleIntlError } from '../errors/handleIntlError'
import { IntlMissingTranslationError } from '../errors/intlErrors'
import { MESSAGE_ID_REQUIRED } from '../errors/toWispIntlError'
import type {
  IntlAnalytics,
  IntlConfig,
  IntlReports,
  LocaleData,
  MessageDescriptor,
  RichValues,
} from '../types'
import { formatParsedMessage } from './formatParsedMessage'
import { messageLanguage } from './messageLanguage'

const missingTranslations = new Map<string, IntlMissingTranslationError>()
/**
 * Keyed by text alone, since parsing does not depend on the locale.
 */
const parsedMessages = new Map<string, MessageFormatElement[]>()

/** Formats messages from one locale's catalogue. Cheap to create: the costly work is cached per message and locale. */
class MessageFormatter {
  readonly locale: string
  readonly messages: Readonly<Record<string, string>>

  constructor(
    private readonly localeData: LocaleData,
    private readonly onError: (error: unknown) => void,
  ) {
    this.locale = localeData.locale
    this.messages = localeData.messages
  }

  formatMessage(descriptor: MessageDescriptor | undefined, values: RichValues = {}): ReactNode {
    if (!descriptor?.id) throw new Error(MESSAGE_ID_REQUIRED)
    const { id, defaultMessage } = descriptor
    // Only own keys count, otherwise an id such as "constructor" would find an inherited function.
    const translated = Object.hasOwn(this.messages, id) ? this.messages[id] : undefined
    if (translated !== undefined) {
      const text = this.tryFormat(translated, this.localeData, descriptor, values)
      if (text !== undefined) return text
    } else if (this.locale !== DEFAULT_LOCALE || !defaultMessage) {
      // In the default locale a message with a default text needs no catalogue entry, so nothing
      // is reported there.
      this.onError(missingTranslation(descriptor, this.locale))
    }
    if (!defaultMessage) return id
    // The default text is formatted with the default locale's data, so that its plurals and
    // numbers match its language.
    return this.tryFormat(defaultMessage, DEFAULT_LOCALE_DATA, descriptor, values) ?? defaultMessage
  }

  private tryFormat(text: string, localeData: LocaleData, { id }: MessageDescriptor, values: RichValues) {
    try {
      const language = messageLanguage(localeData, this.onError)
      const pieces = formatParsedMessage(parseMessage(text), values, language)
      // Plain text becomes a single string. With React elements among the pieces,
      // `Children.toArray` gives them the keys that React expects in a list.
      return pieces.every((piece) => typeof piece === 'string') ? pieces.join('') : Children.toArray(pieces)
    } catch (error) {
      // Errors from elsewhere, such as the parser's, have no code of this kind and count as format
      // errors.
      const code = error instanceof FormatterError ? error.code : 'FORMAT_ERROR'
      const reason = error instanceof Error ? error.message : String(error)
      this.onError(new FormatterError(code, `"${id}" cannot be formatted (${localeData.locale}): ${reason}`))
      return undefined
    }
  }
}

export function createIntlWithLocale(
  locale: string,
  config: IntlConfig,
  reports: IntlReports,
  analytics: IntlAnalytics,
): MessageFormatter {
  const localeData = getLocaleData(locale, config, reports)
  // The locale comes from the loaded data, so reports name the catalogue that was actually used.
  return new MessageFormatter(localeData, (error) =>
    handleIntlError(reports, analytics, localeData.locale, error),
  )
}

/** Cached per message: creating an Error costs more than formatting, and a screen may lack all its translations. */
function missingTranslation(descriptor: MessageDescriptor, locale: string) {
  // Serves as cache key and, in `handleIntlError`, as the mark of a duplicate, so the same id is
  // reported separately for each locale.
  const message = `Missing message: "${descriptor.id}" for the locale "${locale}"`
  let error = missingTranslations.get(message)
  if (!error) {
    error = new IntlMissingTranslationError(message, descriptor)
    missingTranslations.set(message, error)
  }
  return error
}

function parseMessage(text: string) {
  let parsed = parsedMessages.get(text)
  if (!parsed) {
    parsed = parse(text)
    parsedMessages.set(text, parsed)
  }
  return parsed
}
