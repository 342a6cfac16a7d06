/*
 * Checks how a token guard limits requests: one at a time, with a growing pause after each 401.
 * Every test makes its own guard, so no failure count carries over, and a fake fetch and fake
 * timers take the place of the network and the clock.
 */
import {
  ConnectionTokenHttpError,
  createTokenGuard,
  guardedConnectionToken,
  resetTokenGuard,
} from './connectionTokens'

jest.mock('@/transport/http/trackRequestFetchError', () => ({ trackJsonParseFailure: jest.fn() }))

const answer = (status: number, body: object = {}) => new Response(JSON.stringify(body), { status })
const fetch = jest.fn<Promise<Response>, []>()
/**
 * Must match the error text in connectionTokens, since this is how the tests tell a held-back call
 * from a refused request.
 */
const cooldown = 'Kiosko token fetch in cooldown after repeated auth failures'

beforeEach(() => {
  // The fake clock also drives Date.now, which the guard compares with the end of its cooldown.
  jest.useFakeTimers()
  // Clears the counted calls and the queued answers of the test before.
  fetch.mockReset()
})

test('concurrent callers share one request', async () => {
  const guard = createTokenGuard()
  fetch.mockResolvedValue(answer(200, { secret: 'pst_1' }))
  // Both calls are made before the first can settle, so the second gets the promise in flight.
  const asked = [guardedConnectionToken(guard, fetch), guardedConnectionToken(guard, fetch)]
  expect(await Promise.all(asked)).toEqual(['pst_1', 'pst_1'])
  expect(fetch).toHaveBeenCalledTimes(1)
})

test('each 401 doubles the cooldown before the next request', async () => {
  const guard = createTokenGuard()
  fetch.mockImplementation(async () => answer(401))
  for (const wait of [500, 1000, 2000]) {
    await expect(guardedConnectionToken(guard, fetch)).rejects.toThrow(ConnectionTokenHttpError)
    // One millisecond before the end the call is still held back; at the exact end the next
    // request goes out.
    jest.advanceTimersByTime(wait - 1)
    await expect(guardedConnectionToken(guard, fetch)).rejects.toThrow(cooldown)
    jest.advanceTimersByTime(1)
  }
  // The calls made during a cooldown did not reach fetch.
  expect(fetch).toHaveBeenCalledTimes(3)
})

test.each([
  ['a server error', answer(500), 'Connection token request failed: 500'],
  ['a response without a token', answer(200), 'Invalid connection token response'],
])('%s starts no cooldown', async (_what, response, message) => {
  const guard = createTokenGuard()
  // The second answer is used at once, without moving the clock, which shows that no pause was
  // started.
  fetch.mockResolvedValueOnce(response).mockResolvedValueOnce(answer(200, { secret: 'pst_2' }))
  await expect(guardedConnectionToken(guard, fetch)).rejects.toThrow(message)
  expect(await guardedConnectionToken(guard, fetch)).toBe('pst_2')
})

test('a late 401 for the old account does not delay the new one', async () => {
  const guard = createTokenGuard()
  let refuse = () => undefined as void
  // Holds the first response back until refuse is called, so that it arrives after the reset.
  fetch.mockReturnValueOnce(new Promise((resolve) => (refuse = () => resolve(answer(401)))))
  const old = guardedConnectionToken(guard, fetch)
  resetTokenGuard(guard)
  fetch.mockResolvedValueOnce(answer(200, { secret: 'pst_new' }))
  expect(await guardedConnectionToken(guard, fetch)).toBe('pst_new')
  refuse()
  await expect(old).rejects.toThrow(ConnectionTokenHttpError)
  // The late 401 has left no failure and no cooldown in the guard.
  expect(guard).toEqual(createTokenGuard())
})
