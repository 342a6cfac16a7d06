/*
 * Finds the phone's own card reader, connects it to a business location, and offers charges and
 * refunds on it. Discovery runs as an effect and fills the SDK's list of readers; connectToReader
 * then resolves a location and connects the first one. Reader state lives in the shared
 * coordinator: the hooks here dispatch events to it and derive the view from what it holds.
 * Charges and refunds wait in the coordinator's queue. A scope key made from the account token and
 * the mode ties an attempt, a queued operation and a resolved location to the account they were
 * started for.
 */
import { useEffect, useRef, useState } from 'react'
import { AppLogger } from '@/observability/AppLogger'
import { deviceFacts } from '@/platform/deviceFacts'
import { useZorvakKiosko } from '@/platform/readerSdk'
import type { SdkReader } from '@/platform/readerSdk.types'
import { useAppState } from '@/platform/useAppState'
import { useIsSimulatedReader } from '@/session/access/simulatedReader'
import { reportQueryError } from '@/transport/errors/reportQueryError'
import { useLatest } from '@/utils/useLatest'
import { useIdempotentMutation } from '@wisp/data/v1/useIdempotentMutation'
import { useIntl } from '@wisp/intl'
import {
  AsyncQueueCancelledError,
  isTapToPayConnectionSupersededError,
  TapToPayConnectionSupersededError,
} from '../readerErrors'
import { useIsDeviceSupported } from '../useIsDeviceSupported'
import { getLocationCountry, getScopeKey, normalizeCountry, type ReaderAccount } from './locationRules'
import type { Reader } from './Reader'
import type { AttemptGuard, ConnectionOutcome } from './ReaderCoordinator'
import { isExpectedTapToPayDiscoveryError, isIgnorableTapToPayReaderError } from './readerErrorCodes'
import { getTapToPayReaderViewState } from './readerState'
import { runCharge } from './runCharge'
import {
  type PendingLocation,
  type ResolvedLocation,
  tapToPayLocationResolution,
  TapToPayNoLocationError,
} from './tapToPayLocationResolution'
import { useTapToPayReaderCoordinator } from './TapToPayReaderProvider'
import useCreateKioskoLocationMutation from './useCreateKioskoLocationMutation'
import useKioskoLocationsQuery from './useKioskoLocationsQuery'
import { useReadIntentOutcome } from '@/money-management/charges/useReadIntentOutcome'

/**
 * Shared by the first query and the later pages, so both ask for the same number of locations.
 */
const pageSize = 100
const connectFailure = 'Failed to connect to reader'

/** The phone as a card reader. It stays connected when the screen closes, until the account or mode changes. */
export function useReader(
  locationPermission: string | null | undefined,
  account: ReaderAccount | null | undefined,
  testMode: boolean,
  { enabled = true }: { enabled?: boolean } = {},
): Reader {
  const sdk = useZorvakKiosko()
  const coordinator = useTapToPayReaderCoordinator()
  const isSimulated = useIsSimulatedReader()
  const { isDeviceSupported } = useIsDeviceSupported({ enabled })
  const locations = useReaderLocations(account, testMode)
  const readOutcome = useReadIntentOutcome()

  const { connectedReader, readerState, dispatchReaderEvent } = coordinator
  const view = getTapToPayReaderViewState(readerState)
  const { hasConnectionError, hasPermanentError } = view
  // A permanent error keeps discovery off, while an ordinary connection error does not. A
  // permission that is still null or undefined counts as not granted.
  useDiscovery({
    isWanted: enabled && locationPermission === 'granted' && !hasPermanentError,
    isSimulated,
  })

  const scopeKey = getScopeKey(account?.token ?? '', testMode)
  const discoveredReader = sdk.discoveredReaders[0]

  // Returns an empty object on success. Errors from the SDK are dispatched and returned, whereas a
  // failed location lookup or an outdated guard throws, for connectOrReport to sort out.
  const connect = async (
    reader: SdkReader,
    owner: ReaderAccount,
    guard: AttemptGuard,
  ): Promise<ConnectionOutcome> => {
    // Used as it is when the app does not run on a physical phone; otherwise the resolved location
    // replaces it.
    let locationId = reader.locationId ?? ''
    if (deviceFacts.isPhysical) {
      const resolved = await locations.resolve(owner, guard)
      guard.assertCurrent()
      // Both the location and the attempt must belong to the account and mode of the render that
      // created this function. If either differs, connecting would tie the reader to another
      // account's location.
      if (resolved.scopeKey !== scopeKey || guard.scopeKey !== scopeKey) {
        throw new TapToPayConnectionSupersededError()
      }
      locationId = resolved.location.id
    }
    guard.assertCurrent()
    const { error } = await sdk.connectReader({
      discoveryMethod: 'tapToPay',
      reader,
      locationId,
      merchantDisplayName: owner.nickname || undefined,
    })
    // Comes before the error is read, so a superseded attempt neither logs nor dispatches a
    // failure.
    guard.assertCurrent()
    if (!error) return {}
    const { code } = error
    // Other errors that discovery ignores, such as a cancellation, leave the reader unconnected.
    if (code === 'ALREADY_CONNECTED_TO_READER') {
      AppLogger.info('Reader already connected')
      return {}
    }
    const message = error.message || connectFailure
    if (code === 'TAP_TO_PAY_READER_REQUEST_INTERRUPTED') {
      AppLogger.warn('Reader connection interrupted (app backgrounded)', { error: message })
    } else {
      AppLogger.error('Error connecting to reader', { error: message })
    }
    // Interruptions reach this line too: they are only logged more mildly, and the reader state
    // still receives the failure with its code.
    dispatchReaderEvent({ type: 'CONNECT_FAILED', message, code })
    return { error }
  }

  // Turns whatever connect throws into a returned outcome, so callers handle one kind of result.
  // Only failures of a current attempt reach the shared reader state.
  const connectOrReport = async (
    reader: SdkReader,
    owner: ReaderAccount,
    guard: AttemptGuard,
  ): Promise<ConnectionOutcome> => {
    try {
      return await connect(reader, owner, guard)
    } catch (thrown) {
      // Must come first: once the guard is outdated, even a genuine failure counts as superseded,
      // and the state now belongs to a newer attempt or another account.
      if (!guard.isCurrent()) return { error: new TapToPayConnectionSupersededError() }
      const error = thrown instanceof Error ? thrown : new Error(connectFailure)
      if (isTapToPayConnectionSupersededError(error)) return { error }
      const { message } = error
      // Has its own event because a retry with the same account would fail again. It is logged as
      // a warning and not passed to reportQueryError.
      if (error instanceof TapToPayNoLocationError) {
        AppLogger.warn('TTP connection blocked: no business address')
        dispatchReaderEvent({ type: 'CONNECT_BLOCKED_PERMANENTLY', message })
      } else {
        reportQueryError('Error connecting to reader', error, { stage: 'connect_reader' })
        dispatchReaderEvent({ type: 'CONNECT_FAILED', message, code: undefined })
      }
      return { error }
    }
  }

  /** Runs once the reader is free. By then the user may have switched the account, which this screen has not seen. */
  const enqueue = <Value>(operation: () => Promise<Value>) =>
    coordinator.kioskoOperationQueue.append(() => {
      // Throwing here leaves the operation unstarted, so a charge or refund queued for one account
      // is not carried out under another.
      if (!coordinator.isCurrentScope(scopeKey)) throw new AsyncQueueCancelledError()
      return operation()
    })

  // A connection error makes this false and is required for canRetry, so connecting and retrying
  // are never offered together. Retrying only dispatches an event; it does not connect by itself.
  const canConnect = discoveredReader && account && !connectedReader && !hasConnectionError
  const canRetry = Boolean(hasConnectionError && discoveredReader && account)

  return {
    hasReader: Boolean(connectedReader ?? discoveredReader),
    isConnected: connectedReader !== null,
    isReconnecting: view.isReconnecting,
    isDeviceSupported,
    disconnectReader: connectedReader && sdk.disconnectReader,
    readerCountry: connectedReader ? locations.getReaderCountry(connectedReader) : undefined,
    connectToReader:
      canConnect && !hasPermanentError
        ? () => coordinator.runConnection((guard) => connectOrReport(discoveredReader, account, guard))
        : null,
    canRetry,
    retryConnection: canRetry ? () => dispatchReaderEvent({ type: 'RETRY_CONNECTION' }) : null,
    charge:
      connectedReader &&
      ((amount, currency, customer, description, onIntentCreated) =>
        enqueue(() =>
          runCharge(
            sdk,
            { amount, currency, customer: customer || undefined, description: description || undefined },
            readOutcome,
            onIntentCreated,
          ),
        )),
    refund:
      connectedReader &&
      ((chargeId, _paymentIntentId, amount, currency) =>
        enqueue(async () => {
          // The refund is made by charge id, so the payment intent id goes unused. The refund id
          // can be undefined even without an error.
          const { error, refund } = await sdk.processRefund({ chargeId, amount, currency })
          return error ? { error } : { refundId: refund?.id }
        })),
    setSimulatedCard: isSimulated ? sdk.setSimulatedCard : null,
    errorMessage: view.errorMessage,
    connectionErrorCode: view.connectionErrorCode,
    permanentError: hasPermanentError,
    resetPermanentError: hasPermanentError
      ? () => dispatchReaderEvent({ type: 'RESET_PERMANENT_ERROR' })
      : null,
    updateProgress: view.updateProgress,
  }
}

/** Looks for the phone's reader whenever one is wanted and none is connected, so also after a disconnection. */
function useDiscovery({ isWanted, isSimulated }: { isWanted: boolean; isSimulated: boolean }) {
  const { isInitialized, discoverReaders } = useZorvakKiosko()
  const { connectedReader, hasOtherReader, releaseOtherReader, dispatchReaderEvent, readerState } =
    useTapToPayReaderCoordinator()

  // Discovery often fails over a system setting. Once the user has changed it and returns, it starts again.
  const isAway = useAppState() === 'background'
  // Stays false during ordinary app switching, so that does not restart discovery. After a failure
  // it turns true in the background and false on return, and that change runs the effect again. A
  // failure in the foreground leaves it false, so discovery does not repeat in a loop.
  const isAwayAfterFailure = isAway && readerState.kind === 'discovery_error'

  useEffect(() => {
    if (!isInitialized || !isWanted || connectedReader || isAwayAfterFailure) return
    // Releasing takes time, so this run ends here. When hasOtherReader changes to false, the
    // effect runs again and goes on to discovery.
    if (hasOtherReader) {
      // Discovery starts once it has disconnected.
      releaseOtherReader().catch((error: unknown) =>
        AppLogger.warn('Error disconnecting the previous reader', error),
      )
      return
    }
    // Dispatched before the call, so that a failure cannot arrive ahead of the start.
    dispatchReaderEvent({ type: 'DISCOVERY_STARTED' })
    void discoverReaders({ discoveryMethod: 'tapToPay', simulated: isSimulated }).then(({ error }) => {
      if (!error) return
      // Leaves the reader state untouched, as no DISCOVERY_FAILED is sent.
      if (isIgnorableTapToPayReaderError(error)) {
        AppLogger.info('Discovery error: reader already connected')
        return
      }
      // The two cases differ only in log level; both are dispatched as a failure below.
      if (isExpectedTapToPayDiscoveryError(error)) AppLogger.warn('Expected TTP discovery error', error)
      else AppLogger.error('Unexpected TTP discovery error', error)
      dispatchReaderEvent({ type: 'DISCOVERY_FAILED', message: error.message })
    })
  }, [
    isInitialized,
    isWanted,
    isSimulated,
    discoverReaders,
    connectedReader,
    hasOtherReader,
    releaseOtherReader,
    dispatchReaderEvent,
    isAwayAfterFailure,
  ])
}

/** The business's reader locations, and the one that this phone connects to. */
function useReaderLocations(account: ReaderAccount | null | undefined, testMode: boolean) {
  const intl = useIntl()
  const scopeKey = getScopeKey(account?.token ?? '', testMode)
  const { data, refetch, fetchMore } = useKioskoLocationsQuery({
    variables: { input: { limit: pageSize } },
    component: 'tapToPay',
    skip: !account,
  })
  // Read through a ref, so an attempt begun in an earlier render still sees the current list.
  const loaded = useLatest(data?.v1KioskoLocations?.data ?? [])
  const [create, , resetKey] = useIdempotentMutation(useCreateKioskoLocationMutation)
  // State and not a ref, because getReaderCountry reads it while rendering and a new value must
  // cause a new render.
  const [resolvedLocation, setResolvedLocation] = useState<ResolvedLocation | null>(null)
  const pending = useRef<PendingLocation | null>(null)

  // A location created for one account or mode must not be picked up by another, so a change of
  // scope drops it together with the mutation's key.
  useEffect(() => {
    pending.current = null
    resetKey()
  }, [scopeKey, resetKey])

  // Without an id it refetches the first page, so a lookup does not rely on cached entries. With
  // an id it fetches the page after it and merges that into the query's data.
  const loadPage = async (startingAfter?: string) => {
    const input = { limit: pageSize, ...(startingAfter && { starting_after: startingAfter }) }
    const page = await (startingAfter
      ? fetchMore({
          variables: { input },
          updateQuery: (previous, { fetchMoreResult }) => {
            const before = previous?.v1KioskoLocations
            const next = fetchMoreResult.v1KioskoLocations
            if (!before || !next) return previous
            // Entries already present are skipped and hasMore comes from the newer page: a, b
            // followed by b, c gives a, b, c.
            const known = new Set(before.data.map(({ id }) => id))
            const added = next.data.filter(({ id }) => !known.has(id))
            return { ...previous, v1KioskoLocations: { ...next, data: [...before.data, ...added] } }
          },
        })
      : refetch({ input }))
    // An error discards the page even if it carries data, because a partial page could hide an
    // existing location.
    return page.error || page.errors?.length ? undefined : (page.data?.v1KioskoLocations ?? undefined)
  }

  const resolve = async (owner: ReaderAccount, guard: AttemptGuard) => {
    const resolved = await tapToPayLocationResolution(owner, testMode, guard, {
      intl,
      getLoaded: () => loaded.current,
      // A rejected request becomes undefined, the same answer as a page with errors.
      loadPage: (startingAfter) => loadPage(startingAfter).catch(() => undefined),
      create: async (input) => {
        const outcome = await create({ variables: { input } })
        // Thrown to keep its own message; returning undefined would replace it with the general
        // error about missing data.
        if (outcome.error) throw outcome.error
        return outcome.data?.v1KioskoLocations ?? undefined
      },
      pending,
    })
    setResolvedLocation(resolved)
    return resolved
  }

  // Tries the country on the reader, then the location resolved here, then the loaded list. The
  // last two count only if their id equals the reader's locationId, so a reader without a country
  // whose id is listed under 'CA' gives 'CA'.
  const getReaderCountry = ({ location, locationId }: SdkReader): string | undefined => {
    // After a switch the state still holds the previous account's location until the next resolve,
    // hence the comparison of scopes.
    const own = resolvedLocation?.scopeKey === scopeKey ? resolvedLocation.location : undefined
    const listed = data?.v1KioskoLocations?.data.find(({ id }) => id === locationId)
    return (
      normalizeCountry(location?.address?.country) ??
      (own && own.id === locationId ? normalizeCountry(own.address.country) : undefined) ??
      (listed && getLocationCountry(listed))
    )
  }

  return { resolve, getReaderCountry }
}
