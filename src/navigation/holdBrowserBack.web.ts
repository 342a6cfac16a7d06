import { store } from 'expo-router/build/global-state/store'

const guards = new Set<(destination: string) => boolean>()
/** While a held move is being undone: the direction to step in, until the address is the current screen's again. */
let undoing: 'back' | 'forward' | undefined
let isForwardMove = false

function getUndoDirection(): typeof undoing {
  if (guards.size === 0) return undefined
  if (undoing) return undoing
  // On Forward the router rebuilds every screen from the address, the guarded ones too.
  if (isForwardMove) return 'back'
  return [...guards].some((isHeldBack) => isHeldBack(window.location.pathname)) ? 'forward' : undefined
}

/**
 * A browser has gone back before the app hears of it, and the router then puts a whole earlier state in place without
 * asking the screens inside. So a held move is kept from the router, and the browser goes forward again.
 */
function handleMove(event: PopStateEvent): void {
  // The address also follows the app's own moves, and is then already the one of the screen that shows.
  const isInStep = window.location.pathname === store.getRouteInfo().pathname
  const hasReturned = isInStep && undoing !== undefined
  undoing = isInStep ? undefined : getUndoDirection()
  if (undoing || hasReturned) event.stopImmediatePropagation()
  if (undoing) window.history[undoing]()
}

/** Only once, and before the router listens: a browser tells the first listener first. */
export function watchBrowserBack(): void {
  window.addEventListener('popstate', handleMove)
  // `popstate` does not tell the direction. Older browsers lack this event, and every move counts as Back there.
  const entries = (window as Partial<Window>).navigation
  entries?.addEventListener('currententrychange', ({ from }) => {
    isForwardMove = (entries.currentEntry?.index ?? 0) > from.index
  })
}

/** Until the returned function is called, asks before each Back, with the path that it leads to, and undoes Forward. */
export function holdBrowserBack(isHeldBack: (destination: string) => boolean): () => void {
  guards.add(isHeldBack)
  return () => void guards.delete(isHeldBack)
}
