/*
 * Covers two functions: one turns identifiers and credentials into cookies, the other judges
 * reload times. Times are passed in as plain milliseconds, so no clock is faked, and the memory is
 * threaded from one reload to the next.
 */
import { getWebViewCookies } from './webViewCookies'
import { detectReloadBurst, noReloads } from './detectReloadBurst'

jest.mock('@/analytics/getAppSessionId', () => ({ getAppSessionId: () => 'run' }))

test('a page gets the cookies that have a value, in a fixed order', () => {
  const device = { machineIdentifier: 'm', privateMachineIdentifier: null, lsid: 'ABC' }
  const pairs = (...cookies: Parameters<typeof getWebViewCookies>) =>
    getWebViewCookies(...cookies).map(({ name, value }) => `${name}=${value}`)
  expect(pairs(device, { sessionId: 's', authToken: 'a' })).toEqual([
    '__Host-session=s',
    '__Host-auth_token=a',
    'machine_identifier=m',
    'cid=abc',
    '__Secure-sid=run',
  ])
  expect(pairs({}, { sessionId: '' })).toEqual(['__Secure-sid=run'])
})

/** Returns the time and verdict of each reload whose verdict is not `calm`. */
function watch(times: number[]) {
  let memory = noReloads
  return times.flatMap((time) => {
    const [verdict, next] = detectReloadBurst(memory, time)
    memory = next
    return verdict.kind === 'calm'
      ? []
      : [[time, verdict.kind, 'count' in verdict ? verdict.count : undefined]]
  })
}

test('three reloads within three seconds are a burst', () => {
  expect(watch([0, 1000, 2999])).toEqual([[2999, 'burst', 3]])
  // The first and last reload are 3001 ms apart, just over the window.
  expect(watch([0, 1500, 3001])).toEqual([])
  expect(detectReloadBurst({ reloads: [0, 1000], lastBurst: null }, 2999)[0]).toMatchObject({
    seconds: 2.999,
  })
})

test('a page that keeps reloading is reported again after five seconds', () => {
  // Reloads come at 0, 500 and so on up to 6000. The burst at 1000 starts the cooldown, so 6000 is
  // the first moment to report again; its count of 7 covers 3000 to 6000, both ends included.
  const verdicts = watch(Array.from({ length: 13 }, (_, index) => index * 500))
  expect(verdicts.filter(([, kind]) => kind === 'burst')).toEqual([
    [1000, 'burst', 3],
    [6000, 'burst', 7],
  ])
  // Counting starts again after a burst, so 1500 and 2000 are calm and 2500 is the third.
  expect(verdicts[1]).toEqual([2500, 'cooldown', undefined])
})
