import { getEnvironment } from '@/observability/getEnvironment'
import { type AccessKind, useAccessValue, useAccessValues, useLazyAccessValue } from './useAccessValue'

const flags: AccessKind<boolean> = {
  valuesOf: (values) => values.flags,
  registryOf: (registries) => registries.flagsRegistry,
}

/** Whether a flag is on. One that nobody configured is off. */
export const useFlag = (name: string): boolean => useAccessValue(flags, name) ?? false

/** The same for code that may never ask. */
export function useLazyFlag(name: string): () => boolean {
  const read = useLazyAccessValue(flags, name)
  return () => read() ?? false
}

export const useFlags = () => useAccessValues(flags)

/** A flag that every development build has on. */
export function useDevEnabledFlag(name: string): boolean {
  const isOn = useFlag(name)
  return isOn || getEnvironment() === 'development'
}
