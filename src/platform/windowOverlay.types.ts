import type { ReactNode } from 'react'

/** Covers everything that the app shows, its modals included. */
export type WindowOverlayProps = {
  /** When false, touches reach what lies beneath, as far as the platform can. */
  blocksTouches: boolean
  children?: ReactNode
}
