import type { ReactNode } from 'react'

import type { AnalyticsFns, ReportsFns } from '@/observability/sinks'

export type MessageDescriptor = {
  readonly id: string
  /** The English text, in ICU message syntax. */
  readonly defaultMessage: string
  /** When false, the text stays English in every locale. */
  readonly translate?: boolean
}

export type PlainValue = string | number | bigint | boolean | Date | null | undefined
export type PlainValues = Readonly<Record<string, PlainValue>>
/** A tag of the message, such as `<link>…</link>`, gets a function from its content to an element. */
export type RichValue = PlainValue | ReactNode | ((chunks: ReactNode[]) => ReactNode)
export type RichValues = Readonly<Record<string, RichValue>>

/** One CLDR JSON document, as published. */
export type CldrDocument = Readonly<Record<string, unknown>>

export type CldrSlot =
  | 'cldrNumbers'
  | 'cldrCurrencies'
  | 'cldrListPatterns'
  | 'cldrCaGregorian'
  | 'cldrTimeZoneNames'
  | 'cldrTerritories'
  | 'cldrLanguages'
  | 'cldrDateFields'

export type LocaleBundle = {
  readonly locale: string
  readonly cldr: Readonly<Partial<Record<CldrSlot, CldrDocument>>>
  readonly dateTimeStyles: Readonly<Record<string, string>>
}

export type LocaleData = LocaleBundle & { readonly messages: Readonly<Record<string, string>> }

export type IntlConfig = {
  readonly locale: string
  readonly timeZone: string
  readonly localeData: LocaleData
  readonly setLocale?: (locale: string) => Promise<void>
  readonly autoDetect?: boolean
}

export type IntlReports = ReportsFns
export type IntlAnalytics = Pick<AnalyticsFns, 'track'>

export type NumberOptions = {
  locale?: string
  notation?: 'standard' | 'compact'
  /** Above this absolute value the number uses compact notation. */
  forceCompactAboveValue?: number
  minimumFractionDigits?: number
  maximumFractionDigits?: number
  minimumSignificantDigits?: number
  maximumSignificantDigits?: number
  useGrouping?: boolean
  signDisplay?: 'auto' | 'always' | 'never' | 'exceptZero' | 'negative'
  roundingMode?: RoundingMode
}

export type RoundingMode =
  'ceil' | 'floor' | 'expand' | 'trunc' | 'halfCeil' | 'halfFloor' | 'halfExpand' | 'halfTrunc' | 'halfEven'

export type CurrencyStyle =
  'symbol' | 'symbol-narrow' | 'code' | 'accounting' | 'accounting-symbol-narrow' | 'no-currency'

/** A formatted number, split into parts that concatenate to the full text. */
export type NumberParts = {
  prefix: string
  /** The integer part, with grouping separators. */
  whole: string
  /** With its decimal separator; empty without decimals. */
  fraction: string
  suffix: string
  /** True in compact notation (thousands, millions, …), where the fraction is not cents. */
  isShortened: boolean
}

export type CurrencyOptions = {
  /** Case-insensitive. */
  currency: string
  locale?: string
  style?: CurrencyStyle
  notation?: 'standard' | 'compact'
  /** In minor units, like the amount. */
  forceCompactAboveValue?: number
  /** The amount is in major units and keeps all its digits, as exchange rates do. */
  arbitraryPrecision?: boolean
  useGrouping?: boolean
  minimumFractionDigits?: number
  maximumFractionDigits?: number
  minimumSignificantDigits?: number
  maximumSignificantDigits?: number
}

export type DateTimeStyle =
  | 'short-time'
  | 'short-month-day-time'
  | 'short-year?-month-day-time'
  | 'short-year-month-day'
  | 'short-year-month-day-time'
  | 'medium-month-day'
  | 'medium-month-day-time'
  | 'medium-year-month'
  | 'medium-year-month-day'
  | 'medium-year?-month-day'
  | 'medium-year-month-day-time'
  | 'medium-year?-month-day-time'
  | 'medium-year-month-day-weekday'
  | 'long-year'
  | 'long-year-month-day'
  | 'long-month-day-weekday'
  | 'long-year-month-day-weekday'

export type DateTimeOptions = { style?: DateTimeStyle; timeZone?: string; locale?: string }

export type DisplayNameType = 'region' | 'language' | 'currency' | 'timezone'
export type DisplayNameOptions = { type: DisplayNameType; locale?: string }

export type ListOptions = {
  type?: 'conjunction' | 'disjunction' | 'unit'
  style?: 'long' | 'short' | 'narrow'
  locale?: string
}

export type RelativeTimeStyle = 'long' | 'short' | 'narrow'
