/*
 * Turns tabs, queries, counts and object types into the vocabulary of analytics events. Lookups
 * that find nothing end in a fallback such as `unknown` or `other`.
 */
import { lookUp } from '@/utils/lookUp'
import { searchObjects, type SearchTabKey, searchTabKeys } from '../searchObjects'

// Events carry these fixed values and buckets, never what someone typed or chose.

const tabValues = new Set<string>([
  ...searchTabKeys,
  'guests',
  'payment_intents',
  'setup_intents',
  'transfers',
])

export const tabKeyToAnalyticsFilter = (tabKey: SearchTabKey): string => tabKey

export const searchTabToAnalyticsFilter = (tab: string): string => (tabValues.has(tab) ? tab : 'unknown')

/**
 * Outer spaces do not count: ` ab ` has length 2, and a query of spaces is `empty`.
 */
export function searchQueryLengthBucket(query: string | undefined): string {
  const length = query?.trim().length ?? 0
  if (length === 0) return 'empty'
  if (length <= 2) return 'one_to_two'
  if (length <= 5) return 'three_to_five'
  return length <= 10 ? 'six_to_ten' : 'eleven_plus'
}

export function searchResultCountBucket(count = 0): string {
  // Negated so that NaN, which fails every comparison, lands in `zero` along with negative counts.
  if (!(count > 0)) return 'zero'
  if (count === 1) return 'one'
  if (count <= 5) return 'two_to_five'
  if (count <= 10) return 'six_to_ten'
  return count <= 24 ? 'eleven_to_twenty_four' : 'twenty_five_plus'
}

export const searchResultTypeForObject = (objectType: string): string =>
  lookUp(searchObjects, objectType)?.resultType ?? 'unknown'

export function objectToAnalyticsFilter(objectType: string): string {
  // An entry's `eventTab` wins over its `tab`; an unlisted type has neither and becomes `other`.
  const { tab, eventTab = tab } = lookUp(searchObjects, objectType) ?? {}
  return eventTab ?? 'other'
}

export type TabChangeSource = 'header_tap' | 'swipe' | 'section_heading' | 'more_section' | 'unknown'

const legacyComponents = { header_tap: 'filter_bar', swipe: 'swipe_gesture', unknown: 'filter_bar' }

/**
 * `swipe` becomes `swipe_gesture`, while a source without an entry, such as `more_section`, keeps
 * its name.
 */
export const sourceToLegacyUiComponent = (source: TabChangeSource): string =>
  lookUp(legacyComponents, source) ?? source

/**
 * Keeps the first occurrence of each value, in order; objects are compared by identity.
 */
export const unique = <Value>(values: readonly Value[]): Value[] => [...new Set(values)]
