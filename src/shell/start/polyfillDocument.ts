import { AppState } from 'react-native'

type Listener = () => void

/** Code that rests while nobody looks asks a page whether it is hidden. On a phone, the app answers for the page. */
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
    if (isHidden === page.hidden) return
    page.hidden = isHidden
    for (const listener of listeners) listener()
  })
}
