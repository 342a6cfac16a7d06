import type { V1ContextInput } from './V1Context'

/** The base, with each field that the override has. */
export const mergeContextVariables = (
  base: V1ContextInput,
  override?: V1ContextInput | null,
): V1ContextInput => ({ ...base, ...override })
