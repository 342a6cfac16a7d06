/*
 * These contexts carry the configuration, the merged values, the force actions and the read
 * callbacks from the provider to the hooks. The defaults let the hooks run without a provider:
 * they then see the library's own values, forcing does nothing and reads go unrecorded.
 */
import { createContext } from 'react'
import { type AccessConfig, type AccessValues, baseValues, defaultAccessConfig } from './AccessConfig'

export type AccessForceActions = {
  forceExperiment: (name: string, group: string) => void
  forceFlag: (name: string, enabled: boolean) => void
  forceGate: (name: string, enabled: boolean) => void
}

/** Callbacks that are called whenever a value is read. */
export type AccessRegistries = {
  experimentsRegistry: (name: string, group: string | undefined, fields?: Record<string, unknown>) => void
  flagsRegistry: (name: string, enabled: boolean | undefined) => void
  gatesRegistry: (name: string, enabled: boolean | undefined) => void
}

const nothing = () => {}

/**
 * The default must stay this very object, as `useAccessConfig` detects a missing provider by
 * identity.
 */
export const AccessConfigContext = createContext<AccessConfig>(defaultAccessConfig)
export const AccessValuesContext = createContext<AccessValues>(baseValues)
export const AccessForceActionsContext = createContext<AccessForceActions>({
  forceExperiment: nothing,
  forceFlag: nothing,
  forceGate: nothing,
})
export const AccessRegistriesContext = createContext<AccessRegistries>({
  experimentsRegistry: nothing,
  flagsRegistry: nothing,
  gatesRegistry: nothing,
})
