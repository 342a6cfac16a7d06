import { createContext } from 'react'
import type { Organization, Workspace } from './compartmentFragments'

/** The compartment that a screen tree works in. One of the three is there. */
export type CompartmentContextValue = {
  compartment: { workspace?: Workspace; org?: Organization; playgroundId?: string }
  /** The id of the token that it was loaded with; empty when the token had none. */
  idFromToken: string
}

export const CompartmentContext = createContext<CompartmentContextValue | undefined>(undefined)

/** What stands here takes the place of the provided context. */
export const compartmentContextStore: { current?: CompartmentContextValue } = {}
