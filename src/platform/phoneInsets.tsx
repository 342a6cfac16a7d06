import type { ReactNode } from 'react'

/** On a phone the OS provides the safe area insets. */
export function PhoneInsets({ children }: { children?: ReactNode }) {
  return children
}
