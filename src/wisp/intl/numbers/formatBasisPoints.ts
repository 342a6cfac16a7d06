/*
 * Writes a number of basis points as the localized number followed by the locale's word for the
 * unit, taken from a table keyed by full locale tag.
 */
import { DEFAULT_LOCALE } from '../config/constants'
import type { IntlAnalytics, IntlConfig, IntlReports, NumberOptions } from '../types'
import { isFiniteNumber, reportUnknownValue } from '../unknownValues'
import { formatNumber } from './formatNumber'

const ALIKE =
  'bn-IN ca-ES cs-CZ cy-GB da-DK de-DE el-GR en-AU en-CA en-GB en-IE en-IN en-NL en-NZ en-SG en-US en-US-x-MESSAGE-ID en-US-x-STAR en-US-x-WIDE es-419 es-ES et-EE eu-ES fi-FI fil-PH fr-FR gl-ES gu-IN he-IL hi-IN hr-HR hu-HU id-ID it-IT ja-JP kn-IN ko-KR lt-LT lv-LV ml-IN mr-IN ms-MY mt-MT nb-NO nl-BE nl-NL nn-NO or-IN pa-IN pa-Guru-IN pl-PL pt-BR pt-PT ro-RO sk-SK sl-SI sr-Latn-RS sv-SE ta-IN te-IN th-TH tr-TR vi-VN zh-Hans zh-Hans-CN zh-Hant-HK zh-Hant-TW'

/**
 * The entries after the spread would win over the same locale in ALIKE.
 */
export const basisPointWords: Readonly<Record<string, string>> = {
  ...Object.fromEntries(ALIKE.split(' ').map((locale) => [locale, 'bps'])),
  'ar-SA': 'نقطة أساس (bps)',
  'bg-BG': 'б.т. (bps)',
  'fr-CA': 'pbs',
  'ru-RU': 'б.п. (bps)',
}

export function formatBasisPoints(
  config: IntlConfig,
  reports: IntlReports,
  analytics: IntlAnalytics,
  value: number | null | undefined,
  options?: NumberOptions,
): string {
  // Values that fail this check return before the word is added, so they carry no unit.
  if (!isFiniteNumber(value)) return reportUnknownValue(reports, 'formatBasisPoints')
  // The whole tag counts, not just the language: fr-CA gives "pbs", fr-FR "bps". Unlisted locales
  // use the default locale's word.
  const word = basisPointWords[config.locale] ?? basisPointWords[DEFAULT_LOCALE]
  return formatNumber(config, reports, analytics, value, options) + word
}
