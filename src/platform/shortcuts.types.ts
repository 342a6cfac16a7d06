/** One entry of the menu that the launcher shows on a long press of the app's icon. */
export type QuickActionItem = {
  id: string
  title: string
  /** The name of an image resource: see the plugin's icons in app.json. */
  icon: string
  params: { href: string }
}

export type Shortcuts = {
  /** Replaces the whole list. The launcher keeps it after the app has ended. */
  setItems: (items: QuickActionItem[]) => Promise<void>
  /** The id of the shortcut that launched the app. */
  getLaunchId: () => string | undefined
  /** Reports the id of each shortcut used while the app runs. Returns a function that unsubscribes. */
  onUse: (listener: (id: string) => void) => () => void
}
