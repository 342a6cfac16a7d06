/*
 * Tests how hourly points add up to a day's running total and how describeVolume words the result.
 * One fixture serves the cases: the hours of 16 and 17 June, with now fixed at 14:30 and the
 * totals built by the real accumulateDay. Cases override just the fields they are about.
 */
import { on } from '@/charts/time/testDates'
import { testIntlConfig } from '@/wisp/intl/testIntlConfig'
import { createIntlObject } from '@wisp/intl'
import { accumulateDay } from './accumulateDay'
import { describeVolume } from './describeVolume'

const time = (text: string) => Number(on(text)) / 1000
/**
 * Hours that are not listed get 0, so a day has 24 points; amounts are in cents.
 */
const hours = (day: string, values: Record<number, number>) =>
  Array.from({ length: 24 }, (_, hour) => {
    const startTime = time(`${day} 00:00`) + hour * 3600
    return { startTime, endTime: startTime + 3600, value: values[hour] ?? 0 }
  })

const yesterdayStart = time('2026-06-16 00:00')
const todayStart = time('2026-06-17 00:00')
const now = time('2026-06-17 14:30')

const points = [
  ...hours('2026-06-16', { 9: 1000, 15: 3000 }),
  ...hours('2026-06-17', { 9: 500, 12: 1000, 14: 1000 }),
]
const lineOf = (start: number, end: number) => ({
  data: accumulateDay(points, { start, end }),
  currency: 'usd',
})
/**
 * Today adds up to 500 + 1000 + 1000 = 2500 and yesterday to 4000. byNowYesterday is set by hand
 * and differs from the 1000 that yesterday's points give by 14:30, so using one for the other
 * changes the percentages.
 */
const volume = {
  loading: false,
  today: lineOf(todayStart, now),
  yesterday: lineOf(yesterdayStart, todayStart),
  byNowYesterday: 2000,
  todayStart,
  yesterdayStart,
}

test('a day’s running total goes from 0 up to now', () => {
  const { data } = volume.today
  expect(data[0]).toMatchObject({ startTime: todayStart, value: 0 })
  // The hour from 14:00 is cut off at 14:30, so the line ends at now.
  expect(data.at(-1)).toMatchObject({ startTime: now, value: 2500 })
  expect(volume.yesterday.data.at(-1)).toMatchObject({ startTime: todayStart, value: 4000 })
})

const intl = createIntlObject(
  testIntlConfig('en-US'),
  { error: jest.fn(), warning: jest.fn() },
  { track: jest.fn() },
)
const hour = 3600

// Positions are seconds from the start of the day. At 13 hours, today's 1500 meets yesterday's
// 1000; at 10 hours, 500 meets 1000; at 8 hours yesterday is still at 0, so there is no change to
// show.
test.each([
  ['now', null, {}, ['$25.00', '+25%', 'vs this time yesterday']],
  ['at one', 13 * hour, {}, ['$15.00', '+50%', 'vs 1:00 PM yesterday']],
  ['at ten', 10 * hour, {}, ['$5.00', '-50%', 'vs 10:00 AM yesterday']],
  ['before yesterday’s first payment', 8 * hour, {}, ['$0.00', null, '$40.00 yesterday']],
  ['without a figure to compare with', null, { byNowYesterday: null }, ['$25.00', null, '$40.00 yesterday']],
])('%s', (_name, scrubbedX, changed, texts) => {
  const { value, change, caption } = describeVolume(
    intl,
    { ...volume, ...changed },
    scrubbedX,
    'Europe/Madrid',
  )
  // Time formatting can put a special space before "PM", which is replaced by a plain one before
  // comparing.
  expect([value, change && change.signedText, caption.replace(/\s/g, ' ')]).toEqual(texts)
})

test.each([
  [5000, '50%', 'down'],
  [2500, '0%', null],
  [2501, '0%', null],
  [2490, '0.4%', 'up'],
])('$25.00 after %d cents yesterday reads %s with the arrow %s', (byNowYesterday, text, direction) => {
  const { change } = describeVolume(intl, { ...volume, byNowYesterday }, null, 'Europe/Madrid')
  expect(change).toMatchObject({ text, direction })
})

test.each([{ value: NaN }, { startTime: NaN }])('one hour with %p makes the day unknown', (broken) => {
  // Keeps hours 1 to 9 and appends the midnight hour of 17 June, index 24, with one field broken.
  // A single NaN makes the sum NaN from there on, so the day's total is unknown.
  const withBroken = [...hours('2026-06-17', { 9: 500 }).slice(1, 10), { ...points[24]!, ...broken }]
  const today = { data: accumulateDay(withBroken, { start: todayStart, end: now }), currency: 'usd' }
  expect(describeVolume(intl, { ...volume, today }, null, 'Europe/Madrid')).toMatchObject({
    value: '—',
    change: null,
  })
})
