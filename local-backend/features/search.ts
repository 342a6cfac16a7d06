/*
 * Searches the caller's objects by words, terms and dates, and returns one page with counts per
 * kind. The text is parsed once; `isWanted` then chooses the kinds and the function from
 * `createMatcher` tests their objects. Hits are ordered by date or by turns among the kinds, and
 * paging comes last, so the counts cover all matches. `record()` is called just for the hits on
 * the page.
 */
import type { OpenapiGetV1TillbookSearchInput as Input } from '@contracts/v1.generated'
import { type Feature, get } from '../api/endpoints'
import type { Interval } from '../calendar'
import { type Searchable, type SearchKind, searchKinds } from '../search/kinds'
import { foldText, parseQuery, type SearchQuery } from '../search/parseQuery'

export const search: Feature = {
  rest: [
    get('/v1/tillbook_search', (input, caller) => {
      const query = parseQuery(input.query ?? '', caller.ledger.timeZone)
      query.statuses.push(...statusesOf(input))
      const isMatch = createMatcher(query, input.prefix ?? false, caller.ledger.currency)
      const found = searchKinds
        .filter((kind) => isWanted(kind, query, input.type))
        .map(({ facet, list }) => ({ facet, hits: list(caller).filter(isMatch).sort(newestFirst) }))
      const lists = found.map(({ hits }) => hits)
      const isByDate = query.words.length === 0 || query.isNewestFirst || input.sort_field === 'created'
      // By turns, payments p0, p1, p2 and customer c0 come out as p0, c0, p1, p2. The sort
      // direction has no effect on this order.
      const hits = isByDate ? lists.flat().sort(newestFirst) : interleave(lists)
      if (isByDate && input.sort_direction === 'asc') hits.reverse()
      const counts = Object.fromEntries(found.map((kind) => [kind.facet, kind.hits.length]))
      const offset = input.offset ?? 0
      return {
        __typename: 'OpenapiGetV1TillbookSearch',
        count: hits.length,
        data: hits.slice(offset, offset + (input.count ?? 20)).map(({ record }) => record()),
        facets: input.facets ? { all: hits.length, ...counts } : null,
      }
    }),
  ],
}

function statusesOf({ filters }: Input): string[] {
  const statuses = (filters as { statuses?: unknown } | null | undefined)?.statuses
  return Array.isArray(statuses) ? statuses.map(String) : []
}

function isWanted(
  { facet, term = facet, isHidden }: SearchKind,
  query: SearchQuery,
  type: Input['type'],
): boolean {
  // A hidden kind stays out until the query names it with its term. Further down, all the named
  // kinds must equal that term, so `is:customers is:payments` leaves no kind at all.
  if (isHidden && !query.kinds.includes(term)) return false
  const types = type ? type.replace('unified_payment_intents_and_charges', 'payments').split(',') : []
  return (
    isAmong(facet, types) && query.kinds.every((kind) => kind === term) && !query.excludedKinds.includes(term)
  )
}

/** An empty list allows everything. */
const isAmong = (value: string | undefined, allowed: string[]) =>
  allowed.length === 0 || (value !== undefined && allowed.includes(value))

/**
 * The end of a range is exclusive. An object without the time fails any range but passes when
 * there are none.
 */
const isWithin = (time: number | null | undefined, ranges: Interval[]) =>
  ranges.every(({ start, end }) => typeof time === 'number' && time >= start && time < end)

/** Every word must begin a word of the object's texts, and without `isPrefix` also end one. */
function createMatcher(query: SearchQuery, isPrefix: boolean, defaultCurrency: string) {
  // `\b` knows only ASCII letters, so the word borders are spelled out with Unicode classes.
  // "lindq" matches "lindqvist" as a prefix; as a whole word it fails because "v" follows.
  const letter = String.raw`[\p{L}\p{N}]`
  const patterns = query.words.map((word) => {
    // Typed characters with a meaning in patterns are escaped, so "(.*" is looked for as it stands
    // and cannot make the pattern invalid.
    const literal = word.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&')
    return new RegExp(`(?<!${letter})${literal}${isPrefix ? '' : `(?!${letter})`}`, 'u')
  })
  // Otherwise "ch", on the way to "Chen", would find every payment by the prefix of its id.
  const wantsIds = query.words.some((word) => word.includes('_'))
  const hasWords = (texts: Searchable['texts']) => {
    const text = foldText(texts.filter((one) => wantsIds || !/^[a-z]+_\w+$/.test(one ?? '')).join(' '))
    return patterns.every((pattern) => pattern.test(text))
  }
  // An object without a currency counts as being in the ledger's own. The word patterns come last,
  // after the simpler comparisons, and are skipped when no words were typed.
  return ({ status, currency = defaultCurrency, created, dueDate, texts }: Searchable) =>
    isAmong(status, query.statuses) &&
    (!query.currency || currency === query.currency) &&
    isWithin(created, query.created) &&
    isWithin(dueDate, query.dueDate) &&
    (patterns.length === 0 || hasWords(texts))
}

const newestFirst = (one: Searchable, other: Searchable) => other.created - one.created

/** The kinds take turns; otherwise a regular's many payments would push the customer off the first page. */
const interleave = (lists: Searchable[][]) =>
  lists
    .flatMap((hits) => hits.map((hit, rank) => ({ hit, rank })))
    .sort((one, other) => one.rank - other.rank)
    .map(({ hit }) => hit)
