export type { AccessConfig } from './AccessConfig'
export {
  wispAccessConfigSchema,
  wispAccessFlagForceSchema,
  wispAccessFlagUpdatedSchema,
} from './accessMessages'
export { AccessProvider } from './AccessProvider'
export { useExperiment, useExperiments, useLazyExperiment } from './experiments'
export { useDevEnabledFlag, useFlag, useFlags, useLazyFlag } from './flags'
export { useGate, useGates, useLazyGate } from './gates'
export { useAccessConfig } from './useAccessConfig'
