/*
 * Checks the reader reducer in two ways: events that must leave the very same record, and events
 * whose result is read through the view state.
 */
import {
  getTapToPayReaderViewState,
  type TapToPayReaderEvent,
  tapToPayReaderReducer,
  type TapToPayReaderState,
} from './readerState'

const blocked: TapToPayReaderState = { kind: 'permanent_error', message: 'No address' }
const failed: TapToPayReaderState = { kind: 'discovery_error', message: 'No NFC' }
const idle: TapToPayReaderState = { kind: 'idle' }

// The check is on identity. A second DISCOVERY_FAILED with "No NFC" builds an equal record, and
// the reducer must still hand back the old one.
test.each<[TapToPayReaderState, TapToPayReaderEvent]>([
  [blocked, { type: 'DISCOVERY_STARTED' }],
  [blocked, { type: 'DISCOVERY_SUCCEEDED' }],
  [blocked, { type: 'DISCOVERY_FAILED', message: 'No NFC' }],
  [failed, { type: 'DISCOVERY_FAILED', message: 'No NFC' }],
  [idle, { type: 'DISCONNECTED' }],
])('%j is the same record after %j', (state, event) => {
  expect(tapToPayReaderReducer(state, event)).toBe(state)
})

// A permanent error gives way to a reset and to a failed connection, though the discovery events
// above cannot replace it. The views are compared in part, so a row names just the fields that
// matter to it.
test.each<[TapToPayReaderState, TapToPayReaderEvent, object]>([
  [blocked, { type: 'RESET_PERMANENT_ERROR' }, { errorMessage: undefined, hasPermanentError: false }],
  [
    blocked,
    { type: 'CONNECT_FAILED', message: 'Interrupted', code: 'TIMED_OUT' },
    { errorMessage: 'Interrupted', connectionErrorCode: 'TIMED_OUT', hasConnectionError: true },
  ],
  [failed, { type: 'RECONNECT_STARTED' }, { isReconnecting: true, errorMessage: undefined }],
  [idle, { type: 'UPDATE_PROGRESS', progress: 0.5 }, { updateProgress: 0.5 }],
])('%j after %j', (state, event, view) => {
  expect(getTapToPayReaderViewState(tapToPayReaderReducer(state, event))).toMatchObject(view)
})
