/*
 * Checks display names and joined lists in en-US. Both report functions throw, so a case that
 * reports an error cannot pass unnoticed on its fallback value.
 */
import { Text } from 'react-native'
import { render, screen } from '@testing-library/react-native'

import { testIntlConfig } from '../testIntlConfig'
import type { DisplayNameOptions, ListOptions } from '../types'
import { formatDisplayName } from './formatDisplayName'
import { formatList } from './formatList'

const fail = (error: unknown) => {
  throw error
}
const reports = { error: fail, warning: fail }
const english = testIntlConfig('en-US')

// "de-AT" is named by its territory, AT, whereas "UK" has no explicit territory and stays without
// a name. The curly apostrophe in "St. John’s" is not in the zone's id, so that name must come
// from CLDR data.
test.each<[code: string | undefined, type: DisplayNameOptions['type'], name: string]>([
  ['gb', 'region', 'United Kingdom'],
  ['419', 'region', 'Latin America'],
  ['de-AT', 'region', 'Austria'],
  ['QX', 'region', ''],
  ['UK', 'region', ''],
  ['', 'region', ''],
  [undefined, 'region', ''],
  ['en-GB', 'language', 'English'],
  ['zh-TW', 'language', 'Traditional Chinese'],
  ['usd', 'currency', 'US Dollar'],
  ['btc', 'currency', ''],
  ['America/St_Johns', 'timezone', 'St. John’s'],
  ['America/New_York', 'timezone', 'New York'],
])('the code %s as a %s is "%s"', (code, type, name) => {
  expect(formatDisplayName(english, reports, code, { type })).toBe(name)
})

// The item "{0}" checks that inserted text is not read as a slot of the pattern.
test.each<[items: (string | number)[], options: ListOptions, text: string]>([
  [[], {}, ''],
  [['A'], {}, 'A'],
  [['A', 2], {}, 'A and 2'],
  [['A', 'B', 'C', '{0}'], {}, 'A, B, C, and {0}'],
  [['A', 'B', 'C'], { type: 'disjunction' }, 'A, B, or C'],
  [['A', 'B', 'C'], { style: 'short' }, 'A, B, & C'],
  [['A', 'B', 'C'], { type: 'unit', style: 'narrow' }, 'A B C'],
])('%j with %j', (items, options, text) => {
  expect(formatList(english, reports, items, options)).toBe(text)
})

test('elements keep their places in a list', () => {
  const list = formatList(english, reports, ['A', <Text key="b">B</Text>, 'C'])
  // Three items and the two separators between them.
  expect(list).toHaveLength(5)
  render(<Text testID="list">{list}</Text>)
  expect(screen.getByTestId('list')).toHaveTextContent('A, B, and C')
})
