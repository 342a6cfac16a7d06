import { store } from 'expo-router/build/global-state/store'

const guards = new Set<(destination: string) => boolean>()
/** While a blocked move is being undone: the direction to step in until the URL matches the current screen again. */
let undoing: 'back' | 'forward' | undefined
let isForwardMove = false

function getUndoDirection(): typeof undoing {
  if (guards.size === 0) return undefined
  if (undoing) return undoing
  // On Forward the router rebuilds every screen from the URL, including the guarded ones.
  if (isForwardMove) return 'back'
  return [...guards].some((isHeldBack) => isHeldBack(window.location.pathname)) ? 'forward' : undefined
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

/** Blocks Back whenever `isHeldBack(destination)` is true, and undoes Forward. Returns a function that releases it. */
export function holdBrowserBack(isHeldBack: (destination: string) => boolean): () => void {
  guards.add(isHeldBack)
  return () => void guards.delete(isHeldBack)
}
