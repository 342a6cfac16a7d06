import type { ReactNode } from 'react'

// Placeholder until there is a tour.
export function SpotlightTourLifecycleBridge({ children }: { children?: ReactNode }) {
  return children
}
