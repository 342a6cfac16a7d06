/*
 * Runs the forwarding integration against four kinds of report with the event log's own processing
 * mocked. Each row checks that the caller gets its report back unchanged, and that the copy and
 * the callback happen together or not at all.
 */
import type { Event } from '@sentry/react'
import { createMobileSentryAelIntegration } from './createMobileSentryAelIntegration'
import { excludeFromCrashReports } from './excludeFromCrashReports'
import { SentryAelIntegration } from './reports/SentryAelIntegration'

const already = new Error('reported already')
// Exclusion goes by object identity, so the last row has to pass this same error in its hint.
excludeFromCrashReports(already)

test.each<[string, boolean, Event, object, boolean]>([
  ['an error', true, { exception: { values: [{ value: 'No card' }] } }, {}, true],
  ['an error while the switch is off', false, {}, {}, false],
  ['a transaction', true, { type: 'transaction' }, {}, false],
  ['an error that will be dropped', true, {}, { originalException: already }, false],
])(
  'the event log takes a copy of an error that will be sent, and of nothing else: %s',
  (_what, isOn, event, hint, isForwarded) => {
    // The wrapped integration mutates its input; the original report must be unaffected.
    const processEvent = jest
      .spyOn(SentryAelIntegration.prototype, 'processEvent')
      .mockImplementation((copy) => {
        // Removes an entry from the copy's array, which would show up in `event` if the array were
        // shared.
        copy.exception?.values?.pop()
        return copy
      })
    // Spying on a method that is already spied returns the same spy, so calls from earlier rows
    // would otherwise be counted.
    processEvent.mockClear()
    const onForwarded = jest.fn()
    const before = structuredClone(event)
    const integration = createMobileSentryAelIntegration({}, () => isOn, onForwarded)
    expect(integration.processEvent?.(event, hint, undefined as never)).toBe(event)
    expect(event).toEqual(before)
    expect([processEvent.mock.calls.length, onForwarded.mock.calls.length]).toEqual(
      isForwarded ? [1, 1] : [0, 0],
    )
  },
)
