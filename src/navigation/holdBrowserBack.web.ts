import { store } from 'expo-router/build/global-state/store'

type Guard = (destination: string) => boolean

const screenGuards = new Set<Guard>()
const flowGuards = new Set<Guard>()
/** The keys of the screens that Forward cannot leave. */
const lastScreens = new Set<string>()
/** While a blocked move is being undone: the direction to step in until the URL matches the current screen again. */
let undoing: 'back' | 'forward' | undefined
let isForwardMove = false

const getScreenKey = () => (store.navigationRef.getCurrentRoute() as { key: string } | undefined)?.key ?? ''

function getUndoDirection(): typeof undoing {
  // The screen's own come first, as on a phone: a flow must not offer to leave a screen that cannot be left.
  const guards = [...screenGuards, ...flowGuards]
  const isLastScreen = lastScreens.has(getScreenKey())
  if (guards.length === 0 && !isLastScreen) return undefined
  if (undoing) return undoing
  // On Forward the router rebuilds every screen from the URL, including the guarded ones.
  if (isForwardMove) return 'back'
  return guards.some((isHeldBack) => isHeldBack(window.location.pathname)) ? 'forward' : undefined
}

/**
 * `popstate` fires after the browser has already gone back, and the router then restores a whole earlier state without
 * asking the screens. So a blocked move is hidden from the router, and the browser is sent forward again.
 */
function handleMove(event: PopStateEvent): void {
  // The app's own navigations also change the URL, which then already matches the visible screen.
  const isInStep = window.location.pathname === store.getRouteInfo().pathname
  const hasReturned = isInStep && undoing !== undefined
  undoing = isInStep ? undefined : getUndoDirection()
  if (undoing || hasReturned) event.stopImmediatePropagation()
  if (undoing) window.history[undoing]()
}

/** Call once, before the router subscribes: listeners run in registration order. */
export function watchBrowserBack(): void {
  window.addEventListener('popstate', handleMove)
  // `popstate` does not tell the direction. Older browsers lack this event, and every move counts as Back there.
  const entries = (window as Partial<Window>).navigation
  entries?.addEventListener('currententrychange', ({ from }) => {
    isForwardMove = (entries.currentEntry?.index ?? 0) > from.index
  })
}

/**
 * Blocks Back whenever `isHeldBack(destination)` is true, and undoes Forward. Returns a function that releases it.
 * `isForFlow`: it guards a flow as a whole, and is asked only if the screen can be left.
 */
export function holdBrowserBack(isHeldBack: Guard, isForFlow = false): () => void {
  const guards = isForFlow ? flowGuards : screenGuards
  guards.add(isHeldBack)
  return () => void guards.delete(isHeldBack)
}

/** Blocks Forward on a screen where it would lead to steps of a flow that is already over. */
export const blockBrowserForward = (screenKey: string): void => void lastScreens.add(screenKey)
