import { locationPermission } from '@/platform/locationPermission'
import * as platform from '@/platform/readerSdk'
import type { ReaderSdk, SdkReader } from '@/platform/readerSdk.types'
import { createStore } from '@/storage/createStore'

const location = {
  id: 'kml_1',
  display_name: 'Bakery',
  address: { line1: '1 Main St', country: 'US' },
  address_kanji: null,
  address_kana: null,
  livemode: true,
  metadata: {},
}

/** For `renderScreen`: the place where the reader of `addReader` connects. */
export const readerAnswers = { 'GET /v1/kiosko/locations': { data: [location], has_more: false } }

/**
 * Gives the phone a card reader, which a build without the SDK does not have, and the permission that it needs. A card
 * is held against it at once. Undo it with `jest.restoreAllMocks`.
 */
export function addReader(operations: Partial<ReaderSdk> = {}) {
  const connection = createStore<SdkReader | null>(null)
  const discoveredReaders = [{}]
  const intent = (status: string) => async () => ({ paymentIntent: { id: 'pi_1', status } })
  const connectReader = jest.fn<ReturnType<ReaderSdk['connectReader']>, []>(async () => {
    connection.set({ locationId: location.id })
    return {}
  })
  const createPaymentIntent = jest.fn(intent('requires_payment_method'))
  const sdk: ReaderSdk = {
    ...platform.useZorvakKiosko(),
    discoveredReaders,
    supportsReadersOfType: async () => ({ readerSupportResult: true }),
    discoverReaders: async () => ({}),
    connectReader,
    createPaymentIntent,
    collectPaymentMethod: intent('requires_confirmation'),
    confirmPaymentIntent: intent('succeeded'),
    ...operations,
  }
  jest.replaceProperty(platform, 'readerKit', 'simulated')
  jest.spyOn(platform, 'useZorvakKiosko').mockImplementation(() => ({
    ...sdk,
    connectedReader: connection.useSelector((reader) => reader),
  }))
  jest.spyOn(locationPermission, 'read').mockResolvedValue({ status: 'granted', canAskAgain: true })
  return { connectReader, createPaymentIntent }
}
