/*
 * Checks the event from building to reading it back from a stored list. Building copies the
 * metadata to the top level and into JSON, while the schema for stored events keeps the JSON
 * alone.
 */
import { AppLogger } from '@/observability/AppLogger'
import { AnalyticsEventsArraySchema } from './AnalyticsEvent'
import { buildAnalyticsEvent } from './buildAnalyticsEvent'

// `note` is undefined, so `JSON.stringify` leaves it out of the expected text.
test('metadata is sent both as top-level fields and as JSON; an empty context field is omitted', () => {
  const metadata = { items: [1, 2], page_name: '/home', note: undefined }
  const first = buildAnalyticsEvent('opened', metadata, { user: 'usr_1', flags: '' })
  const second = buildAnalyticsEvent('opened', metadata)
  expect(first).toMatchObject({
    items: [1, 2],
    user: 'usr_1',
    event_name: 'opened',
    event_metadata: '{"items":[1,2],"page_name":"/home"}',
  })
  expect(first).not.toHaveProperty('flags')
  // Both events share the app session but have ids of their own.
  expect(second?.session_id).toBe(first?.session_id)
  expect(second?.event_id).not.toBe(first?.event_id)

  // Storage keeps only the JSON copy of the metadata, and an invalid entry does not affect the others.
  const { items: _items, page_name: _page, note: _note, ...kept } = { ...first }
  expect(AnalyticsEventsArraySchema.parse([first, { event_name: 'no id' }, 7])).toEqual([kept])
  // An object in place of a list counts as an empty list instead of throwing.
  expect(AnalyticsEventsArraySchema.parse({ 0: first })).toEqual([])
})

test('metadata with a reserved key produces no event', () => {
  const error = jest.spyOn(AppLogger, 'error').mockImplementation()
  // `amount` is allowed; `lsid` and `user` are both reserved, but only the first one found is
  // named in the error.
  expect(buildAnalyticsEvent('paid', { amount: 1, lsid: 'x', user: 'y' })).toBeNull()
  expect(error.mock.calls).toEqual([
    ['Analytics: Event paid has metadata key "lsid" that conflicts with reserved parameters'],
  ])
})
