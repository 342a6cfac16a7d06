/*
 * Checks which page stays selected when a pager's pages change, and how long it counts as viewed.
 * The clock is jest's, so dwell times come out exact, and app state changes are played by calling
 * the listeners that the stores registered.
 */
import { AppState } from 'react-native'
import { createScreenTabStore, type ScreenTabRoute } from './createScreenTabStore'

const pages = (...keys: string[]): ScreenTabRoute[] => keys.map((key) => ({ key, title: key.toUpperCase() }))
const seconds = (count: number) => jest.advanceTimersByTime(count * 1000)

beforeEach(() => jest.useFakeTimers())

test.each([
  ['other pages', pages('x', 'y', 'z'), undefined, 0],
  ['the same pages', pages('a', 'b', 'c'), undefined, 1],
  ['a page past the last', pages('x', 'y', 'z'), 5, 2],
  ['no pages', [], 3, 0],
])('with %s, the selected page is one that exists', (_what, routes, index, expected) => {
  // Each case starts on page 1 of three. New keys reset to 0, index 5 of three pages is cut to 2,
  // and with no pages the limit of -1 is raised to 0.
  const store = createScreenTabStore()
  store.setRoutes(pages('a', 'b', 'c'), 1)
  store.setRoutes(routes, index)
  expect(store.getState()).toMatchObject({ index: expected, routes })
})

test('setting the same pages again changes nothing, and a new title only restarts the dwell time', () => {
  const store = createScreenTabStore()
  store.setRoutes(pages('a', 'b'), 1)
  const before = store.getState()
  seconds(5)
  store.setRoutes(pages('a', 'b'))
  expect(store.getState()).toBe(before)
  expect(store.getEffectiveDwellMs()).toBe(5000)

  store.setRoutes([{ key: 'a', title: 'Renamed' }, pages('b')[0]!])
  expect(store.getState().index).toBe(1)
  expect(store.getEffectiveDwellMs()).toBe(0)
})

test('time in the background counts as dwell time unless trackBackground is set', () => {
  // The spy has to come first, because a store registers its listener while it is created.
  const listen = jest.spyOn(AppState, 'addEventListener')
  const home = createScreenTabStore({ trackBackground: true })
  const payments = createScreenTabStore()
  const tell = (state: 'active' | 'background') =>
    listen.mock.calls.forEach(([, listener]) => listener(state))

  seconds(10)
  tell('background')
  seconds(10)
  expect(home.getEffectiveDwellMs()).toBe(10_000)
  seconds(50)
  tell('active')
  seconds(30)
  // Of 100 seconds, 60 were in the background, which leaves 40.
  expect(home.getEffectiveDwellMs()).toBe(40_000)
  expect(payments.getEffectiveDwellMs()).toBe(100_000)
})
