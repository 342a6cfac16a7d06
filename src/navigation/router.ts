import { type Href as ExpoHref, router as expoRouter } from 'expo-router'
// expo-router's own methods either omit the first screen of a stack that they enter at a deeper route, or leak an
// internal param to the screen. So we build the actions from its internals.
import { getNavigateAction } from 'expo-router/build/global-state/getNavigationAction'
import { resolveHref } from 'expo-router/build/link/href'
import { type NavigationAction, StackActions } from 'expo-router/react-navigation'
import { findRoute, type StackState } from './findRoute'
import { getNavigationContainer } from './getNavigationContainer'
import type { CheckedHref, RouteName, RouteParams } from './href'

type NavigationContainer = NonNullable<ReturnType<typeof getNavigationContainer>>

type NestedParams = { initial?: boolean; pop?: boolean; screen?: string; params?: NestedParams }

const moves = { push: 'PUSH', navigate: 'NAVIGATE', replace: 'REPLACE', dismissTo: 'POP_TO' } as const

/**
 * Sets the params for each nested stack of a navigation: `initial` decides whether the stack's first screen is placed
 * underneath, and `pop` returns to an existing screen instead of pushing a copy. The target screen gets neither.
 */
function markStacks({ initial, ...params }: NestedParams, pop: boolean): NestedParams {
  return params.screen
    ? { ...params, initial, ...(pop && { pop }), params: params.params && markStacks(params.params, pop) }
    : params
}

function findNavigator(state: StackState | undefined, key: string): StackState | undefined {
  return !state || state.key === key ? state : findNavigator(state.routes[state.index ?? 0]?.state, key)
}

/** A repeated push within this time is treated as a double tap made while the next screen was still opening. */
const doubleTapMs = 500
let lastPush = { address: '', from: '', at: 0 }

function isSecondTap(address: string, container: NavigationContainer): boolean {
  const { from, at } = lastPush
  const isSoon = address === lastPush.address && Date.now() - at < doubleTapMs
  const current = container.getCurrentRoute()?.key ?? ''
  const isFromOpen = findRoute(container.getRootState(), from).length > 0
  if (isSoon && current !== from && isFromOpen) return true
  lastPush = { address, from: current, at: Date.now() }
  return false
}

function move(kind: keyof typeof moves, href: unknown, withAnchor = true): void {
  const container = getNavigationContainer()
  // While the app is still mounting, expo-router queues the navigation.
  if (!container) return expoRouter[kind](href as ExpoHref, { withAnchor })

  // An index route has its folder's path, so relative hrefs must resolve inside that folder.
  const relativeToDirectory = /(^|\/)index$/.test(container.getCurrentRoute()?.name ?? '')
  const address = resolveHref(href as ExpoHref)
  if (kind === 'push' && isSecondTap(address, container)) return
  const action = getNavigateAction(address, { relativeToDirectory }, moves[kind], withAnchor)
  if (!action) return
  const isClosing = kind === 'dismissTo'
  const params = markStacks(action.payload.params as NestedParams, isClosing)
  const payload = { ...action.payload, params }
  const navigator = isClosing ? findNavigator(container.getRootState(), action.target) : undefined
  if (!navigator || navigator.type === 'stack') return container.dispatch({ ...action, payload })

  // A tab navigator cannot pop: switch to the target tab, and pop the previous tab to its first screen.
  const left = navigator.routes[navigator.index ?? 0]?.state?.key
  container.dispatch({ ...action, type: 'NAVIGATE', payload })
  if (left) container.dispatch({ ...StackActions.popToTop(), target: left })
}

const dispatch = (action: NavigationAction) => getNavigationContainer()?.dispatch(action)

function hasScreenToPop(state: StackState | undefined): boolean {
  if (!state) return false
  const isCovering = state.type === 'stack' && state.routes.length > 1
  return isCovering || hasScreenToPop(state.routes[state.index ?? 0]?.state)
}

/** The only way to navigate, also outside React. Once the app has mounted, each navigation is synchronous. */
export const router = {
  push: <const To>(href: CheckedHref<To>): void => move('push', href),
  /** With `withAnchor: false`, a stack that is entered at a deeper route does not get its first screen underneath. */
  navigate: <const To>(href: CheckedHref<To>, { withAnchor = true } = {}): void =>
    move('navigate', href, withAnchor),
  replace: <const To>(href: CheckedHref<To>, { withAnchor = true } = {}): void =>
    move('replace', href, withAnchor),
  /** Closes screens until this one is on top, or opens it if it is not in the stack. */
  dismissTo: <const To>(href: CheckedHref<To>): void => move('dismissTo', href),
  back: (): void => getNavigationContainer()?.goBack(),
  canGoBack: (): boolean => getNavigationContainer()?.canGoBack() ?? false,
  /** Closes the current screen, or the whole flow when it is the flow's first. */
  dismiss: (): void => dispatch(StackActions.pop()),
  canDismiss: (): boolean => hasScreenToPop(getNavigationContainer()?.getRootState()),
  /** Back to the first screen of the stack. */
  dismissAll: (): void => dispatch(StackActions.popToTop()),
  /** Merges into the current screen's params; undefined removes one. Name the route: `setParams<'/home'>`. */
  setParams: <Name extends RouteName = never>(params: NoInfer<Partial<RouteParams<Name>>>): void =>
    expoRouter.setParams(params as Record<string, string>),
}
