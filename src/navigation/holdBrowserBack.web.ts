import { store } from 'expo-router/build/global-state/store'

const guards = new Set<() => boolean>()
let isReturning = false

/**
 * A browser has gone back before the app hears of it, and the router then puts a whole earlier state in place without
 * asking the screens inside. So a held move is kept from the router, and the browser goes forward again.
 */
function handleMove(event: PopStateEvent): void {
  // The address also follows the app's own moves, and is then already the one of the screen that shows.
  const isInStep = window.location.pathname === store.getRouteInfo().pathname
  const hasReturned = isInStep && isReturning
  isReturning = !isInStep && [...guards].some((isHeldBack) => isHeldBack())
  if (isReturning || hasReturned) event.stopImmediatePropagation()
  if (isReturning) window.history.forward()
}

/** Only once, and before the router listens: a browser tells the first listener first. */
export function watchBrowserBack(): void {
  window.addEventListener('popstate', handleMove)
}

/** Asks before each move of the browser, until the returned function is called. */
export function holdBrowserBack(isHeldBack: () => boolean): () => void {
  guards.add(isHeldBack)
  return () => void guards.delete(isHeldBack)
}
