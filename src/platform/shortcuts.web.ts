import type { QuickActionItem, Shortcuts } from './shortcuts.types'

declare global {
  // Uses a shortcut while the app runs. For tests and the console.
  var tillbookUseShortcut: ((id: string) => void) | undefined
}

const itemsKey = 'phone.shortcuts.items'
const launchKey = 'phone.shortcuts.launch'

// Read once, so that a reload is an ordinary start.
const launchId = sessionStorage.getItem(launchKey) ?? undefined
sessionStorage.removeItem(launchKey)

const listeners = new Set<(id: string) => void>()
globalThis.tillbookUseShortcut = (id) => listeners.forEach((listener) => listener(id))

export const readPublishedShortcuts = () =>
  JSON.parse(localStorage.getItem(itemsKey) ?? '[]') as QuickActionItem[]

export function launchWithShortcut(id: string): void {
  sessionStorage.setItem(launchKey, id)
  location.assign('/')
}

export const shortcuts: Shortcuts = {
  setItems: async (items) => localStorage.setItem(itemsKey, JSON.stringify(items)),
  getLaunchId: () => launchId,
  onUse(listener) {
    listeners.add(listener)
    return () => void listeners.delete(listener)
  },
}
