import { useCallback, useContext, useEffect } from 'react'
import type { AccessValues } from './AccessConfig'
import { type AccessRegistries, AccessRegistriesContext, AccessValuesContext } from './accessContexts'
import { useAccessConfig } from './useAccessConfig'

/** Selects the values and the read callback for one kind: flags, gates or experiments. */
export type AccessKind<Value> = {
  valuesOf: (values: AccessValues) => Readonly<Record<string, Value>>
  registryOf: (registries: AccessRegistries) => (name: string, value: Value | undefined) => void
}

export function useAccessValues<Value>({ valuesOf }: AccessKind<Value>) {
  useAccessConfig()
  return valuesOf(useContext(AccessValuesContext))
}

/** Returns a getter. The read is only recorded when the getter is called. */
export function useLazyAccessValue<Value>(kind: AccessKind<Value>, name: string): () => Value | undefined {
  const value = useAccessValues(kind)[name]
  const register = kind.registryOf(useContext(AccessRegistriesContext))
  return useCallback(() => {
    register(name, value)
    return value
  }, [register, name, value])
}

export function useAccessValue<Value>(kind: AccessKind<Value>, name: string): Value | undefined {
  const read = useLazyAccessValue(kind, name)
  useEffect(() => {
    read()
  }, [read])
  return useAccessValues(kind)[name]
}
