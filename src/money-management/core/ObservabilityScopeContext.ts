import { createContext } from 'react'

/** Identifies the attached component (see `attach`) that the code runs in. */
export type ObservabilityScope = {
  project?: string
  uuid?: string
  component?: string
  headlessComponent?: string
}

export const ObservabilityScopeContext = createContext<ObservabilityScope>({})
