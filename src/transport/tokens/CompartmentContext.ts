import { createContext } from 'react'
import type { Organization, Workspace } from './compartmentFragments'

/** The compartment of a screen tree. Exactly one of its three fields is set. */
export type CompartmentContextValue = {
  compartment: { workspace?: Workspace; org?: Organization; playgroundId?: string }
  /** The id of the token that it was loaded with; empty when the token had none. */
  idFromToken: string
}

export const CompartmentContext = createContext<CompartmentContextValue | undefined>(undefined)

/** When set, overrides the provided context. */
export const compartmentContextStore: { current?: CompartmentContextValue } = {}
