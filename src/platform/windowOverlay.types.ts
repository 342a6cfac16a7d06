import type { ReactNode } from 'react'

/** Covers everything that the app shows, its modals included. */
export type WindowOverlayProps = {
  /** When false, touches pass through to the content beneath, where the platform supports it. */
  blocksTouches: boolean
  children?: ReactNode
}
