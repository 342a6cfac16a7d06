import type { ReactNode } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'

type SearchCategoryAvailabilityProviderProps = {
  token: CapabilityToken
  compartmentId: string
  enabled: boolean
  children?: ReactNode
}

// Placeholder: which kinds of objects this business has to search in.
export function SearchCategoryAvailabilityProvider({ children }: SearchCategoryAvailabilityProviderProps) {
  return children
}
