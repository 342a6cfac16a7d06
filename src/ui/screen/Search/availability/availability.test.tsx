/*
 * Checks how facets are parsed and, through a rendered visit, when the request is sent and when
 * its answer shows. App state is driven by hand: `become` sets it and calls the captured
 * listeners, while fake time is advanced for the work that follows.
 */
import { act, screen } from '@testing-library/react-native'
import { AppState, type AppStateStatus, Text } from 'react-native'
import { router } from '@/navigation/router'
import { renderScreen } from '@/testing/renderScreen'
import { refuse } from '@wisp/data/testing'
import { parseSearchCategoryAvailability } from './searchAvailability'
import { SearchCategoryVisitProvider, useSearchCategoryVisit } from './SearchCategoryVisitProvider'

const search = 'GET /v1/tillbook_search'
const having = (facets: object) => ({ [search]: { count: 1, facets: { all: 1, ...facets } } })

// One bad value spoils the whole answer, and so does a missing `all`. A count of 0 is valid but
// leaves its tab out, and the result follows the order of the tabs, not of the facets.
test.each([
  [{ all: 3, coupons: 1, products: 2, prices: 0 }, { availableOptionalTabs: ['products', 'coupons'] }],
  [{ all: '12' }, null],
  [{ all: -1 }, null],
  [{ all: 1, coupons: null }, null],
  [{ coupons: 1 }, null],
  [[1], null],
])('the facets %j give %j', (facets, snapshot) => {
  expect(parseSearchCategoryAvailability(facets)).toEqual(snapshot)
})

const listeners = new Set<(state: AppStateStatus) => void>()
beforeEach(() => {
  listeners.clear()
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    listeners.add(listener)
    return { remove: () => listeners.delete(listener) }
  })
})

const wait = (ms = 100) => act(() => jest.advanceTimersByTimeAsync(ms))

async function become(state: AppStateStatus) {
  AppState.currentState = state
  act(() => listeners.forEach((listener) => listener(state)))
  await wait()
}

async function comeBackAfter(ms: number) {
  await become('background')
  await wait(ms)
  await become('active')
}

/**
 * The first six tabs are not optional, so the text holds just the optional ones.
 */
const OptionalTabs = () => (
  <Text testID="tabs">{useSearchCategoryVisit().visibleTabKeys?.slice(6).join()}</Text>
)
const visit = (
  <SearchCategoryVisitProvider>
    <OptionalTabs />
  </SearchCategoryVisitProvider>
)
const readTabs = () => screen.getByTestId('tabs').props.children as string

/**
 * Leaving and returning changes the focus, which lets a held snapshot take effect.
 */
async function visitAgain() {
  act(() => router.navigate('/payments'))
  act(() => router.navigate('/home'))
  await wait()
  return readTabs()
}

test('asks once the app is in front, and again when it returns after 30 seconds', async () => {
  AppState.currentState = 'background'
  const app = await renderScreen(visit, { look: '2026', answers: having({ coupons: 1 }) })
  await wait()
  expect(app.requests(search)).toEqual([])

  await become('active')
  await comeBackAfter(10_000)
  expect(app.requests(search)).toMatchObject([
    { input: { type: 'products,prices,coupons,invoiceitems', count: '0' } },
  ])
  // The response came during the visit.
  expect(readTabs()).toBe('')
  expect(await visitAgain()).toBe('coupons')

  // The last good answer is now over 10 + 21 seconds old, so a second request goes out. Its
  // refusal does not take `coupons` away.
  app.serve({ [search]: refuse(400, {}) })
  await comeBackAfter(21_000)
  expect(app.requests(search)).toHaveLength(2)
  expect(await visitAgain()).toBe('coupons')

  // The refusal did not renew the time of the last good answer, so even an immediate return asks
  // again.
  app.serve(having({ prices: 1 }))
  await comeBackAfter(0)
  expect(await visitAgain()).toBe('prices')
})

test('the classic look does not ask', async () => {
  // In front from the start, so the background cannot be what holds the request back.
  AppState.currentState = 'active'
  const app = await renderScreen(visit, { look: 'classic' })
  await wait()
  expect(app.requests(search)).toEqual([])
})
