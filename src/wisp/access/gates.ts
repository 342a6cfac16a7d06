import { type AccessKind, useAccessValue, useAccessValues, useLazyAccessValue } from './useAccessValue'

const gates: AccessKind<boolean> = {
  valuesOf: (values) => values.gates,
  registryOf: (registries) => registries.gatesRegistry,
}

/** Whether a gate is open. */
export const useGate = (name: string): boolean => useAccessValue(gates, name) ?? false

/** Like `useGate`, but the read is only recorded when the returned function is called. */
export function useLazyGate(name: string): () => boolean {
  const read = useLazyAccessValue(gates, name)
  return () => read() ?? false
}

export const useGates = () => useAccessValues(gates)
