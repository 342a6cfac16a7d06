import { useDebugSettings } from './debugSettings'

// Placeholder: follows the debug setting alone until the flags stand.
export function useNewUI(): boolean {
  return useDebugSettings().useNewUI
}
