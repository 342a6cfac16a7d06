import { type Href as ExpoHref, router as expoRouter } from 'expo-router'
// The library's own moves either leave out the first screen of a stack that they enter deeper, or give the screen a param
// that is none of its business. This is what they are made of.
import { getNavigateAction } from 'expo-router/build/global-state/getNavigationAction'
import { resolveHref } from 'expo-router/build/link/href'
import { type NavigationAction, StackActions } from 'expo-router/react-navigation'
import type { StackState } from './findOwnerBeneath'
import { getNavigationContainer } from './getNavigationContainer'

type ParamValue = string | number | boolean | null | undefined

/**
 * Where a move leads: a path with or without its groups, one relative to the current screen ("./review"), one with a
 * query, or a record whose params fill the path's brackets and reach the screen as text.
 */
export type Href = string | { pathname: string; params?: Record<string, ParamValue | readonly string[]> }

type NestedParams = { initial?: boolean; screen?: string; params?: NestedParams }

const moves = { push: 'PUSH', navigate: 'NAVIGATE', replace: 'REPLACE', dismissTo: 'POP_TO' } as const

/** "initial" tells a stack whether its first screen lies underneath; the screen at the end has no use for it. */
function withoutMark({ initial, ...params }: NestedParams): NestedParams {
  return params.screen ? { ...params, initial, params: params.params && withoutMark(params.params) } : params
}

function move(kind: keyof typeof moves, href: Href): void {
  const container = getNavigationContainer()
  // While the app still mounts, the library keeps the move for later.
  if (!container) return expoRouter[kind](href as ExpoHref, { withAnchor: true })

  // An index stands for its folder, so its siblings lie one level deeper than its own address tells.
  const relativeToDirectory = /(^|\/)index$/.test(container.getCurrentRoute()?.name ?? '')
  const address = resolveHref(href as ExpoHref)
  const action = getNavigateAction(address, { relativeToDirectory }, moves[kind], true)
  if (!action) return
  const params = withoutMark(action.payload.params as NestedParams)
  container.dispatch({ ...action, payload: { ...action.payload, params } })
}

const dispatch = (action: NavigationAction) => getNavigationContainer()?.dispatch(action)

function hasScreenToPop(state: StackState | undefined): boolean {
  if (!state) return false
  const isOpen = state.type === 'stack' && state.routes.length > 1
  return isOpen || hasScreenToPop(state.routes[state.index ?? 0]?.state)
}

/** The one way to move between screens, also from outside them. Each move is carried out before the call returns. */
export const router = {
  push: (href: Href): void => move('push', href),
  navigate: (href: Href): void => move('navigate', href),
  replace: (href: Href): void => move('replace', href),
  /** Closes screens until this one is on top, and opens it when it was not there. */
  dismissTo: (path: string): void => move('dismissTo', path),
  back: (): void => getNavigationContainer()?.goBack(),
  canGoBack: (): boolean => getNavigationContainer()?.canGoBack() ?? false,
  /** Closes the current screen, or the whole flow when it is the flow's first. */
  dismiss: (): void => dispatch(StackActions.pop()),
  canDismiss: (): boolean => hasScreenToPop(getNavigationContainer()?.getRootState()),
  /** Back to the first screen of the stack. */
  dismissAll: (): void => dispatch(StackActions.popToTop()),
  /** Merges into the current screen's params; one given as undefined goes away. */
  setParams: (params: Record<string, ParamValue>): void =>
    expoRouter.setParams(params as Record<string, string>),
}
