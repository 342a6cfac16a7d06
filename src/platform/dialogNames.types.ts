import type { ReactNode } from 'react'

/** Names dialogs for screen readers. */
export type DialogNames = {
  /** Names the modal that it is rendered in: `name`, or else the modal's first heading. Renders nothing visible. */
  DialogName: (props: { name?: string }) => ReactNode
  /** Names every screen that the router opens as a modal after its first heading. Call it once, at the root. */
  useModalScreenNames: () => void
}
