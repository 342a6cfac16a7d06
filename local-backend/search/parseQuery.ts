import { type Interval, intervalOfDay } from '../calendar'

export type SearchQuery = {
  /** From `is:` terms: a hit matches all of them, so a typed one cannot widen a category. */
  kinds: string[]
  /** From `-is:` terms. */
  excludedKinds: string[]
  /** A hit has one of these, if any is named. */
  statuses: string[]
  currency?: string
  created: Interval[]
  dueDate: Interval[]
  isNewestFirst: boolean
  /** Everything that is not a term. Quotation marks only separate words. */
  words: string[]
}

/** Lower case and without accents, so that "rene" finds "Renée". */
export const foldText = (text: string) => text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase()

/** "$1,250.00" is searched as "1250.00". Any other word is returned unchanged. */
const toPlainAmount = (word: string) =>
  word
    .replace(/^\p{Sc}(?=\d)/u, '')
    .replace(/^\d{1,3}(,\d{3})+(\.\d*)?$/, (amount) => amount.replaceAll(',', ''))

export function parseQuery(text: string, timeZone: string): SearchQuery {
  const query: SearchQuery = {
    kinds: [],
    excludedKinds: [],
    statuses: [],
    created: [],
    dueDate: [],
    isNewestFirst: false,
    words: [],
  }
  for (const term of foldText(text)
    .split(/[\s"“”„]+/)
    .filter(Boolean)) {
    const [, field, value = ''] = /^(-?[a-z_]+):(.+)$/.exec(term) ?? []
    const range = parseRange(value, timeZone)
    if (term === 'is:paid') query.statuses.push('paid')
    else if (term === 'sort:-created') query.isNewestFirst = true
    else if (field === 'is') query.kinds.push(value)
    else if (field === '-is') query.excludedKinds.push(value)
    else if (field === 'status') query.statuses.push(value)
    else if (field === 'currency') query.currency = value
    else if (field === 'created' && range) query.created.push(range)
    else if (field === 'due_date' && range) query.dueDate.push(range)
    else query.words.push(toPlainAmount(term))
  }
  return query
}

/**
 * A day, a second, two of them joined by "..", or one after a comparison. ">" and "<" include the day that they name:
 * the app writes "in the last 3 hours" as ">" and today's date.
 */
function parseRange(text: string, timeZone: string): Interval | undefined {
  const [, comparison, from = '', to = from] = /^(?:([<>])=?)?([\d-]+)(?:\.\.([\d-]+))?$/.exec(text) ?? []
  const [first, last] = [from, to].map((moment) => parseMoment(moment, timeZone))
  if (!first || !last) return undefined
  return {
    start: comparison === '<' ? -Infinity : first.start,
    end: comparison === '>' ? Infinity : last.end,
  }
}

function parseMoment(text: string, timeZone: string): Interval | undefined {
  if (/^\d+$/.test(text)) return { start: Number(text), end: Number(text) + 1 }
  const isDay = /^\d{4}-\d\d-\d\d$/.test(text) && !Number.isNaN(Date.parse(text))
  return isDay ? intervalOfDay(text, timeZone) : undefined
}
