import type { ReactNode } from 'react'

// Placeholder: treats every account as activated.
export function ActivationWrapper({ children }: { children?: ReactNode }) {
  return children
}
