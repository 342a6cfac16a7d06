import { formatDistanceStrict } from 'date-fns/formatDistanceStrict'
import { getDateLocale } from './getDateLocale'

/** "5 minutes ago", "in 3 days": whole units, from `now` to `time`, both in milliseconds. */
export const formatDistance = (time: number, now: number, locale: string): string =>
  formatDistanceStrict(time, now, { addSuffix: true, locale: getDateLocale(locale) })
