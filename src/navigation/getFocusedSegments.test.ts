/*
 * Checks the segments read from a faked navigation state, both from rendered screens and from
 * params of screens not rendered yet.
 */
import { getFocusedSegments } from './getFocusedSegments'
import { getNavigationContainer } from './getNavigationContainer'

jest.mock('./getNavigationContainer', () => ({ getNavigationContainer: jest.fn() }))

/**
 * The last route is the focused one, as after a push.
 */
const stack = (...routes: object[]) => ({ index: routes.length - 1, routes })

/**
 * Params nest one level per navigator, and `team/add` must split into two segments.
 */
const toTeam = { screen: 'settings', params: { screen: 'team/add', params: { memberId: '1' } } }

test.each([
  ['before there are screens', undefined, []],
  ['in a detail', stack({ name: 'home' }, { name: 'payment/[paymentId]' }), ['payment', '[paymentId]']],
  ['on the first screen of a stack', stack({ name: 'home', state: stack({ name: 'index' }) }), ['home']],
  [
    'while the screens are still to be drawn',
    stack({ name: '__root', state: stack({ name: '(signedIn)', params: toTeam }) }),
    ['(signedIn)', 'settings', 'team', 'add'],
  ],
])('%s, the segments are those of the router', (_when, state, expected) => {
  // A null container yields no segments.
  jest.mocked(getNavigationContainer).mockReturnValue(state ? ({ getRootState: () => state } as never) : null)
  expect(getFocusedSegments()).toEqual(expected)
})
