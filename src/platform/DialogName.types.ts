import type { ReactNode } from 'react'

export type DialogNameProps = {
  /** Without it, the dialog's first heading is its name. */
  name?: string
  /** The name while there is no heading. */
  fallback?: string
}

/** Names the dialog that it is rendered in, for screen readers. It shows nothing. */
export type DialogNameComponent = (props: DialogNameProps) => ReactNode
