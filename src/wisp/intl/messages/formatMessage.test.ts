/*
 * Exercises formatMessage and isTranslated through configs built by testIntlConfig, with jest
 * mocks as the sinks for reports and analytics. The first table covers the message syntax in
 * en-US; the tests after it cover what surrounds the syntax: translations, missing or broken ones,
 * missing values and tags. The helper `format` uses the German config unless it is given another.
 * The mocks are shared and cleared before each test, while the translation counters keep their
 * totals from one test to the next.
 */
import { createElement, isValidElement, type ReactNode } from 'react'

import { trackers } from '@/observability/platformMetrics/trackers'

import { testIntlConfig } from '../testIntlConfig'
import type { MessageDescriptor, RichValues } from '../types'
import { formatMessage } from './formatMessage'
import { isTranslated } from './isTranslated'

const reports = { error: jest.fn(), warning: jest.fn() }
const analytics = { track: jest.fn() }
/**
 * The plural argument in `broken` is never closed, so that text cannot be parsed. Ids other than
 * these two have no German text.
 */
const german = testIntlConfig('de-DE', {
  days: '{count, plural, one {# Tag} other {# Tage}}',
  broken: '{count, plural, one {# Tag}',
})

/**
 * The cast selects the RichValues overload even when `values` is left out, so the result is typed
 * as ReactNode.
 */
function format(descriptor: MessageDescriptor | undefined, values?: RichValues, config = german): ReactNode {
  return formatMessage(config, reports, analytics, descriptor, values as RichValues)
}

beforeEach(() => jest.clearAllMocks())

// An exact case such as `=0` goes before the plural category, and `#` is written as a formatted
// number. An undefined value and an absent one both select the `undefined` case. The value '$1'
// must come out unchanged, which a plain string replacement would not guarantee.
test.each<[text: string, values: RichValues, result: string]>([
  ['{start} – {end}', { start: 'a', end: 3 }, 'a – 3'],
  ['{count, number} rows', { count: 12345.5 }, '12,345.5 rows'],
  ['{count, plural, =0 {none} one {# day} other {# days}}', { count: 0 }, 'none'],
  ['{count, plural, =0 {none} one {# day} other {# days}}', { count: 1 }, '1 day'],
  ['{count, plural, =0 {none} one {# day} other {# days}}', { count: 1234 }, '1,234 days'],
  ['{count, selectordinal, one {#st} two {#nd} few {#rd} other {#th}}', { count: 22 }, '22nd'],
  ['{sent, select, true {Sent} other {Waiting}}', { sent: true }, 'Sent'],
  ['{min, select, undefined {Too low} other {At least {min}}}', { min: undefined }, 'Too low'],
  ['{min, select, undefined {Too low} other {At least {min}}}', {}, 'Too low'],
  ['{min, select, undefined {Too low} other {At least {min}}}', { min: '$1' }, 'At least $1'],
  ["it''s '{'quoted'}'", {}, "it's {quoted}"],
])('%s with %j', (defaultMessage, values, result) => {
  expect(format({ id: 'x', defaultMessage }, values, testIntlConfig('en-US'))).toBe(result)
  expect(reports.error).not.toHaveBeenCalled()
})

test('a translation is used, in the plurals of its language', () => {
  // The default text has no plural, so "Tag" can only come from the German entry, where 1 selects
  // `one`.
  expect(format({ id: 'days', defaultMessage: '{count} days' }, { count: 1 })).toBe('1 Tag')
})

test('a missing translation shows English, is counted each time and reported once', () => {
  const descriptor = { id: 'tillbook_app.later', defaultMessage: 'In {count, number} days' }
  // The counters are not reset between tests, so the assertions compare with a copy taken before
  // the calls.
  const before = { ...trackers.translationCount.eventData }
  // The comma shows that the number follows English rules too; German would write 1.234.
  for (let index = 0; index < 3; index++) expect(format(descriptor, { count: 1234 })).toBe('In 1,234 days')
  expect(trackers.translationCount.eventData.request).toBe((before.request ?? 0) + 3)
  expect(trackers.translationCount.eventData.miss).toBe((before.miss ?? 0) + 3)
  expect(analytics.track.mock.calls).toEqual([
    ['i18n_translation_format_message_miss', { messageKey: 'tillbook_app.later', locale: 'de-DE' }],
  ])
})

test('a text that is never translated stays English without a miss', () => {
  // With `translate: false`, formatMessage uses DEFAULT_LOCALE instead of de-DE.
  expect(format({ id: 'visa', defaultMessage: 'Visa', translate: false })).toBe('Visa')
  expect(analytics.track).not.toHaveBeenCalled()
})

test('a broken translation falls back to English and is reported as a warning', () => {
  expect(format({ id: 'broken', defaultMessage: '{count} days' }, { count: 2 })).toBe('2 days')
  expect(reports.warning).toHaveBeenCalledTimes(1)
})

test('a message that cannot be formatted is shown unformatted', () => {
  expect(format({ id: 'lacking', defaultMessage: 'Hello {name}' })).toBe('Hello {name}')
  expect(reports.error).toHaveBeenCalledWith(
    expect.objectContaining({ name: 'IntlMessageFormatMissingValueError' }),
  )
  // An empty default text gives way to the id, and a missing descriptor to an empty string.
  expect(format({ id: 'bare', defaultMessage: '' })).toBe('bare')
  expect(format(undefined)).toBe('')
})

test('a tag is rendered by the function that the caller passes for it', () => {
  const link = (chunks: ReactNode[]) => createElement('a', { href: '#' }, ...chunks)
  const pieces = format(
    { id: 'rich', defaultMessage: 'Read <link>the {what}</link>.' },
    { link, what: 'terms' },
  )
  // "the " and "terms" are joined before `link` is called, so the element has one string as its
  // child, not an array of two.
  expect(pieces).toEqual([
    'Read ',
    expect.objectContaining({ type: 'a', props: { href: '#', children: 'the terms' } }),
    '.',
  ])
  // The `#` is inside a tag inside the plural and must still show the plural's count. `bold`
  // returns an array of strings, which merge with the text around them.
  const counted = { id: 'counted', defaultMessage: '{count, plural, other {<bold># days</bold> left}}' }
  const bold = (chunks: ReactNode[]) => ['*', ...chunks, '*']
  expect(format(counted, { count: 3, bold })).toBe('*3 days* left')
  // React expects keys on elements in an array, and `link` sets none, so they must be added during
  // formatting.
  expect((pieces as ReactNode[]).filter(isValidElement).every(({ key }) => key !== null)).toBe(true)
})

test('English needs no translation', () => {
  const descriptor = { id: 'days', defaultMessage: 'days' }
  const other = { id: 'other', defaultMessage: 'other' }
  // `other` is in neither catalogue; only the language of the locale makes the difference.
  expect(isTranslated(testIntlConfig('en-GB'), reports, analytics, other)).toBe(true)
  expect(isTranslated(german, reports, analytics, descriptor)).toBe(true)
  expect(isTranslated(german, reports, analytics, other)).toBe(false)
})
