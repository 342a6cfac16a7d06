/*
 * Reads the project from the nearest configuration, undefined if there is none.
 */
import { useObservabilityConfig } from './useObservabilityConfig'

export function useProject(): string | undefined {
  return useObservabilityConfig()?.project
}
