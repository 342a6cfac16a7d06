import { type DSSemanticColors, dsSemanticColors } from '../tokens2026/dsSemanticColors'
import { useTheme } from './useTheme'

/** The 2026 colours of the current theme. */
export function useSemanticColors(): DSSemanticColors {
  return dsSemanticColors[useTheme().theme]
}
