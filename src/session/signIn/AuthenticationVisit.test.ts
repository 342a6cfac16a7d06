import { setImmediate } from 'node:timers'
import { hideToast } from '@/design-system/toast/showToast'
import { toastStore } from '@/design-system/toast/toastStore'
import { AppLogger } from '@/observability/AppLogger'
import { readWebCookies } from '@/platform/webCookies'
import type { WebPageMessage } from '@/platform/webPage.types'
import { TillbookUrls } from '@/transport/http/TillbookUrls'
import { getCachedMachineIdentifier } from '@/transport/http/machineIdentifiers'
import { AuthenticationVisit } from './AuthenticationVisit'

jest.mock('@/platform/webCookies', () => ({ readWebCookies: jest.fn(async () => []) }))

const track = jest.fn(async (_name: string, _fields: Record<string, unknown>) => true)
const signIn = jest.fn(async () => undefined)
const loadAfresh = jest.fn()
const openUrlInAppBrowser = jest.fn(async () => undefined)
const onPageState = jest.fn()
const logged = {
  log: jest.spyOn(AppLogger, 'log').mockReturnValue(),
  info: jest.spyOn(AppLogger, 'info').mockReturnValue(),
  warn: jest.spyOn(AppLogger, 'warn').mockReturnValue(),
  error: jest.spyOn(AppLogger, 'error').mockReturnValue(),
}

const startVisit = () =>
  new AuthenticationVisit('signIn', {
    track,
    signIn,
    loadAfresh,
    openUrlInAppBrowser,
    onPageState,
    onSettled: () => undefined,
    getText: (name) => name,
  })

const tracked = () => track.mock.calls.map(([name]) => name)
const toast = () => toastStore.getState().activeToast?.params
const load = (url: string) => ({ url, preloadedInteractive: false })
const failure = { code: -2, description: 'No such host', url: TillbookUrls.signIn }
const say = (name: string, message: unknown, cookies: WebPageMessage['cookies'] = []) => ({
  name,
  message: typeof message === 'string' ? message : JSON.stringify(message),
  cookies,
})

beforeEach(() => {
  jest.useFakeTimers()
  jest.clearAllMocks()
  hideToast()
})
afterEach(() => jest.useRealTimers())

describe('a page that fails to load', () => {
  test('is tried again after 1, 2, 4, 8, 16 and 32 seconds, then waits for a tap', () => {
    const visit = startVisit()
    for (const seconds of [1, 2, 4, 8, 16, 32]) {
      loadAfresh.mockClear()
      expect([visit.receiveError(failure), toast()?.text1]).toEqual([true, 'No such host'])
      jest.advanceTimersByTime(seconds * 1000 - 1)
      expect(loadAfresh).not.toHaveBeenCalled()
      jest.advanceTimersByTime(1)
      expect(loadAfresh).toHaveBeenCalledTimes(1)
    }
    expect([visit.receiveError(failure), toast()?.text1]).toEqual([false, 'connectionFailed'])
    expect(track.mock.lastCall?.[1]).toMatchObject({ error_code: '-2', error_flow: 'retry_exceeded' })
    expect(onPageState).toHaveBeenLastCalledWith('failed')

    toast()?.onPress?.()
    expect([toast(), loadAfresh.mock.calls.length]).toEqual([undefined, 2])
    visit.receiveError(failure)
    jest.advanceTimersByTime(1000)
    expect(loadAfresh).toHaveBeenCalledTimes(3)
  })

  test('resets the backoff after a load, but not after Android’s error page', () => {
    const visit = startVisit()
    const failAndCount = () => {
      visit.receiveError(failure)
      return (JSON.parse(String(track.mock.lastCall?.[1]['payload_json'])) as { delay_seconds: number })
        .delay_seconds
    }
    expect(failAndCount()).toBe(1)
    visit.receiveLoad(load('chrome-error://chromewebdata/'))
    expect(failAndCount()).toBe(2)
    visit.receiveLoad(load(TillbookUrls.signIn))
    expect(failAndCount()).toBe(1)
  })

  test.each([-999, '-999'])('is not retried when the web view cancelled the navigation (%p)', (code) => {
    expect(startVisit().receiveError({ ...failure, code })).toBe(false)
    expect([toast(), tracked()]).toEqual([undefined, []])
  })
})

test('a page that never reports interactive counts as ready after a timeout', () => {
  const visit = startVisit()
  visit.receiveLoad(load(TillbookUrls.signIn))
  jest.advanceTimersByTime(1499)
  expect(onPageState).not.toHaveBeenCalled()
  jest.advanceTimersByTime(1)
  expect(onPageState).toHaveBeenCalledWith('ready')
})

describe('a login', () => {
  const login = { sessionAPIKey: 'key', loginMethod: 'password', password: 'hunter2', email: 'a@b.c' }
  const cookies = [
    { name: '__Host-session', value: 'session' },
    { name: '__Host-session', value: 'second' },
    { name: 'machine_identifier', value: 'machine' },
  ]
  /** The page's own scripts cannot read this one. */
  const kept = [{ name: '__Host-session', value: 'kept' }]

  test('passes the key and the cookies to the session, and never the password', async () => {
    jest.mocked(readWebCookies).mockResolvedValueOnce(kept)
    startVisit().receiveMessage(say('did_login', login, cookies))
    // On the real clock: the sign-in itself waits for a timer.
    await new Promise((resolve) => setImmediate(resolve))
    expect(signIn).not.toHaveBeenCalled()
    await jest.runAllTimersAsync()
    expect(signIn).toHaveBeenCalledWith('key', 'kept', undefined, undefined)
    expect(readWebCookies).toHaveBeenCalledWith(TillbookUrls.signIn)
    expect(track).toHaveBeenCalledWith(
      'login.web.attempt.success',
      expect.objectContaining({ login_method: 'password' }),
    )
    expect(getCachedMachineIdentifier()).toBe('machine')
    const told = JSON.stringify([track.mock.calls, Object.values(logged).map(({ mock }) => mock.calls)])
    expect(told).not.toMatch(/hunter2|a@b\.c|"session"|"kept"|"key"/)
  })

  test('takes the posted cookies if the web view’s cannot be read', async () => {
    jest.mocked(readWebCookies).mockRejectedValueOnce(new Error('No web view'))
    startVisit().receiveMessage(say('did_login', login, cookies))
    await jest.runAllTimersAsync()
    expect(signIn).toHaveBeenCalledWith('key', 'session', undefined, undefined)
  })

  test('is a sign-up when the user navigated to the sign-up page', async () => {
    const visit = startVisit()
    visit.receiveLoad(load(TillbookUrls.signIn))
    visit.receiveLoad(load(`${TillbookUrls.signUp}?from=sign-in`))
    visit.receiveMessage(say('did_login', login))
    await jest.runAllTimersAsync()
    expect(signIn).toHaveBeenCalledWith('key', '', undefined, { postSignInRoute: 'activation' })
    expect(tracked().slice(0, 5)).toEqual([
      'login.web.loaded',
      'login.web.redirect',
      'sign_up.web.viewed',
      'sign_up.web.redirect',
      'sign_up.web.attempt.success',
    ])
    expect(track.mock.calls[4]?.[1]).not.toHaveProperty('login_method')
  })

  test.each([
    ['no JSON', 'invalid_or_null'],
    ['null', 'invalid_or_null'],
    [[], 'array'],
    [{ sessionAPIKey: 1 }, 'object'],
  ])('is refused when its text is %p', async (text, payload_type) => {
    startVisit().receiveMessage(say('did_login', text))
    await jest.runAllTimersAsync()
    expect(signIn).not.toHaveBeenCalled()
    expect(toast()).toMatchObject({ text1: 'errorGeneric', props: { persistent: true } })
    expect(JSON.parse(String(track.mock.lastCall?.[1]['payload_json']))).toMatchObject({ payload_type })
  })
})

test('only web addresses open in the browser', () => {
  const visit = startVisit()
  for (const url of [5, 'javascript:alert(1)', 'zorvak://home', '/login']) {
    visit.receiveMessage(say('open_browser_url', { url }))
  }
  expect([openUrlInAppBrowser.mock.calls, toast()?.text1]).toEqual([[], 'errorGeneric'])
  visit.receiveMessage(say('open_browser_url', { url: 'https://help.test/?token=1' }))
  expect(openUrlInAppBrowser).toHaveBeenCalledWith('https://help.test/?token=1')
  expect(track.mock.lastCall?.[1]).toMatchObject({ open_browser_url: 'https://help.test/' })
})
