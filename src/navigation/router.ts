import { type Href as ExpoHref, router as expoRouter } from 'expo-router'
// The library's own moves either leave out the first screen of a stack that they enter deeper, or give the screen a param
// that is none of its business. This is what they are made of.
import { getNavigateAction } from 'expo-router/build/global-state/getNavigationAction'
import { resolveHref } from 'expo-router/build/link/href'
import { type NavigationAction, StackActions } from 'expo-router/react-navigation'
import type { StackState } from './findOwnerBeneath'
import { getNavigationContainer } from './getNavigationContainer'
import type { CheckedHref, RouteName, RouteParams } from './href'

type NavigationContainer = NonNullable<ReturnType<typeof getNavigationContainer>>

type NestedParams = { initial?: boolean; pop?: boolean; screen?: string; params?: NestedParams }

const moves = { push: 'PUSH', navigate: 'NAVIGATE', replace: 'REPLACE', dismissTo: 'POP_TO' } as const

/**
 * What a move tells each stack on its way: "initial", whether the stack's first screen lies underneath; "pop", whether a
 * screen that is there already comes back, not a second one on top. The screen at the end has no use for either.
 */
function markStacks({ initial, ...params }: NestedParams, pop: boolean): NestedParams {
  return params.screen
    ? { ...params, initial, ...(pop && { pop }), params: params.params && markStacks(params.params, pop) }
    : params
}

function findNavigator(state: StackState | undefined, key: string): StackState | undefined {
  return !state || state.key === key ? state : findNavigator(state.routes[state.index ?? 0]?.state, key)
}

/** For so long a finger may tap a second time on a row that has already led away: the next screen is still coming. */
const doubleTapMs = 500
let lastPush = { address: '', from: '', at: 0 }

const isOpen = (state: StackState | undefined, key: string): boolean =>
  state?.routes.some((route) => route.key === key || isOpen(route.state, key)) ?? false

function isSecondTap(address: string, container: NavigationContainer): boolean {
  const { from, at } = lastPush
  const isSoon = address === lastPush.address && Date.now() - at < doubleTapMs
  const current = container.getCurrentRoute()?.key ?? ''
  if (isSoon && current !== from && isOpen(container.getRootState(), from)) return true
  lastPush = { address, from: current, at: Date.now() }
  return false
}

function move(kind: keyof typeof moves, href: unknown): void {
  const container = getNavigationContainer()
  // While the app still mounts, the library keeps the move for later.
  if (!container) return expoRouter[kind](href as ExpoHref, { withAnchor: true })

  // An index stands for its folder, so its siblings lie one level deeper than its own address tells.
  const relativeToDirectory = /(^|\/)index$/.test(container.getCurrentRoute()?.name ?? '')
  const address = resolveHref(href as ExpoHref)
  if (kind === 'push' && isSecondTap(address, container)) return
  const action = getNavigateAction(address, { relativeToDirectory }, moves[kind], true)
  if (!action) return
  const isClosing = kind === 'dismissTo'
  const params = markStacks(action.payload.params as NestedParams, isClosing)
  const payload = { ...action.payload, params }
  const navigator = isClosing ? findNavigator(container.getRootState(), action.target) : undefined
  if (!navigator || navigator.type === 'stack') return container.dispatch({ ...action, payload })

  // Tabs close nothing: the other one comes to the front, and the one that is left goes back to its first screen.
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

/** The one way to move between screens, also from outside them. Each move is carried out before the call returns. */
export const router = {
  push: <const To>(href: CheckedHref<To>): void => move('push', href),
  navigate: <const To>(href: CheckedHref<To>): void => move('navigate', href),
  replace: <const To>(href: CheckedHref<To>): void => move('replace', href),
  /** Closes screens until this one is on top, and opens it when it was not there. */
  dismissTo: <const To>(href: CheckedHref<To>): void => move('dismissTo', href),
  back: (): void => getNavigationContainer()?.goBack(),
  canGoBack: (): boolean => getNavigationContainer()?.canGoBack() ?? false,
  /** Closes the current screen, or the whole flow when it is the flow's first. */
  dismiss: (): void => dispatch(StackActions.pop()),
  canDismiss: (): boolean => hasScreenToPop(getNavigationContainer()?.getRootState()),
  /** Back to the first screen of the stack. */
  dismissAll: (): void => dispatch(StackActions.popToTop()),
  /** Merges into the current screen's params; one given as undefined goes away. Name the route: `setParams<'/home'>`. */
  setParams: <Name extends RouteName = never>(params: NoInfer<Partial<RouteParams<Name>>>): void =>
    expoRouter.setParams(params as Record<string, string>),
}
