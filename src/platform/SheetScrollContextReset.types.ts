import type { ReactNode } from 'react'

/** A list in a modal is no part of the list that the modal was opened from. */
export type ScrollContextReset = (props: { children?: ReactNode }) => ReactNode
