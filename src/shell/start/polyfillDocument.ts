/*
 * Gives code written for the web a small document whose hidden flag follows the app's state; where
 * a document already exists, nothing is changed.
 */
import { AppState } from 'react-native'

type Listener = () => void

/**
 * Polyfills `document.hidden` and `visibilitychange` from `AppState`, for code that pauses while the page is hidden.
 */
export function polyfillDocument(): void {
  if ('document' in globalThis) return
  const listeners = new Set<Listener>()
  const page = {
    hidden: AppState.currentState === 'background',
    addEventListener: (type: string, listener: Listener) => {
      if (type === 'visibilitychange') listeners.add(listener)
    },
    removeEventListener: (_type: string, listener: Listener) => void listeners.delete(listener),
  }
  Object.assign(globalThis, { document: page })

  AppState.addEventListener('change', (state) => {
    const isHidden = state === 'background'
    // Going from active to inactive notifies no one; only entering or leaving the background
    // counts.
    if (isHidden === page.hidden) return
    // Set first, so that listeners already read the new value.
    page.hidden = isHidden
    for (const listener of listeners) listener()
  })
}
