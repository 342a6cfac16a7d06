import type { Locale } from 'date-fns'
import { formatDistanceStrict } from 'date-fns/formatDistanceStrict'
import { de } from 'date-fns/locale/de'
import { enGB } from 'date-fns/locale/en-GB'
import { enUS } from 'date-fns/locale/en-US'
import { es } from 'date-fns/locale/es'
import { fr } from 'date-fns/locale/fr'
import { frCA } from 'date-fns/locale/fr-CA'
import { id } from 'date-fns/locale/id'
import { it } from 'date-fns/locale/it'
import { ja } from 'date-fns/locale/ja'
import { nl } from 'date-fns/locale/nl'
import { ptBR } from 'date-fns/locale/pt-BR'
import { sv } from 'date-fns/locale/sv'
import { th } from 'date-fns/locale/th'
import { zhCN } from 'date-fns/locale/zh-CN'
import { daysFrom, type IntlObject, type ZonedDate } from '@wisp/intl'
import { recentActivityMessages as messages } from './recentActivityMessages'

/** The date-fns locale for relative times. Imports are evaluated on first use, so only the current language loads. */
export function getDateLocale(locale: string): Locale {
  switch (locale) {
    case 'de-DE':
      return de
    case 'en-GB':
      return enGB
    case 'es-419':
    case 'es-ES':
      return es
    case 'fr-CA':
      return frCA
    case 'fr-FR':
      return fr
    case 'id-ID':
      return id
    case 'it-IT':
      return it
    case 'ja-JP':
      return ja
    case 'nl-NL':
      return nl
    case 'pt-BR':
      return ptBR
    case 'sv-SE':
      return sv
    case 'th-TH':
      return th
    case 'zh-Hans':
      return zhCN
    default:
      return enUS
  }
}

/** "5 minutes ago", "in 3 days": whole units, from `now` to `time`, both in milliseconds. */
export const formatDistance = (time: number, now: number, locale: string): string =>
  formatDistanceStrict(time, now, { addSuffix: true, locale: getDateLocale(locale) })

/** Compares calendar days in the dates' own time zone. */
export const isSameDay = (one: Date, other: Date): boolean =>
  one.getDate() === other.getDate() &&
  one.getMonth() === other.getMonth() &&
  one.getFullYear() === other.getFullYear()

/** The title of a day's section. Both dates must be in the time zone used for grouping. */
export function formatSectionTitle(date: ZonedDate, now: ZonedDate, intl: IntlObject): string {
  if (isSameDay(date, now)) return intl.formatMessage(messages.today)
  if (isSameDay(date, daysFrom(now, -1))) return intl.formatMessage(messages.yesterday)
  const isThisYear = date.getFullYear() === now.getFullYear()
  return intl.formatDateTime(date, {
    style: isThisYear ? 'long-month-day-weekday' : 'long-year-month-day-weekday',
  })
}
