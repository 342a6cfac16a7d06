import type { ReactNode } from 'react'

/** The phone says itself where its status bar and its own controls are. */
export function PhoneInsets({ children }: { children?: ReactNode }) {
  return children
}
