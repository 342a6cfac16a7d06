/*
 * Creates one queue, one set of reader callbacks and one ReaderCoordinator for the provider's
 * lifetime, and shares the queue and the coordinator's actions with screens through a context.
 * What the reader reports goes through the callbacks into the reducer, and screens read the
 * resulting readerState. The coordinator is given setReaderScope to record which scope the reader
 * belongs to. Comparing that record with the current scopeKey decides whether screens see the
 * connected reader as their own or merely learn that another one is there.
 */
import {
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useLayoutEffect,
  useMemo,
  useReducer,
  useState,
} from 'react'
import { AppLogger } from '@/observability/AppLogger'
import { useZorvakKiosko } from '@/platform/readerSdk'
import type { ReaderCallbacks, SdkReader } from '@/platform/readerSdk.types'
import { useLatest } from '@/utils/useLatest'
import { AsyncQueue } from './AsyncQueue'
import { ReaderCoordinator } from './ReaderCoordinator'
import { isExpectedTapToPayDiscoveryError, isIgnorableTapToPayReaderError } from './readerErrorCodes'
import {
  initialTapToPayReaderState,
  type TapToPayReaderEvent,
  tapToPayReaderReducer,
  type TapToPayReaderState,
} from './readerState'

type ReaderContext = Pick<ReaderCoordinator, 'runConnection' | 'releaseOtherReader' | 'isCurrentScope'> & {
  readerState: TapToPayReaderState
  dispatchReaderEvent: (event: TapToPayReaderEvent) => void
  kioskoOperationQueue: AsyncQueue
  /** The reader that the current account and mode connected. */
  connectedReader: SdkReader | null
  /** Another account or mode is still connected. */
  hasOtherReader: boolean
}

const TapToPayReaderContext = createContext<ReaderContext | null>(null)

export function useTapToPayReaderCoordinator(): ReaderContext {
  // The context defaults to null, so a screen outside the provider fails here at once and not
  // later on a missing action.
  const context = useContext(TapToPayReaderContext)
  if (!context) {
    throw new Error('useTapToPayReaderCoordinator must be used within TapToPayReaderProvider')
  }
  return context
}

/** What the reader reports by itself. */
const createCallbacks = (
  dispatch: (event: TapToPayReaderEvent) => void,
  queue: AsyncQueue,
): ReaderCallbacks => ({
  onFinishDiscoveringReaders(error) {
    if (!error) return dispatch({ type: 'DISCOVERY_SUCCEEDED' })
    // No event is dispatched for an ignorable error, so the reader state stays as it was and no
    // message appears.
    if (isIgnorableTapToPayReaderError(error)) {
      return AppLogger.info('Discovery finished: reader already connected')
    }
    const { code, message } = error
    // Being expected changes just the logged field; the state becomes discovery_error either way.
    const expected = isExpectedTapToPayDiscoveryError(error)
    AppLogger.warn('TTP discovery completed with error', { code, expected })
    dispatch({ type: 'DISCOVERY_FAILED', message })
  },
  onDidStartReaderReconnect(reason) {
    AppLogger.info('Reader reconnection started', { reason })
    dispatch({ type: 'RECONNECT_STARTED' })
  },
  onDidSucceedReaderReconnect() {
    AppLogger.info('Reader reconnection succeeded')
    dispatch({ type: 'RECONNECT_SUCCEEDED' })
  },
  onDidFailReaderReconnect() {
    AppLogger.error('Reader reconnection failed')
    dispatch({ type: 'RECONNECT_FAILED' })
  },
  // The template string lets parseFloat take a number or a numeric string: 0.5 and "0.5" both give
  // 0.5.
  onDidReportReaderSoftwareUpdateProgress: (progress) =>
    dispatch({ type: 'UPDATE_PROGRESS', progress: Number.parseFloat(`${progress}`) }),
  onDidFinishInstallingUpdate: () => dispatch({ type: 'UPDATE_FINISHED' }),
  onDidDisconnect(reason) {
    AppLogger.info('Reader disconnected', { reason })
    dispatch({ type: 'DISCONNECTED' })
    queue.clearQueue()
  },
})

type TapToPayReaderProviderProps = {
  /** The account's token, a colon, and "test" or "live". */
  scopeKey: string
  children?: ReactNode
}

/** Shares the phone's one reader among all screens, and disconnects it when the account or mode changes. */
export function TapToPayReaderProvider({ scopeKey, children }: TapToPayReaderProviderProps) {
  const [readerState, dispatchReaderEvent] = useReducer(tapToPayReaderReducer, initialTapToPayReaderState)
  // Null until the coordinator sets a scope, which matches no scopeKey.
  const [readerScope, setReaderScope] = useState<string | null>(null)

  const [queue] = useState(() => new AsyncQueue())
  // Built once, which works because React keeps the same dispatch function and the queue is held
  // in state.
  const [callbacks] = useState(() => createCallbacks(dispatchReaderEvent, queue))
  const sdk = useZorvakKiosko(callbacks)
  const latestSdk = useLatest(sdk)
  const [coordinator] = useState(
    () =>
      new ReaderCoordinator(scopeKey, queue, {
        // The coordinator outlives many renders, so it asks for the SDK at the time of use;
        // passing sdk itself would tie it to the first render's value.
        getSdk: () => latestSdk.current,
        dispatch: dispatchReaderEvent,
        setReaderScope,
      }),
  )

  // Screens connect in ordinary effects, which run after this one.
  useLayoutEffect(() => coordinator.enterScope(scopeKey), [coordinator, scopeKey])
  // The coordinator stays in state when React runs this effect again, as Strict Mode does in
  // development, so mount must work after tearDown on the same object.
  useEffect(() => {
    coordinator.mount()
    return () => coordinator.tearDown()
  }, [coordinator])

  // With readerScope "a:live" and scopeKey "a:test", a connected reader is hidden from
  // connectedReader and reported through hasOtherReader. A connected reader with no recorded scope
  // counts as another's too.
  const isOwn = readerScope === scopeKey
  const { connectedReader } = sdk
  // Screens start effects from these, so they keep their identity.
  const actions = useMemo(
    () => ({
      dispatchReaderEvent,
      kioskoOperationQueue: queue,
      runConnection: coordinator.runConnection.bind(coordinator),
      releaseOtherReader: coordinator.releaseOtherReader.bind(coordinator),
      isCurrentScope: coordinator.isCurrentScope.bind(coordinator),
    }),
    [coordinator, queue],
  )
  const context = useMemo(
    () => ({
      ...actions,
      readerState,
      connectedReader: isOwn ? connectedReader : null,
      hasOtherReader: !isOwn && connectedReader !== null,
    }),
    [actions, readerState, isOwn, connectedReader],
  )
  return <TapToPayReaderContext value={context}>{children}</TapToPayReaderContext>
}
