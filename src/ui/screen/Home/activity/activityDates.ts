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
import { lookUp } from '@/utils/lookUp'
import { daysFrom, type IntlObject, type ZonedDate } from '@wisp/intl'
import type { SupportedLocale } from '@wisp/intl/config/constants'
import { recentActivityMessages as messages } from './recentActivityMessages'

/** For relative times. Imports are evaluated on first use, so only the current language loads. */
const dateLocales: Record<SupportedLocale, () => Locale> = {
  'en-US': () => enUS,
  'de-DE': () => de,
  'en-GB': () => enGB,
  'es-419': () => es,
  'es-ES': () => es,
  'fr-CA': () => frCA,
  'fr-FR': () => fr,
  'id-ID': () => id,
  'it-IT': () => it,
  'ja-JP': () => ja,
  'nl-NL': () => nl,
  'pt-BR': () => ptBR,
  'sv-SE': () => sv,
  'th-TH': () => th,
  'zh-Hans': () => zhCN,
}

/** "5 minutes ago", "in 3 days": whole units, from `now` to `time`, both in milliseconds. */
export const formatDistance = (time: number, now: number, locale: string): string =>
  formatDistanceStrict(time, now, { addSuffix: true, locale: lookUp(dateLocales, locale)?.() ?? enUS })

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
