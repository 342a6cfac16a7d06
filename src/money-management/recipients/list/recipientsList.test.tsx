/*
 * Drives `RecipientsListHeadless` against a served search and checks the states it passes to its
 * children. `open` waits for the first page, then each test swaps the served answer with `serve`
 * and acts through `refetch`, a new token or unmounting. `searches` lists the inputs of the search
 * requests sent so far, which shows both how many ran and with which variables.
 */
import { act, waitFor } from '@testing-library/react-native'
import { refuse } from '@wisp/data/testing'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { getAccountVerifiedToken } from '@/transport/tokens/tokenFactories'
import { createTestLogic, tokenWith } from '../../testing'
import { RecipientsListHeadless } from './RecipientsListHeadless'

const search = 'v2SearchRecipientsInternal'
const ada = { id: 'acct_ada', name: 'Ada', email: 'ada@example.com', created: '2026-01-02T00:00:00Z' }
/**
 * Has no name or email, to show that the list turns those into empty strings.
 */
const unnamed = { id: 'acct_2', recipient_status: 'information_needed' }

async function open() {
  const logic = createTestLogic({
    [search]: { recipients: [ada, unnamed], next_page: 'page_2' },
    v2SearchRecipientsInternalActionFilterCounts: { recipient_action_filter_counts: [] },
  })
  const props = { token: tokenWith(), onSelectRecipient: jest.fn() }
  const { result, unmount, rerender } = await logic.run(RecipientsListHeadless, props)
  await waitFor(() => expect(result.current?.status).toBe('success'))
  // The counts are requested under another name, so they are filtered out here.
  const searches = () => logic.requests.filter(({ name }) => name === search).map(({ input }) => input)
  // Keeps the other props, so only the token can cause a change.
  const switchTo = (token: CapabilityToken) => rerender({ ...props, token })
  return { ...logic, result, unmount, switchTo, searches }
}

// Restores the clock even when the test that fakes it fails halfway.
afterEach(() => jest.useRealTimers())

test('pages through the recipients, and keeps a page until the next one arrives', async () => {
  const { result, searches, serve } = await open()
  expect(result.current).toMatchObject({
    recipients: [
      { ...ada, recipient_status: null },
      { id: 'acct_2', name: '', email: '', recipient_status: 'information_needed' },
    ],
    previousPage: null,
    nextPage: 'page_2',
    isRefetching: false,
  })
  let answer = (_page: object) => {}
  // The answer stays pending until the test calls `answer`, which leaves time to look at the list
  // while it is refetching.
  serve({ [search]: () => new Promise((resolve) => (answer = resolve)) })
  act(() => result.current?.refetch({ page: 'page_2' }))
  await waitFor(() => expect(result.current?.isRefetching).toBe(true))
  expect(result.current).toMatchObject({ status: 'success', recipients: [{ id: 'acct_ada' }, unnamed] })
  answer({ recipients: [{ id: 'acct_3' }], previous_page: 'page_1' })
  await waitFor(() => expect(result.current).toMatchObject({ isRefetching: false, nextPage: null }))
  expect(result.current?.recipients).toMatchObject([{ id: 'acct_3' }])

  serve({ [search]: { recipients: [] } })
  // A `timeout` of 0 is falsy, so this search runs at once.
  act(() => result.current?.refetch({ name_filter: 'ad', timeout: 0 }))
  await waitFor(() => expect(result.current?.recipients).toEqual([]))
  // The last search still has `page_2`, because new variables are laid over the current ones and
  // it named no page.
  expect(searches()).toMatchObject([
    { limit: 10, page: null },
    { limit: 10, page: 'page_2' },
    { limit: 10, page: 'page_2', name_filter: 'ad' },
  ])
})

test('a failure takes the place of the page, and can be retried', async () => {
  const { result, serve } = await open()
  serve({ [search]: refuse(500, { code: 'api_error' }) })
  act(() => result.current?.refetch())
  await waitFor(() => expect(result.current).toMatchObject({ status: 'error', recipients: null }))
  serve({ [search]: { recipients: [ada] } })
  act(() => result.current?.refetch())
  await waitFor(() => expect(result.current).toMatchObject({ status: 'success', recipients: [ada] }))
})

test('the recipients of one account never show for another', async () => {
  const { result, serve, switchTo } = await open()
  // This search never answers, so recipients shown now could only be the previous account's.
  serve({ [search]: () => new Promise(() => {}) })
  await switchTo(getAccountVerifiedToken([], 'wksp_2', 'FORCE_LIVE'))
  expect(result.current).toMatchObject({ status: 'loading', recipients: null })
})

test('while someone types, only the last search runs, and none after leaving', async () => {
  const { result, searches, unmount } = await open()
  // Faked only after the first page has loaded.
  jest.useFakeTimers()
  const type = (name_filter: string) => act(() => result.current?.refetch({ name_filter, timeout: 300 }))
  const pause = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))
  type('a')
  await pause(100)
  type('ad')
  // At 399 ms the search for "a" would have run at 300, had "ad" not replaced it. Only the first
  // load has been sent.
  await pause(299)
  expect(searches()).toHaveLength(1)
  // Completes the 300 ms since "ad" was typed.
  await pause(1)
  expect(searches().slice(1)).toMatchObject([{ name_filter: 'ad' }])
  type('ada')
  await unmount()
  await pause(300)
  // The first load and "ad"; the waiting search for "ada" was cancelled on unmount.
  expect(searches()).toHaveLength(2)
})
