/*
 * Tests the provider through its hook, with the SDK hook replaced by a fake that keeps the
 * connected reader in React state. The fake exposes the callbacks it receives and its state
 * setter, so a test can play the part of the SDK: connect a reader, report progress or lose the
 * connection.
 */
import { act, renderHook } from '@testing-library/react-native'
import { type ReactNode, useState } from 'react'
import { AppLogger } from '@/observability/AppLogger'
import * as platform from '@/platform/readerSdk'
import type { ReaderCallbacks, ReaderSdk, SdkReader } from '@/platform/readerSdk.types'
import { AsyncQueueCancelledError } from '../readerErrors'
import { TapToPayReaderProvider, useTapToPayReaderCoordinator } from './TapToPayReaderProvider'

/**
 * Reassigned on each render of the fake hook, so tests call the latest callbacks.
 */
let report: ReaderCallbacks = {}
let setReader: (reader: SdkReader | null) => void
/**
 * Taken before `beforeEach` installs the fake, which spreads these members; calling the hook
 * inside the fake would call the fake again.
 */
const phone = platform.useZorvakKiosko()
const disconnectReader = jest.fn<Promise<unknown>, []>()

beforeEach(() => {
  for (const level of ['info', 'warn'] as const) jest.spyOn(AppLogger, level).mockImplementation()
  jest.spyOn(platform, 'useZorvakKiosko').mockImplementation((callbacks = {}): ReaderSdk => {
    const [connectedReader, setConnectedReader] = useState<SdkReader | null>(null)
    report = callbacks
    setReader = setConnectedReader
    return { ...phone, connectedReader, disconnectReader }
  })
})

/**
 * `Provider` reads this variable while rendering, so a new value takes effect only with a
 * rerender.
 */
let scopeKey: string
const Provider = ({ children }: { children: ReactNode }) => (
  <TapToPayReaderProvider scopeKey={scopeKey}>{children}</TapToPayReaderProvider>
)

test('after a switch, no screen sees the old reader, even while it cannot be disconnected', async () => {
  scopeKey = 'baker:live'
  disconnectReader.mockRejectedValue(new Error('Busy'))
  const { result, rerender } = renderHook(useTapToPayReaderCoordinator, { wrapper: Provider })
  const reader = {}
  await act(() =>
    result.current.runConnection(async () => {
      setReader(reader)
      return {}
    }),
  )
  expect(result.current.connectedReader).toBe(reader)

  scopeKey = 'caterer:live'
  await act(async () => rerender({}))
  expect(disconnectReader).toHaveBeenCalledTimes(1)
  // The failed disconnection leaves the fake's reader in place. The provider must hide it from
  // screens and still report that a reader is there.
  expect(result.current).toMatchObject({ connectedReader: null, hasOtherReader: true })
})

test('a lost reader cancels the refund that waits for it', async () => {
  scopeKey = 'baker:live'
  const { result } = renderHook(useTapToPayReaderCoordinator, { wrapper: Provider })
  const { kioskoOperationQueue } = result.current
  const charge = kioskoOperationQueue.append(async () => 'paid')
  const refund = kioskoOperationQueue.append(jest.fn())
  act(() => {
    // Progress arrives as a string and is kept as a number: '0.5' becomes 0.5.
    report.onDidReportReaderSoftwareUpdateProgress?.('0.5')
  })
  expect(result.current.readerState).toEqual({ kind: 'updating', progress: 0.5 })
  // The charge has already started, so losing the reader cancels just the waiting refund, and the
  // update state returns to idle.
  act(() => report.onDidDisconnect?.('out_of_range'))
  await expect(refund).rejects.toThrow(AsyncQueueCancelledError)
  expect(await charge).toBe('paid')
  expect(result.current.readerState).toEqual({ kind: 'idle' })
})
