/*
 * Renders the help and in-app browser routes and plays the web page's side by calling load, send,
 * fail or endProcess on a handle found by test ID. Results are read from the spinner, the page's
 * URL, the current route and the recorded analytics events. Time moves only through `wait`, so the
 * limits can be tested to the millisecond without real delays.
 */
import { act, fireEvent, screen } from '@testing-library/react-native'
import { Linking } from 'react-native'
import { router } from '@/navigation/router'
import { sharing } from '@/platform/sharing'
import { SecureStorageKeys } from '@/storage/keyNames'
import { updateStorageState } from '@/storage/useStorageState'
import { renderScreen } from '@/testing/renderScreen'
import { findWebPage } from '@/testing/webPage'
import { SUPPORT_SITE_CONTACT_FALLBACK_URL, SupportUrls } from '@/transport/http/SupportUrls'

const chatUrl = SupportUrls.universalHelp
const loginUrl = SupportUrls.universalHelpLogin(chatUrl)
const articleUrl = SupportUrls.path('/support/payouts')
/**
 * Sent as text, because the hook parses the message itself.
 */
const conversationLoaded = JSON.stringify({ payload: { type: 'conversation-loaded' } })

/**
 * Runs inside `act` so that state changes caused by timers and promises are rendered before the
 * next line. `wait(0)` only flushes what is already due.
 */
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms))

// With a session stored, the chat opens at its own URL first. Without one the hook would start at
// the login, and the first URL expected below would be wrong.
beforeAll(() => updateStorageState(SecureStorageKeys.sessionID, 'sess_1'))

describe('the chat', () => {
  const findChat = () => findWebPage('support-chat')
  type Chat = Awaited<ReturnType<typeof findChat>>
  // Loads the chat before the article, because another page counts as leaving only after the chat
  // has been seen.
  async function leave(chat: Chat) {
    chat.load(chatUrl)
    chat.load(articleUrl)
    await wait(0)
  }

  test('is loaded again once Android has ended its process', async () => {
    await renderScreen('/settings/getHelp')
    const chat = await findChat()
    chat.load(chatUrl)
    chat.send('universalHelpMessage.v1', conversationLoaded)
    expect(screen.queryByTestId('activity-indicator')).toBeNull()
    // Kept for the comparison at the end: the URL is the same before and after, so only a
    // different element proves that a new view was mounted.
    const dead = screen.getByTestId('support-chat')
    chat.endProcess()
    expect(screen.getByTestId('activity-indicator')).toBeTruthy()
    expect((await findChat()).url).toBe(chatUrl)
    expect(screen.getByTestId('support-chat', { includeHiddenElements: true })).not.toBe(dead)
  })

  test('has 15 seconds to start from the load of its page, however slow the connection', async () => {
    const app = await renderScreen('/settings/getHelp')
    const chat = await findChat()
    // No page has loaded yet, so these 20 seconds must not use up the limit.
    await wait(20_000)
    chat.load(chatUrl)
    // 14 seconds after the load is still inside the limit. The 2 seconds that follow pass the
    // 15-second mark and show that the message stopped the timer.
    await wait(14_000)
    chat.send('universalHelpMessage.v1', conversationLoaded)
    await wait(2_000)
    expect(app.events('universal_help.react_native.failed')).toEqual([])
    expect(app.pathname()).toBe('/settings/getHelp')
  })

  test('that leaves is loaded again through the login, whose redirects do not count as leaving', async () => {
    const app = await renderScreen('/settings/getHelp')
    const first = await findChat()
    await wait(10_000)
    await leave(first)
    const second = await findChat()
    expect([first.url, second.url]).toEqual([chatUrl, loginUrl])

    // Neither page counts as leaving, since the retry has not seen the chat yet.
    second.load(loginUrl)
    second.load(SupportUrls.path('/session/continue'))
    // Ten seconds on the login and then twenty after the chat's load would exceed one limit of 15
    // seconds, but the change to the chat's page starts a new one and the message then ends it.
    await wait(10_000)
    second.load(chatUrl)
    // Text that cannot be parsed is ignored, so the valid message after it still counts.
    second.send('universalHelpMessage.v1', 'not JSON')
    second.send('universalHelpMessage.v1', conversationLoaded)
    // Once the conversation has loaded, moving to another page is ordinary browsing and causes no
    // fallback.
    second.load(articleUrl)
    await wait(20_000)
    expect(app.events('universal_help.react_native.loaded')).toMatchObject([{ load_type: 'retry' }])
    expect(app.pathname()).toBe('/settings/getHelp')
  })

  // Each row gives the page's behaviour and the failure that must be reported for it.
  test.each<[string, (chat: Chat) => unknown, object]>([
    ['stays on the login page', (chat) => (chat.load(loginUrl), wait(15_000)), { error_type: 'timeout' }],
    ['never opens', (chat) => (chat.load(articleUrl), wait(15_000)), { error_type: 'timeout' }],
    ['fails to load', (chat) => chat.fail(-2), { error_code: -2, error_description: 'load_failed' }],
    [
      'leaves twice',
      (chat) => leave(chat).then(() => leave(chat)),
      { error_description: 'retry_redirected' },
    ],
  ])('that %s ends on the contact page', async (_, play, failure) => {
    const app = await renderScreen('/settings/getHelp')
    await play(await findChat())
    // Leaves time for a second failure to show up: `toMatchObject` compares the array's length
    // too, so exactly one event may exist.
    await wait(20_000)
    expect(app.events('universal_help.react_native.failed')).toMatchObject([failure])
    expect(app.params()['url']).toBe(SUPPORT_SITE_CONTACT_FALLBACK_URL)
  })

  test.each<[string, (chat: Chat) => void]>([
    ['another screen', () => router.push('/whatsNew')],
    ['an article', (chat) => chat.send('manuallyHandleNavigation', articleUrl)],
  ])('that fails beneath %s ends on the contact page once it is in view again', async (_, cover) => {
    const app = await renderScreen('/settings/getHelp')
    const chat = await findChat()
    await act(async () => cover(chat))
    // Remembers the covering route and its URL, since the article opens in the same in-app browser
    // route as the contact page and only the URL tells them apart.
    const covering = [app.pathname(), app.params()['url']]
    await act(async () => chat.fail(-2))
    await wait(1000)
    expect([app.pathname(), app.params()['url']]).toEqual(covering)
    await act(async () => router.back())
    await wait(1000)
    expect(app.params()['url']).toBe(SUPPORT_SITE_CONTACT_FALLBACK_URL)
  })

  test('stays when a restart gets no answer', async () => {
    const app = await renderScreen('/settings/getHelp')
    const chat = await findChat()
    // A restart is accepted only once the chat has settled, so the conversation has to load first.
    chat.send('universalHelpMessage.v1', conversationLoaded)
    fireEvent.press(screen.getByTestId('restart-button'))
    // One millisecond short of the 10-second limit for a restart.
    await wait(9999)
    expect(screen.getByTestId('activity-indicator')).toBeTruthy()
    // After the limit the spinner goes and the old conversation stays, unlike a timeout while
    // loading.
    await wait(20_000)
    expect(screen.queryByTestId('activity-indicator')).toBeNull()
    expect(app.pathname()).toBe('/settings/getHelp')
  })

  test('opens our links inside the app, other sites outside, and other schemes not at all', async () => {
    const openUrl = jest.spyOn(Linking, 'openURL').mockResolvedValue(true)
    const app = await renderScreen('/settings/getHelp')
    const chat = await findChat()
    for (const url of ['intent://pay', 'https://example.com/', articleUrl])
      chat.send('manuallyHandleNavigation', url)
    // Compares the full list of calls, so neither the refused scheme nor the article may reach
    // `openURL`.
    expect(openUrl.mock.calls).toEqual([['https://example.com/']])
    expect(app.params()['url']).toBe(articleUrl)
  })
})

test('the browser’s toolbar follows the page that is shown now', async () => {
  const share = jest.spyOn(sharing, 'share').mockResolvedValue(true)
  await renderScreen({ pathname: '/settings/inAppBrowser', params: { url: articleUrl } })
  const page = await findWebPage('in-app-browser')
  // A function, so that each check queries the toolbar as it is rendered at that moment.
  const back = () => screen.getByRole('button', { name: /back/i })
  expect(back()).toBeDisabled()
  page.load(chatUrl, { canGoBack: true })
  expect(back()).toBeEnabled()
  // The page was opened with the article's URL. Sharing the chat's URL shows that the toolbar uses
  // the last loaded page and not the route's parameter.
  fireEvent(screen.getByText(chatUrl), 'longPress')
  expect(share).toHaveBeenCalledWith({ message: chatUrl })
})

test.each(['failed to load', 'lost its process'])(
  'the browser offers to reload a page that %s',
  async (fault) => {
    await renderScreen({ pathname: '/settings/inAppBrowser', params: { url: articleUrl } })
    const page = await findWebPage('in-app-browser')
    if (fault === 'failed to load') page.fail(-6)
    else page.endProcess()
    // The spinner must be gone, or the offer to reload would look like loading that never ends.
    expect(screen.queryByTestId('activity-indicator')).toBeNull()
    fireEvent.press(screen.getByText('Try again'))
    expect((await findWebPage('in-app-browser')).url).toBe(articleUrl)
  },
)
