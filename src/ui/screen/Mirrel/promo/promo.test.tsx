/*
 * Runs the promotion inside a small home screen whose two texts call `present` and `cancel`. The
 * network is mocked, storage is emptied before each test, and time is advanced by hand. The tests
 * cover when the sheet appears, what keeps it away, and how closing it or registering changes the
 * stored flag and the tracked events.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { createRef } from 'react'
import { Text } from 'react-native'
import AsyncStorage from '@react-native-async-storage/async-storage'
import { networkFetch } from '@/platform/network'
import { renderScreen, type ScreenOptions } from '@/testing/renderScreen'
import LumoBottomSheet, { type LumoBottomSheetHandle } from '@/ui/kit/LumoBottomSheet'
import { useMirrelPromoSheet } from './useMirrelPromoSheet'

jest.mock('@/platform/network', () => ({
  ...jest.requireActual('@/platform/network'),
  networkFetch: jest.fn(),
}))

/**
 * Must equal the key that useMirrelPromoSheet builds from the account's token.
 */
const storageKey = 'mirrelPromoSheet:dismissed:acct_test'
const fetchMock = jest.mocked(networkFetch)

beforeEach(async () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined)
  await AsyncStorage.clear()
  fetchMock.mockReset()
})

/**
 * A second sheet on the same screen, which stands for one that the user opens.
 */
const filters = createRef<LumoBottomSheetHandle>()

function Home() {
  const { present, cancel, MirrelPromoSheet } = useMirrelPromoSheet()
  return (
    <>
      <Text onPress={present}>Return</Text>
      <Text onPress={cancel}>Leave</Text>
      <LumoBottomSheet ref={filters} />
      {MirrelPromoSheet}
    </>
  )
}

const renderHome = (options?: ScreenOptions) =>
  renderScreen(<Home />, { flags: ['mobile_mirrel_promo'], ...options })

/**
 * The async variant also lets promises settle between timers, such as the read from storage.
 */
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))
const press = (text: string) => fireEvent.press(screen.getByText(text))
const title = 'Analyze and act on your data with Mirrel'

test('appears half a second after the last return, and never again once closed', async () => {
  const app = await renderHome()
  // Lets the stored flag be read and the sheet mount; until then a return shows nothing.
  await wait(50)
  press('Return')
  press('Leave')
  await wait(600)
  // The second return comes 400 ms after this one and restarts the delay. At the check, 800 ms
  // have passed since the first but only 400 since the last, so the sheet is still absent.
  press('Return')
  await wait(400)
  press('Return')
  await wait(400)
  expect(screen.queryByText(title)).toBeNull()
  await wait(1000)
  screen.getByText(title)
  expect(app.events('mirrel_promo.shown')).toHaveLength(1)

  fireEvent(
    screen.getByTestId('lumo-bottom-sheet-backdrop', { includeHiddenElements: true }),
    'responderRelease',
  )
  await wait(1000)
  expect(app.events('mirrel_promo.dismissed')).toHaveLength(1)
  expect(await AsyncStorage.getItem(storageKey)).toBe('true')
  press('Return')
  await wait(1000)
  expect(screen.queryByText(title)).toBeNull()
})

// The first two rows store "false", so the flags alone must keep the sheet away.
test.each<[reason: string, options: ScreenOptions, stored: string]>([
  ['without the gate', { flags: [] }, 'false'],
  ['with the kill switch', { flags: ['mobile_mirrel_promo', 'ivro_mobile_disable_mirrel_promo'] }, 'false'],
  ['to those who closed it before', {}, 'true'],
])('does not appear %s', async (_reason, options, stored) => {
  await AsyncStorage.setItem(storageKey, stored)
  await renderHome(options)
  await wait(50)
  press('Return')
  await wait(1500)
  expect(screen.queryByText(title)).toBeNull()
})

test('does not appear beside a sheet that the user has just opened, but on the next return', async () => {
  await renderHome()
  await wait(50)
  press('Return')
  // Opens the other sheet within the half second, so the promotion finds it when its timer fires
  // and gives up. Nothing is stored, which lets the next return succeed.
  act(() => filters.current?.present())
  await wait(1500)
  expect(screen.queryByText(title)).toBeNull()
  act(() => filters.current?.dismiss())
  await wait(500)
  press('Return')
  await wait(1500)
  screen.getByText(title)
})

test('a failed registration can be repeated, and a successful one ends the promotion', async () => {
  const app = await renderHome()
  await wait(50)
  press('Return')
  await wait(1500)
  for (const response of [
    new Response('', { status: 503 }),
    Response.json({ success: 0 }),
    new Error('offline'),
  ]) {
    if (response instanceof Error) fetchMock.mockRejectedValueOnce(response)
    else fetchMock.mockResolvedValueOnce(response)
    press('Join waitlist')
    await wait(10)
  }
  // Only a failed status is reported by its text; a rejected answer and a network error share one
  // general reason.
  expect(app.events('mirrel_promo.register_failed').map(({ error_message }) => error_message)).toEqual([
    'HTTP 503',
    'registration_failed',
    'registration_failed',
  ])

  fetchMock.mockResolvedValueOnce(Response.json({ success: true }))
  const button = screen.getByRole('button', { name: 'Join waitlist' })
  // Two presses in a row must send one request: three failures and this success make four calls.
  fireEvent.press(button)
  fireEvent.press(button)
  await wait(10)
  expect(fetchMock).toHaveBeenCalledTimes(4)
  const [url, request] = fetchMock.mock.lastCall ?? []
  expect(url).toMatch(/\/preview\/register$/)
  expect(request?.body).toBe('{"email":"ada@example.com","preview":"zorvak_mirrel"}')
  // The exact list of headers shows that no session credential goes along.
  expect(Object.keys(request?.headers ?? {})).toEqual(['Content-Type', 'Accept', 'User-Agent'])
  screen.getByText('Access requested')
  screen.getByText("We'll send you an email when Mirrel is enabled on your account.")
  expect(await AsyncStorage.getItem(storageKey)).toBe('true')

  fireEvent(
    screen.getByTestId('lumo-bottom-sheet-backdrop', { includeHiddenElements: true }),
    'responderRelease',
  )
  await wait(1000)
  // Closing after a successful registration is not tracked as a dismissal.
  expect(app.events('mirrel_promo.dismissed')).toEqual([])
})
