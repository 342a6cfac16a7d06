import type { ReactNode } from 'react'

export type DebugBoundaryProps = { category: string; name?: string; color: string; children?: ReactNode }

/** Marks a subtree for the developers' overlay, and draws nothing of its own. */
export function DebugBoundary({ children }: DebugBoundaryProps) {
  return children
}
