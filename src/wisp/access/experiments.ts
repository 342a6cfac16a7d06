import { type AccessKind, useAccessValue, useAccessValues, useLazyAccessValue } from './useAccessValue'

const experiments: AccessKind<string> = {
  valuesOf: (values) => values.experiments,
  registryOf: (registries) => registries.experimentsRegistry,
}

const control = 'control'

/** The treatment group that the user is in. */
export const useExperiment = (name: string): string => useAccessValue(experiments, name) ?? control

/** Like `useExperiment`, but the read is only recorded when the returned function is called. */
export function useLazyExperiment(name: string): () => string {
  const read = useLazyAccessValue(experiments, name)
  return () => read() ?? control
}

export const useExperiments = () => useAccessValues(experiments)
