/*
 * Simulates a card reader in a browser: a dialog stands for the tap of a card, while locations,
 * payments and refunds go to the backend. The provider creates one reader and shares it through
 * context; the hook subscribes a component to its state and adds its operations. A payment runs
 * through connecting, creating, collecting and confirming, in that order, because each step uses
 * what the one before stored: the connection's token, the payment by its id, then the card.
 * Failures resolve as `error` instead of rejecting.
 */
import {
  createContext,
  useContext,
  useEffect,
  useInsertionEffect,
  useMemo,
  useState,
  useSyncExternalStore,
} from 'react'
import { askInNativeDialog } from './nativeDialog.web'
import type {
  ReaderCallbacks,
  ReaderKit,
  ReaderSdk,
  ReaderSdkError,
  SdkPaymentIntent,
  SdkReader,
  ZorvakKioskoProviderProps,
} from './readerSdk.types'
import { settings } from './settings'

/**
 * The operations that can resolve with an `error`, and so can be made to fail on demand.
 */
type Operation = Exclude<
  keyof ReaderSdk,
  'isInitialized' | 'discoveredReaders' | 'connectedReader' | 'initialize' | 'disconnectReader'
>

declare global {
  // Operations that fail, with their errors. For tests and the console.
  var tillbookReaderErrors: Partial<Record<Operation, ReaderSdkError>> | undefined
}

/** Sample cards, real payments: they reach the backend as those of a reader do. */
export const readerKit: ReaderKit = 'simulated'

const acceptedCard = '4242424242424242'

/**
 * Read at each call, so an error can be set or removed between two steps of a payment.
 */
const getPlannedError = (operation: Operation) => globalThis.tillbookReaderErrors?.[operation]

const fail = (code: string, message: string) => ({ error: { code, message } })

/**
 * Backend codes that have their own SDK code; others become `ZORVAK_API_ERROR`.
 */
const errorCodes: Record<string, string> = {
  card_declined: 'DECLINED_BY_ZORVAK_API',
  card_not_supported: 'CARD_NOT_SUPPORTED',
}

/**
 * The currency decides how many minor units make one unit: 1234 in USD is divided by 10 ** 2 and
 * shows 12.34, while 500 in JPY is divided by 10 ** 0 and stays 500.
 */
function formatAmount(amount: number, currency: string): string {
  const format = new Intl.NumberFormat(navigator.language, { style: 'currency', currency })
  return format.format(amount / 10 ** (format.resolvedOptions().maximumFractionDigits ?? 2))
}

/**
 * The `undefined` members let a check of `error` narrow `body` even after both are destructured.
 */
type Answer<Body> = { error: ReaderSdkError; body?: undefined } | { error?: undefined; body: Body }

/** Like the SDK, it sends a connection token and no session, so a payment stays with the account that connected. */
async function ask<Body>(token: string, path: string, input?: object): Promise<Answer<Body>> {
  try {
    // oxlint-disable-next-line no-restricted-globals -- see above
    const response = await fetch(`${settings.api}${path}`, {
      method: input ? 'POST' : 'GET',
      headers: { authorization: `Bearer ${token}`, 'content-type': 'application/json' },
      body: input && JSON.stringify(input),
      credentials: 'omit',
    })
    // A body that is not JSON throws here whatever the status, and so counts as a failed
    // connection.
    const body = (await response.json()) as Body & { error?: { code?: string; message: string } }
    if (response.ok) return { body }
    // Status 401 takes precedence over the code in the body. A 402 with `card_declined` gives
    // `DECLINED_BY_ZORVAK_API`.
    const code = response.status === 401 ? 'SESSION_EXPIRED' : errorCodes[body.error?.code ?? '']
    return fail(code ?? 'ZORVAK_API_ERROR', body.error?.message ?? `Status ${response.status}`)
  } catch {
    return fail('ZORVAK_API_CONNECTION_ERROR', 'The connection failed. Please try again.')
  }
}

type State = Pick<ReaderSdk, 'isInitialized' | 'discoveredReaders' | 'connectedReader'>
/**
 * `token` is that of the connection which created the payment; `card` is missing until one has
 * been collected.
 */
type Payment = { token: string; amount: number; currency: string; card?: string }
type Location = {
  id: string
  address?: { country?: string } | null
  address_kanji?: { country?: string } | null
}

/**
 * Holds the reader's state outside React. Components learn of changes through `renderers`, and SDK
 * events go to `listeners`.
 */
class BrowserReader {
  state: State = { isInitialized: false, discoveredReaders: [], connectedReader: null }
  /**
   * Until a provider is set, connecting resolves with this error's message.
   */
  private getToken: () => Promise<string> = () => Promise.reject(new Error('There is no token provider'))
  private readonly renderers = new Set<() => void>()
  private readonly listeners = new Set<ReaderCallbacks>()
  private connection: { token: string; end: AbortController } | null = null
  private readonly payments = new Map<string, Payment>()
  private card = acceptedCard

  setTokenProvider(provider: () => Promise<string>) {
    this.getToken = provider
  }

  /**
   * An arrow function, because it is passed on without its object. Its fixed identity also spares
   * React from subscribing again on every render.
   */
  readonly subscribe = (render: () => void) => {
    this.renderers.add(render)
    return () => void this.renderers.delete(render)
  }

  listen(callbacks: ReaderCallbacks) {
    this.listeners.add(callbacks)
    return () => void this.listeners.delete(callbacks)
  }

  /**
   * Replaces the state object instead of changing it: React compares snapshots by identity and
   * would skip the render otherwise.
   */
  private update(change: Partial<State>) {
    this.state = { ...this.state, ...change }
    for (const render of this.renderers) render()
  }

  private tell(report: (callbacks: ReaderCallbacks) => void) {
    for (const callbacks of this.listeners) report(callbacks)
  }

  private async takeCard(purpose: string, end: AbortController) {
    const choice = await askInNativeDialog(
      'Card reader',
      ['Hold the card near this device', purpose],
      [
        ['tap', { label: 'Tap the sample card', tone: 'main' }],
        ['cancel', { label: 'Cancel' }],
      ],
      end.signal,
    )
    // Comes before the choice is read, so a disconnection during the dialog is reported as such
    // and not as a cancellation.
    if (end.signal.aborted) return fail('NOT_CONNECTED_TO_READER', 'The reader was disconnected.')
    return choice === 'tap' ? { card: this.card } : fail('CANCELED', 'The payment was canceled.')
  }

  readonly operations: Omit<ReaderSdk, keyof State> = {
    initialize: async () => this.update({ isInitialized: true }),

    supportsReadersOfType: async () => {
      const error = getPlannedError('supportsReadersOfType')
      return error ? { error } : { readerSupportResult: true }
    },

    discoverReaders: async () => {
      // A planned error wins over the check for a connection. Without a connection that check
      // yields null, which the last `??` turns into the `undefined` that callbacks expect.
      const error =
        getPlannedError('discoverReaders') ??
        (this.connection && fail('ALREADY_CONNECTED_TO_READER', 'A reader is connected already.').error) ??
        undefined
      // The reader is an empty object because its location is known only once it connects.
      if (!error) this.update({ discoveredReaders: [{}] })
      this.tell((callbacks) => callbacks.onFinishDiscoveringReaders?.(error))
      return { error }
    },

    connectReader: async ({ locationId }) => {
      const planned = getPlannedError('connectReader')
      if (planned) return { error: planned }
      let token: string
      try {
        // Asked for once per connection; the connection and its payments then keep this token.
        token = await this.getToken()
      } catch (error) {
        return fail('ZORVAK_API_CONNECTION_ERROR', error instanceof Error ? error.message : String(error))
      }
      const { error, body } = await ask<{ data: Location[] }>(token, '/v1/kiosko/locations?limit=100')
      if (error) return { error }
      const location = body.data.find(({ id }) => id === locationId)
      if (!location) return fail('UNEXPECTED_SDK_ERROR', 'The address of this reader no longer exists.')
      // Fields of `address` override those of `address_kanji`, and spreading null adds nothing.
      // With only a kanji address in JP the country is JP; with neither address it is undefined.
      const { country } = { ...location.address_kanji, ...location.address }
      const reader: SdkReader = { locationId, location: { address: { country } } }
      // Set before the update, so that whatever reacts to the connected reader can already use the
      // connection.
      this.connection = { token, end: new AbortController() }
      this.update({ connectedReader: reader })
      return {}
    },

    createPaymentIntent: async ({ paymentMethodTypes, captureMethod, ...payment }) => {
      const planned = getPlannedError('createPaymentIntent')
      if (planned) return { error: planned }
      if (!this.connection) return fail('NOT_CONNECTED_TO_READER', 'No reader is connected.')
      const { token } = this.connection
      // Only these two names differ from the backend's; the other fields pass through unchanged.
      const input = { ...payment, payment_method_types: paymentMethodTypes, capture_method: captureMethod }
      const { error, body } = await ask<SdkPaymentIntent>(token, '/v1/payment_intents', input)
      if (error) return { error }
      // Confirming and cancelling take the token from here, so they keep working after the reader
      // is disconnected.
      this.payments.set(body.id, { token, amount: payment.amount, currency: payment.currency })
      return { paymentIntent: { id: body.id, status: body.status } }
    },

    collectPaymentMethod: async ({ paymentIntent }) => {
      const planned = getPlannedError('collectPaymentMethod')
      if (planned) return { error: planned }
      const payment = this.payments.get(paymentIntent.id)
      if (!payment || !this.connection) return fail('NOT_CONNECTED_TO_READER', 'No reader is connected.')
      const purpose = formatAmount(payment.amount, payment.currency)
      const taken = await this.takeCard(purpose, this.connection.end)
      if ('error' in taken) return taken
      // Changes the stored payment, where confirming finds the card. Nothing is sent yet, and the
      // status returned below is set locally.
      payment.card = taken.card
      return { paymentIntent: { ...paymentIntent, status: 'requires_confirmation' } }
    },

    confirmPaymentIntent: async ({ paymentIntent: { id } }) => {
      const planned = getPlannedError('confirmPaymentIntent')
      if (planned) return { error: planned }
      const { token = '', card } = this.payments.get(id) ?? {}
      const { error, body } = await ask<SdkPaymentIntent>(token, `/v1/payment_intents/${id}/confirm`, {
        payment_method_data: { type: 'card_present', card_present: { number: card } },
      })
      return error ? { error } : { paymentIntent: { id, status: body.status } }
    },

    cancelPaymentIntent: async ({ paymentIntent: { id } }) => {
      const planned = getPlannedError('cancelPaymentIntent')
      if (planned) return { error: planned }
      // The empty input makes this a POST; without it `ask` would send a GET.
      const { error } = await ask(this.payments.get(id)?.token ?? '', `/v1/payment_intents/${id}/cancel`, {})
      return { error }
    },

    processRefund: async ({ chargeId, amount, currency }) => {
      const planned = getPlannedError('processRefund')
      if (planned) return { error: planned }
      if (!this.connection) return fail('NOT_CONNECTED_TO_READER', 'No reader is connected.')
      // Read before the dialog opens, so the refund uses the connection it began with.
      const { token, end } = this.connection
      const taken = await this.takeCard(`Refund ${formatAmount(amount, currency)}`, end)
      if ('error' in taken) return taken
      // The currency serves only the dialog's text and is not sent.
      const { error, body } = await ask<{ id: string }>(token, '/v1/refunds', { charge: chargeId, amount })
      return error ? { error } : { refund: { id: body.id } }
    },

    // Aborting comes first, so a pending `takeCard` sees the disconnection. Listeners hear of it
    // after the state has changed, and not at all if nothing was connected.
    disconnectReader: async () => {
      if (!this.connection) return
      this.connection.end.abort()
      this.connection = null
      this.update({ connectedReader: null, discoveredReaders: [] })
      this.tell((callbacks) => callbacks.onDidDisconnect?.('disconnect_requested'))
    },

    setSimulatedCard: async (cardNumber) => {
      const planned = getPlannedError('setSimulatedCard')
      if (planned) return { error: planned }
      this.card = cardNumber
      return {}
    },
  }
}

/**
 * Without a provider, components share this default reader, which cannot get a token and so cannot
 * connect.
 */
const ReaderContext = createContext(new BrowserReader())

export function ZorvakKioskoProvider({ tokenProvider, children }: ZorvakKioskoProviderProps) {
  // The initializer function runs once per mounted provider, so renders do not replace the reader
  // and lose its connection.
  const [reader] = useState(() => new BrowserReader())
  // Insertion effects run before layout and ordinary effects, so a child that connects from an
  // effect already gets the current provider.
  useInsertionEffect(() => reader.setTokenProvider(tokenProvider), [reader, tokenProvider])
  return <ReaderContext value={reader}>{children}</ReaderContext>
}

export function useZorvakKiosko(callbacks?: ReaderCallbacks): ReaderSdk {
  const reader = useContext(ReaderContext)
  // A new `callbacks` object on each render would be removed and added again each time, so callers
  // gain from keeping it stable.
  useEffect(() => callbacks && reader.listen(callbacks), [reader, callbacks])
  const state = useSyncExternalStore(reader.subscribe, () => reader.state)
  // The result changes only with the state or the reader, and the functions in it stay the same
  // across state changes.
  return useMemo(() => ({ ...state, ...reader.operations }), [state, reader])
}
