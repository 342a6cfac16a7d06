/*
 * Reads a gate from the server's answer; local flag overrides do not apply.
 */
import type { Gate } from './Gates'
import { useFeatureFlagV2 } from './useFeatureFlagV2'

export const useHasGate = (gate: Gate): boolean => useFeatureFlagV2().enabledGates.includes(gate)
