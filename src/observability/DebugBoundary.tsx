import type { ReactNode } from 'react'

export type DebugBoundaryProps = { category: string; name?: string; color: string; children?: ReactNode }

/** Marks a subtree for the debug overlay. Renders only its children. */
export function DebugBoundary({ children }: DebugBoundaryProps) {
  return children
}
