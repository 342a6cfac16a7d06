import { getEnvironment } from '@/observability/getEnvironment'
import { type AccessKind, useAccessValue, useAccessValues, useLazyAccessValue } from './useAccessValue'

const flags: AccessKind<boolean> = {
  valuesOf: (values) => values.flags,
  registryOf: (registries) => registries.flagsRegistry,
}

/** Whether a flag is on. Unknown flags are off. */
export const useFlag = (name: string): boolean => useAccessValue(flags, name) ?? false

/** Like `useFlag`, but the read is only recorded when the returned function is called. */
export function useLazyFlag(name: string): () => boolean {
  const read = useLazyAccessValue(flags, name)
  return () => read() ?? false
}

export const useFlags = () => useAccessValues(flags)

/** Like `useFlag`, but always on in development builds. */
export function useDevEnabledFlag(name: string): boolean {
  const isOn = useFlag(name)
  return isOn || getEnvironment() === 'development'
}
