import type { IconComponent } from '../icons/createIcon'

export type MenuItem = {
  id: string
  title: string
  onPress: () => void
  icon?: IconComponent
  /** The system symbol that replaces `icon` in a native menu. */
  sfSymbol?: string
  iconColor?: string
  selected?: boolean
  destructive?: boolean
  disabled?: boolean
}

/** An action waits this long for the menu's window to close: a browser or sheet opened above it would keep it open. */
export const selectionDelay = 100
