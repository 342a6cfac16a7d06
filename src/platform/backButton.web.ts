import type { OnBackPress } from './backButton.types'

const handlers: (() => boolean)[] = []

// As on the phone, the handler registered last is called first.
const handleKey = (event: KeyboardEvent) => {
  if (event.key === 'Escape') [...handlers].reverse().some((handler) => handler())
}

/** The Escape key stands in for the button. */
export const onBackPress: OnBackPress = (handler) => {
  if (handlers.length === 0) window.addEventListener('keydown', handleKey)
  handlers.push(handler)
  return () => {
    handlers.splice(handlers.indexOf(handler), 1)
    if (handlers.length === 0) window.removeEventListener('keydown', handleKey)
  }
}
