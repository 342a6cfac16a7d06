/*
 * Passes shortcuts on to expo-quick-actions and reduces what comes back, at launch or later, to
 * the shortcut's id.
 */
import { addListener, initial, setItems } from 'expo-quick-actions'
import type { Shortcuts } from './shortcuts.types'

export const shortcuts: Shortcuts = {
  setItems: (items) => setItems(items),
  getLaunchId: () => initial?.id,
  onUse(listener) {
    const subscription = addListener(({ id }) => listener(id))
    return () => subscription.remove()
  },
}
