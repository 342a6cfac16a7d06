/*
 * Renders the add-to-wallet page by its route and plays the part of the native wallet. The code
 * under test registers its handlers with a fake wallet, and the helpers call them with the id of
 * the latest attempt. Each test opens the page, and the outcome is read from tracked events,
 * toasts, log calls, calls to the wallet, the current path or what is on the screen. Shared mocks
 * are put back to a working wallet before every test.
 */
import { act, fireEventAsync, screen, waitFor } from '@testing-library/react-native'
import { refuse } from '@wisp/data/testing'
import { testCard } from '@/money-management/cards/testCard'
import { AppLogger } from '@/observability/AppLogger'
import type { WalletEvents } from '@/platform/walletProvisioning.types'
import { renderScreen, type ScreenOptions } from '@/testing/renderScreen'
import { useKelmorFetch } from '@/transport/http/useKelmorFetch'

type Handler = (event: object) => void
/**
 * Holds one handler per event name. Removing a subscription deletes its entry, so sending an event
 * after the page has closed calls nothing.
 */
const mockHandlers = new Map<string, Handler>()
const mockWallet = {
  canAddCard: jest.fn(() => true),
  startProvisioning: jest.fn<Promise<void>, string[]>(async () => undefined),
  completeProvisioning: jest.fn(async () => undefined),
  addListener: (name: string, handler: Handler) => {
    mockHandlers.set(name, handler)
    return { remove: () => mockHandlers.delete(name) }
  },
}
/**
 * Jest moves the mock factory below to the top of the module and lets it refer only to outer
 * variables whose names begin with "mock".
 */
let mockKit = 'simulated'
jest.mock('@/platform/walletProvisioning', () => {
  const { Pressable } = jest.requireActual('react-native')
  return {
    // A getter, so that each read sees the current value. A plain property would keep the value
    // from when the factory ran, and a test could not switch to "none".
    get walletKit() {
      return mockKit
    },
    ApplePushProvisioning: mockWallet,
    AppleWalletButton: (props: object) => <Pressable role="button" aria-label="Add to wallet" {...props} />,
  }
})
jest.mock('@/transport/http/useKelmorFetch')

const fetchDetails = jest.fn()
const levels = ['info', 'warn', 'error'] as const
const logs = levels.map((level) => jest.spyOn(AppLogger, level))
// Clearing the mocks forgets their calls but not their behaviour, so the results that some tests
// change, a refused card and a failing start, are set again here.
beforeEach(() => {
  jest.clearAllMocks()
  mockHandlers.clear()
  mockKit = 'simulated'
  mockWallet.canAddCard.mockReturnValue(true)
  mockWallet.startProvisioning.mockResolvedValue(undefined)
  for (const log of logs) log.mockImplementation()
  jest.mocked(useKelmorFetch).mockReturnValue(fetchDetails.mockReset())
})

const cardPath = 'GET /v1/cardora/cards/:card'
const wallets = { primary_account_identifier: 'V-1', apple_pay: { eligible: true } }
/**
 * Each value begins with "secret", as do the nonce, signature and certificates below, so one
 * pattern can find any of them in the logs.
 */
const details = { contents: 'secret-1', activation_data: 'secret-2', ephemeral_public_key: 'secret-3' }
const answer = (body: unknown, status = 200) => new Response(JSON.stringify(body), { status })

/**
 * The defaults describe a card that can be added. Options replace whole entries: an empty flags
 * list turns the feature off, and other answers replace the card built from fields.
 */
async function open(fields: object = {}, options: ScreenOptions = {}) {
  const app = await renderScreen('/cards/ic_1/add-to-apple-wallet', {
    look: '2026',
    flags: ['ivro_mobile_cardora_apple_pay_app_provisioning_enabled'],
    rights: ['cardora_card_sensitive_read'],
    answers: { [cardPath]: testCard({ wallets, ...fields }) },
    ...options,
  })
  // Ordered by step and not by time: attempted, canceled, attempted, failed comes out as
  // attempted, attempted, canceled, failed.
  const outcomes = () =>
    ['attempted', 'succeeded', 'canceled', 'failed'].flatMap((step) =>
      app.events(`mobile_tillbook_cardora_apple_push_provisioning_${step}`).map(() => step),
    )
  return { ...app, outcomes }
}

const add = async () => fireEventAsync.press(await screen.findByRole('button', { name: 'Add to wallet' }))
/**
 * The id is random, so it is read back from the first argument of the last native start.
 */
const attemptId = () => mockWallet.startProvisioning.mock.lastCall?.[0] ?? ''
/**
 * The event's own fields come last, so a test can override attemptId and pose as another attempt.
 */
const send = (name: keyof WalletEvents, event: object = {}) =>
  act(async () => mockHandlers.get(name)?.({ attemptId: attemptId(), ...event }))
const request = (requestId: string) =>
  send('onRequestEncryptedData', {
    requestId,
    nonce: 'secret+nonce',
    nonceSignature: 'secret-signature',
    certificates: ['secret-a', 'secret-b'],
  })

test('a card is added once the wallet says so, and nothing secret is logged', async () => {
  const app = await open()
  await add()
  // The second press meets an attempt that is still active, so the wallet is started only once.
  await add()
  expect(mockWallet.startProvisioning.mock.calls).toEqual([
    [attemptId(), 'Ada Baker', '4242', 'V-1', 'mastercard'],
  ])
  fetchDetails.mockResolvedValue(answer(details))
  await request('r1')
  const [address, init] = fetchDetails.mock.lastCall as [string, object]
  const [path, query] = address.split('?')
  expect(path).toBe('/v1/cardora/cards/ic_1/push_provisioning_details')
  // The plus sign in the nonce proves the encoding: sent unescaped, it would be read back as a
  // space.
  expect([...new URLSearchParams(query)]).toEqual([
    ['ios[nonce]', 'secret+nonce'],
    ['ios[nonce_signature]', 'secret-signature'],
    ['ios[certificates][0]', 'secret-a'],
    ['ios[certificates][1]', 'secret-b'],
  ])
  expect(init).toMatchObject({ isPrivate: true })
  expect(mockWallet.completeProvisioning).toHaveBeenCalledWith(attemptId(), 'r1', ...Object.values(details))
  // Handing over the data does not close the page; only the wallet's own completion does.
  expect(app.pathname()).toBe('/cards/ic_1/add-to-apple-wallet')

  await send('onProvisioningComplete', { attemptId: 'another' })
  expect(app.outcomes()).toEqual(['attempted'])
  await send('onProvisioningComplete')
  // The attempt has already succeeded, so this late error must not add a "failed" outcome.
  await send('onProvisioningError', { nativeDomain: 'x', nativeCode: 1, message: 'late' })
  expect(app.outcomes()).toEqual(['attempted', 'succeeded'])
  expect(app.pathname()).toBe('/cards/ic_1')
  // Searches the calls of all three log levels for the protected values and the cardholder's name.
  expect(JSON.stringify(logs.map(({ mock }) => mock.calls))).not.toMatch(/secret|Ada/)
})

// Each row gives a name, a way for the fetch to go wrong and the failure code expected in the
// error log.
test.each([
  ['status 404', () => fetchDetails.mockResolvedValue(answer({ error: 'secret' }, 404)), 'http_response'],
  [
    'an empty field',
    () => fetchDetails.mockResolvedValue(answer({ ...details, activation_data: '' })),
    'response_contract',
  ],
  [
    'a lost connection',
    () => fetchDetails.mockRejectedValue(new Error('Offline')),
    'native_or_transport_failure',
  ],
])('%s fails the attempt once, and it can be repeated', async (_, fail, failure_code) => {
  const app = await open()
  fail()
  // In each round the failed fetch ends the attempt and the wallet's late error is ignored, so the
  // error log grows by one per round: 1, then 2. The second round also shows that a failed attempt
  // does not block the next.
  for (const count of [1, 2]) {
    await add()
    await request(`r${count}`)
    await send('onProvisioningError', { nativeDomain: 'x', nativeCode: 1, message: 'late' })
    expect(AppLogger.error).toHaveBeenCalledTimes(count)
  }
  expect(AppLogger.error).toHaveBeenCalledWith(expect.any(String), { failure_code })
  expect(app.toasts()).toEqual(Array(2).fill('Something went wrong. Please try again.'))
  expect(mockWallet.completeProvisioning).not.toHaveBeenCalled()
})

test('only the wallet’s latest request counts', async () => {
  const app = await open()
  // Keeps the resolvers in the order of the requests, so index 0 answers "r1" and index 1 answers
  // "r2", whenever the test chooses.
  const answers: ((response: Response) => void)[] = []
  fetchDetails.mockImplementation(() => new Promise((resolve) => answers.push(resolve)))
  await add()
  await request('r1')
  await request('r2')
  // The older request fails while the newer one is still waiting, which must not show an error or
  // end the attempt.
  await act(async () => answers[0]?.(answer({}, 500)))
  expect(app.toasts()).toEqual([])
  await act(async () => answers[1]?.(answer(details)))
  expect(mockWallet.completeProvisioning).toHaveBeenCalledTimes(1)
  expect(mockWallet.completeProvisioning).toHaveBeenCalledWith(attemptId(), 'r2', ...Object.values(details))
})

test('whoever cancels stays, without an error', async () => {
  const app = await open()
  await add()
  await send('onProvisioningCanceled')
  expect(app.outcomes()).toEqual(['attempted', 'canceled'])
  expect(app.toasts()).toEqual([])
  // The second attempt cannot open the wallet at all. The button swallows the rejection, so the
  // failure shows up only through the tracked outcome.
  mockWallet.startProvisioning.mockRejectedValue(new Error('No wallet'))
  await add()
  await waitFor(() => expect(app.outcomes()).toEqual(['attempted', 'attempted', 'canceled', 'failed']))
})

test('after the page has closed, the attempt is over', async () => {
  const app = await open()
  await add()
  // Taken before the page closes, because closing removes it from the map. Calling it directly
  // afterwards imitates an event that was already on its way.
  const complete = mockHandlers.get('onProvisioningComplete')
  await fireEventAsync.press(screen.getByRole('button', { name: 'Close' }))
  expect(app.pathname()).toBe('/cards/ic_1')
  complete?.({ attemptId: attemptId() })
  expect(app.outcomes()).toEqual(['attempted'])
})

// Each row gives the end of the test's name, the expected text, card fields, render options and a
// preparation. The last row differs from the others: the card passes the page's own checks and is
// refused by the device.
test.each<[string, RegExp, object, ScreenOptions, () => void]>([
  ['of a build without a wallet', /This version of the app can/, {}, {}, () => (mockKit = 'none')],
  ['that is frozen', /This card is frozen/, { status: 'inactive' }, {}, () => {}],
  ['while the feature is off', /can't be added/, {}, { flags: [] }, () => {}],
  ['without the right to read its number', /permission/, {}, { rights: [] }, () => {}],
  ['that the wallet holds', /already/, {}, {}, () => mockWallet.canAddCard.mockReturnValue(false)],
])('a card %s gets a reason and no button', async (_, reason, fields, options, prepare) => {
  // Has to come before the page opens, since the wallet's state is read while rendering.
  prepare()
  const app = await open(fields, options)
  await screen.findByText(reason)
  expect(screen.queryByRole('button', { name: 'Add to wallet' })).not.toBeOnTheScreen()
  await fireEventAsync.press(screen.getByRole('button', { name: 'Close' }))
  expect(app.pathname()).toBe('/cards/ic_1')
})

test('a card that cannot be loaded can be closed and retried', async () => {
  const app = await open({}, { answers: { [cardPath]: refuse(500, {}) } })
  await screen.findByText('The card could not be loaded')
  // The query throws if the button is missing, so this line is a check by itself.
  screen.getByRole('button', { name: 'Close' })
  // Puts a working answer in place before the retry, so the same page recovers without being
  // opened again.
  app.serve({ [cardPath]: testCard({ wallets }) })
  await fireEventAsync.press(screen.getByRole('button', { name: 'Try again' }))
  expect(await screen.findByRole('button', { name: 'Add to wallet' })).toBeOnTheScreen()
})
