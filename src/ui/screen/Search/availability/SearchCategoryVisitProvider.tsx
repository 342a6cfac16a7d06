import type { ReactNode } from 'react'

// Placeholder: which categories a visit of the search tab offers.
export function SearchCategoryVisitProvider({ children }: { children?: ReactNode }) {
  return children
}
