import type { NavigationAction } from 'expo-router/react-navigation'

/**
 * The browser has changed the address before the app hears of its Back. When the screen stays, go forward again, or the
 * address would be wrong and the next Back would leave the app.
 */
export function restoreAddress(action: NavigationAction): void {
  // Only the browser's own buttons put a whole state in place.
  if (action.type === 'RESET') window.history.forward()
}
