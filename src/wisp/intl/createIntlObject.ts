/*
 * Binds one config and its reporting and analytics services to the formatting functions, so that
 * callers pass just values and options. The object does no formatting itself: each method forwards
 * to a function that receives the config first. `locale`, `autoDetect` and `setLocale` are read
 * when the object is created, so a different config needs a new object.
 */
import type { ReactNode } from 'react'

import { formatDateTime } from './dates/formatDateTime'
import { formatRelativeTime } from './dates/formatRelativeTime'
import { formatMessage } from './messages/formatMessage'
import { isTranslated } from './messages/isTranslated'
import { formatDisplayName } from './names/formatDisplayName'
import { formatList } from './names/formatList'
import { getTimezoneLabels } from './names/getTimezoneLabels'
import { formatBasisPoints } from './numbers/formatBasisPoints'
import { formatCurrency, formatCurrencyToParts } from './numbers/formatCurrency'
import { formatNumber } from './numbers/formatNumber'
import { formatPercent } from './numbers/formatPercent'
import type {
  CurrencyOptions,
  DateTimeOptions,
  DisplayNameOptions,
  IntlAnalytics,
  IntlConfig,
  IntlReports,
  ListOptions,
  MessageDescriptor,
  NumberOptions,
  NumberParts,
  PlainValues,
  RichValues,
} from './types'

type Maybe<Value> = Value | null | undefined

/** Missing or invalid amounts, numbers and dates format as "—" and are reported, so pass them without a fallback. */
export type IntlObject = {
  formatBasisPoints: (value: Maybe<number>, options?: NumberOptions) => string
  /** The amount is in minor units. */
  formatCurrency: (amount: Maybe<number>, options: CurrencyOptions) => string
  formatCurrencyToParts: (amount: Maybe<number>, options: CurrencyOptions) => NumberParts
  formatDateTime: (date: Maybe<Date | number>, options?: DateTimeOptions) => string
  /**
   * Returns an empty string if the code has no name, and undefined if the lookup fails. Show the code in both cases.
   */
  formatDisplayName: (code: string | null | undefined, options: DisplayNameOptions) => string | undefined
  /**
   * Plain strings and numbers give a string, and other React nodes give a node. The implementation
   * is one function cast to these overloads, so the compiler does not check that the result
   * matches the chosen one.
   */
  formatList: {
    (items: readonly (string | number)[], options?: ListOptions): string
    (items: readonly ReactNode[], options?: ListOptions): ReactNode
  }
  /**
   * Without rich values the result is typed as a string and can be used in attributes or titles.
   * As with `formatList`, a cast stands behind the overloads, so `formatMessage` has to keep this
   * promise at run time.
   */
  formatMessage: {
    (descriptor: MessageDescriptor | undefined, values?: PlainValues): string
    (descriptor: MessageDescriptor | undefined, values: RichValues): ReactNode
  }
  formatNumber: (value: Maybe<number>, options?: NumberOptions) => string
  /** 0.125 is twelve and a half per cent. */
  formatPercent: (ratio: Maybe<number>, options?: NumberOptions) => string
  formatRelativeTime: (date: Maybe<Date | number>) => string
  getTimezoneLabels: (zones: readonly string[]) => Record<string, string>
  isTranslated: (descriptor: MessageDescriptor) => boolean
  /**
   * Undefined if the config leaves it out.
   */
  autoDetect: boolean | undefined
  locale: string
  /**
   * Rejects if the config has no `setLocale`, so callers need to handle a failed promise.
   */
  setLocale: (locale: string) => Promise<void>
}

/**
 * The formatting methods are arrow functions that do not use `this`, so they can be destructured
 * or passed on as callbacks. `setLocale` is the config's own function, and a call through this
 * object does not have the config as its `this`.
 */
export function createIntlObject(
  config: IntlConfig,
  reports: IntlReports,
  analytics: IntlAnalytics,
): IntlObject {
  return {
    formatBasisPoints: (value, options) => formatBasisPoints(config, reports, analytics, value, options),
    formatCurrency: (amount, options) => formatCurrency(config, reports, amount, options),
    formatCurrencyToParts: (amount, options) => formatCurrencyToParts(config, reports, amount, options),
    formatDateTime: (date, options) => formatDateTime(config, reports, analytics, date, options),
    formatDisplayName: (code, options) => formatDisplayName(config, reports, code, options),
    formatList: ((items: readonly ReactNode[], options?: ListOptions) =>
      formatList(config, reports, items, options)) as IntlObject['formatList'],
    formatMessage: ((descriptor: MessageDescriptor | undefined, values: RichValues) =>
      formatMessage(config, reports, analytics, descriptor, values)) as IntlObject['formatMessage'],
    formatNumber: (value, options) => formatNumber(config, reports, analytics, value, options),
    formatPercent: (ratio, options) => formatPercent(config, reports, analytics, ratio, options),
    formatRelativeTime: (date) => formatRelativeTime(config, reports, analytics, date),
    getTimezoneLabels: (zones) => getTimezoneLabels(config, reports, zones),
    isTranslated: (descriptor) => isTranslated(config, reports, analytics, descriptor),
    autoDetect: config.autoDetect,
    locale: config.locale,
    setLocale: config.setLocale ?? rejectSetLocale,
  }
}

/**
 * Returns a rejected promise and does not throw, so the error reaches callers the same way as a
 * failure inside an asynchronous `setLocale`. Creating the object without one is therefore fine
 * until a caller tries to switch the locale.
 */
function rejectSetLocale(): Promise<void> {
  return Promise.reject(
    new Error(
      '[@wisp/intl] setLocale was not configured. Provide a setLocale function in IntlProvider config.',
    ),
  )
}
