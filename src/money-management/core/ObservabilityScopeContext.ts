import { createContext } from 'react'

/** Names the binding that code runs in. */
export type ObservabilityScope = {
  project?: string
  uuid?: string
  component?: string
  headlessComponent?: string
}

export const ObservabilityScopeContext = createContext<ObservabilityScope>({})
