/*
 * Checks the ISO bounds of a calendar day.
 */
import { dateFilterValueToISORange } from './dateFilterValueToISORange'

test('a day runs from its first to its last millisecond in the zone, written in UTC', () => {
  const date = new Date('2024-03-10T15:00:00Z')
  // The clocks went forward that day.
  expect(dateFilterValueToISORange({ mode: 'is_equal_to', date, timeZone: 'America/New_York' })).toEqual({
    gte: '2024-03-10T05:00:00.000Z',
    lte: '2024-03-11T03:59:59.999Z',
  })
  // Kiritimati is 14 hours ahead of UTC: there, 15:00Z on the 10th is already 05:00 on the 11th.
  expect(
    dateFilterValueToISORange({ mode: 'is_on_or_before', date, timeZone: 'Pacific/Kiritimati' }),
  ).toStrictEqual({ lte: '2024-03-11T09:59:59.999Z' })
})
