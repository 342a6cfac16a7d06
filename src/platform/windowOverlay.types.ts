import type { ReactNode } from 'react'

/** Covers every screen. On Android, sheets and dialogs are above it, so close them first. */
export type WindowOverlayProps = {
  /** When false, touches pass through to the content beneath. */
  blocksTouches: boolean
  children?: ReactNode
}
