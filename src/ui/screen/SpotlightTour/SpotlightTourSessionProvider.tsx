import type { ReactNode } from 'react'

// Placeholder until there is a tour.
export function SpotlightTourSessionProvider({ children }: { children?: ReactNode }) {
  return children
}
