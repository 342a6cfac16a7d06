/*
 * Feeds short sequences of navigation events to `followReauthRoute` and checks whether the closed
 * screen counts as settled. Each row starts from the same open presentation and looks only at
 * `ready` after the last event.
 */
import { followReauthRoute, type HeldPresentation } from './followReauthRoute'
import type { ReauthNavigationEvent } from './ReauthContext'

/**
 * No `currentRouteKey` is set, so the first event is not taken for a move to another screen.
 */
const held: HeldPresentation = {
  flowId: 1,
  kind: 'classic',
  absent: false,
  ready: false,
  navigatorKey: 'stack',
  routeKey: 'reauth-1',
}
const home = { key: 'home', name: '(merchant_root)' }
const move = (type: string, changes: Partial<ReauthNavigationEvent> = {}): ReauthNavigationEvent => ({
  type,
  target: 'home',
  currentRouteKey: 'home',
  routes: [home],
  navigatorKey: 'stack',
  ...changes,
})
const start = move('transitionStart')
const end = move('transitionEnd')
/**
 * Here the target is the closing route itself, so this event settles the presentation without a
 * preceding start.
 */
const closed = move('transitionEnd', { closing: true, target: 'reauth-1' })

// A revealed screen needs an unbroken pair: the start stores `home` as candidate and the end must
// find it there. A cancelled gesture or a move to `settings` clears the candidate, so the later
// end has no effect.
test.each<[string, boolean, ReauthNavigationEvent[]]>([
  ['the screen beneath was revealed', true, [start, end]],
  ['the route’s own transition ended', true, [closed]],
  ['the transition only began', false, [start]],
  ['an end came without its start', false, [end]],
  ['the gesture was taken back', false, [start, move('gestureCancel'), end]],
  [
    'another screen came on top meanwhile',
    false,
    [start, move('state', { currentRouteKey: 'settings' }), end],
  ],
  [
    'the route is back',
    false,
    [closed, move('state', { routes: [home, { key: 'x', name: 'reauthentication' }] })],
  ],
  ['another stack moved', false, [{ ...closed, navigatorKey: 'other' }]],
])('%s: ready is %s', (_name, ready, events) => {
  expect(events.reduce(followReauthRoute, held).ready).toBe(ready)
})
