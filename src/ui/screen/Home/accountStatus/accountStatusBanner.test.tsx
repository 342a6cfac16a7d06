/*
 * Tests both forms of the account status banner together with their session and storage, while
 * analytics and link opening are mocked and requests get prepared answers. `open` renders a banner
 * for one account and can switch to another, and `store` and `stored` work on the raw dismissal
 * record. The cases cover pressing and dismissing, the lifetime of a dismissal, optional buttons,
 * a failed request and a read that ends too late.
 */
import AsyncStorage from '@react-native-async-storage/async-storage'
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native'
import { createTestData, refuse } from '@wisp/data/testing'
import type { ReactNode } from 'react'
import { ThemeProvider } from '@/design-system/theme/ThemeProvider'
import { AppLogger } from '@/observability/AppLogger'
import { links } from '@/platform/links'
import { CurrentSessionProvider } from '@/session/records/CurrentSessionProvider'
import type { SessionInfo } from '@/session/records/SessionInfo'
import { AccountStatusBanner } from './AccountStatusBanner'
import { AccountStatusBanner2026 } from './AccountStatusBanner2026'
import { getDismissalStorage } from './bannerDismissals'

/**
 * Jest moves `jest.mock` calls above the imports and lets a factory use an outer variable only if
 * its name starts with `mock`. The variable is read when `track` is requested, by which time it is
 * set.
 */
const mockTrack = jest.fn()
jest.mock('@/analytics/useAnalytics', () => ({ useAnalytics: () => ({ track: mockTrack }) }))
jest.mock('@/platform/links', () => ({ links: { open: jest.fn(async () => {}) } }))

const day = 86_400_000
const path = 'GET /v1/risk/ui/account_status_banner'
/**
 * `more` is spread last, so a test can replace a default field, for example with `button: null`.
 */
const banner = (more: object = {}) => ({
  banner: {
    key: 'K',
    type: 'caution',
    dismissible: true,
    title: 'Verify',
    description: 'Verify your details',
    button: { text: 'Go', url: 'https://a.b/c' },
    ...more,
  },
})

/**
 * `switchTo` renders the same tree with another token instead of mounting a new one, so state kept
 * from the first account would show up.
 */
function open(answer: unknown, content: ReactNode = <AccountStatusBanner2026 />) {
  const data = createTestData({ [path]: answer })
  const inAccount = (token: string) => (
    <data.Provider>
      <ThemeProvider>
        <CurrentSessionProvider session={{ account: { token } } as SessionInfo}>
          {content}
        </CurrentSessionProvider>
      </ThemeProvider>
    </data.Provider>
  )
  const { rerender } = render(inAccount('acct_1'))
  return { data, switchTo: (token: string) => rerender(inAccount(token)) }
}

/**
 * Writes the record directly, so its key and fields must match what the dismissal storage reads.
 * `age` is how long ago the dismissal took place.
 */
const store = (bannerKey: string, age: number) =>
  AsyncStorage.setItem(
    'account_status_banner_dismissed:acct_1',
    JSON.stringify({ bannerKey, dismissedAt: Date.now() - age }),
  )
const stored = () => AsyncStorage.getItem('account_status_banner_dismissed:acct_1')
/**
 * Shortens each call to its name and key. An event without `key` shows its old and new keys
 * instead, so `K>` means that K gave way to an empty key, and `undefined>undefined` that the event
 * has none of them.
 */
const events = () =>
  mockTrack.mock.calls.map(([name, { key, new_key, old_key }]) =>
    [name, key ?? `${old_key}>${new_key}`].join(' '),
  )

beforeEach(async () => {
  mockTrack.mockClear()
  await AsyncStorage.clear()
})

test('a banner opens its page, and dismissing it hides it only for this account', async () => {
  const { data, switchTo } = open(banner())
  // The accessible name includes the description, although only the title is visible.
  const row = await screen.findByRole('link', { name: 'Account action required. Verify your details' })
  expect(data.requests[0]?.headers).toMatchObject({ 'zorvak-beta': 'account_status_banner_beta=v1' })
  fireEvent.press(row)
  expect(links.open).toHaveBeenCalledWith('https://a.b/c')
  fireEvent.press(screen.getByRole('button', { name: 'Dismiss banner' }))
  // Checked without waiting: the banner must go at once, before the dismissal has been written.
  expect(screen.queryByText('Account action required')).toBeNull()
  await waitFor(async () => expect(await stored()).toContain('"bannerKey":"K"'))
  expect(events()).toEqual([
    'account_status_banner.viewed K',
    'account_status_banner.cta_clicked K',
    'url_opened undefined>undefined',
    'account_status_banner.dismissed K',
    'account_status_banner.changed K>',
  ])
  switchTo('acct_2')
  expect(await screen.findByText('Account action required')).toBeOnTheScreen()
})

// A dismissal counts for less than 14 days. At 13 days the banner stays hidden, at exactly 14 it
// shows again, and a record for L does not hide K even after one day.
test.each([
  ['K', 13 * day, false],
  ['K', 14 * day, true],
  ['L', day, true],
])('dismissed as %s %d ms ago, it shows: %s', async (key, age, isShown) => {
  await store(key, age)
  const { data } = open(banner())
  await waitFor(() => expect(data.requests).toHaveLength(1))
  // Lets pending updates finish; otherwise the count of 0 could pass before a banner had the
  // chance to appear.
  await act(async () => {})
  await waitFor(() => expect(screen.queryAllByText('Account action required')).toHaveLength(isShown ? 1 : 0))
  // A record that no longer applies is removed before the banner shows, so storage is empty
  // exactly in the cases where it is visible.
  expect((await stored()) === null).toBe(isShown)
})

test('the classic notice has close and action buttons only if the banner defines them', async () => {
  // The unknown type also exercises the fallback to the default notice.
  open(banner({ dismissible: false, button: null, type: 'brand_new' }), <AccountStatusBanner />)
  expect(await screen.findByText('Verify your details')).toBeOnTheScreen()
  expect(screen.queryAllByRole('button')).toHaveLength(0)
})

test('a failure is logged and not shown to the user', async () => {
  const warn = jest.spyOn(AppLogger, 'warn').mockImplementation()
  open(refuse(500, { code: 'broken', message: 'Broken' }))
  await waitFor(() => expect(warn).toHaveBeenCalled())
  expect(screen.toJSON()).toBeNull()
})

test('a stale read leaves the stored dismissal unchanged', async () => {
  await store('L', day)
  let finishRead = () => {}
  const record = { bannerKey: 'L', dismissedAt: Date.now() }
  // The spy reaches the component because `getDismissalStorage` returns the same handle for the
  // same account. The promise stays open until `finishRead` is called, which lets the account
  // change during the read.
  const read = jest
    .spyOn(getDismissalStorage('acct_1'), 'read')
    .mockReturnValueOnce(new Promise((resolve) => (finishRead = () => resolve(record))))
  const { switchTo } = open(banner())
  await waitFor(() => expect(read).toHaveBeenCalled())
  switchTo('acct_2')
  // The record names L while the banner is K, so a read that was still current would remove it.
  // Ending it after the switch must leave it in place.
  await act(async () => finishRead())
  expect(await stored()).toContain('"bannerKey":"L"')
})
