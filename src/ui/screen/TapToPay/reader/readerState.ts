/*
 * Holds what the one reader is doing as a single record, so that states such as updating and
 * reconnecting exclude each other. An event goes through getNextState, which builds the next
 * record, and tapToPayReaderReducer then keeps the old one if both are equal. Screens read the
 * flags and messages from getTapToPayReaderViewState.
 */
import { isEqualByValue } from '@/utils/isEqualByValue'

export type TapToPayReaderState =
  | { kind: 'idle' | 'discovering' | 'reconnecting' }
  | { kind: 'discovery_error' | 'permanent_error'; message: string }
  | { kind: 'connection_error'; message: string; code: string | undefined }
  | { kind: 'updating'; progress: number }

export type TapToPayReaderEvent =
  | {
      type:
        | 'DISCOVERY_STARTED'
        | 'DISCOVERY_SUCCEEDED'
        | 'RECONNECT_STARTED'
        | 'RECONNECT_SUCCEEDED'
        | 'RECONNECT_FAILED'
        | 'UPDATE_FINISHED'
        | 'DISCONNECTED'
        | 'RETRY_CONNECTION'
        | 'RESET_PERMANENT_ERROR'
        | 'RESET_READER_STATE'
    }
  | { type: 'DISCOVERY_FAILED' | 'CONNECT_BLOCKED_PERMANENTLY'; message: string }
  | { type: 'CONNECT_FAILED'; message: string; code: string | undefined }
  | { type: 'UPDATE_PROGRESS'; progress: number }

export const initialTapToPayReaderState: TapToPayReaderState = { kind: 'idle' }

/**
 * Apart from the discovery events, the next state depends on the event alone, so the present state
 * is not consulted.
 */
function getNextState(state: TapToPayReaderState, event: TapToPayReaderEvent): TapToPayReaderState {
  switch (event.type) {
    case 'DISCOVERY_STARTED':
    case 'DISCOVERY_SUCCEEDED':
    case 'DISCOVERY_FAILED':
      // Discovery may still be running when a connection is blocked for good.
      if (state.kind === 'permanent_error') return state
      if (event.type === 'DISCOVERY_FAILED') return { kind: 'discovery_error', message: event.message }
      return { kind: event.type === 'DISCOVERY_STARTED' ? 'discovering' : 'idle' }
    // Reconnecting replaces an error of any kind, a permanent one included, and its message goes
    // with it.
    case 'RECONNECT_STARTED':
      return { kind: 'reconnecting' }
    case 'UPDATE_PROGRESS':
      return { kind: 'updating', progress: event.progress }
    case 'CONNECT_FAILED':
      return { kind: 'connection_error', message: event.message, code: event.code }
    case 'CONNECT_BLOCKED_PERMANENTLY':
      return { kind: 'permanent_error', message: event.message }
    default:
      // The remaining events end in idle. DISCONNECTED and RETRY_CONNECTION therefore clear a
      // permanent error just as RESET_PERMANENT_ERROR does, and a new event type without its own
      // case would do so too.
      return { kind: 'idle' }
  }
}

/** Returns the given state when nothing changes, so that nothing renders again. */
export function tapToPayReaderReducer(
  state: TapToPayReaderState,
  event: TapToPayReaderEvent,
): TapToPayReaderState {
  const next = getNextState(state, event)
  // Progress 0.5 reported twice keeps the first record; 0.5 followed by 0.6 gives a new one.
  return isEqualByValue(state, next) ? state : next
}

/**
 * The message is found by its presence, so the three error kinds share errorMessage, while the
 * code is given for a connection error alone.
 */
export const getTapToPayReaderViewState = (state: TapToPayReaderState) => ({
  isReconnecting: state.kind === 'reconnecting',
  errorMessage: 'message' in state ? state.message : undefined,
  connectionErrorCode: state.kind === 'connection_error' ? state.code : undefined,
  hasConnectionError: state.kind === 'connection_error',
  hasPermanentError: state.kind === 'permanent_error',
  updateProgress: state.kind === 'updating' ? state.progress : undefined,
})
