import type { ReactNode } from 'react'

/** Resets the list context, so that a list in a modal is not treated as nested in the list that opened the modal. */
export type ScrollContextReset = (props: { children?: ReactNode }) => ReactNode
