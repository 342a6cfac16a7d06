import type { V1ContextInput } from './V1Context'

/** Shallow-merges `override` over `base`. */
export const mergeContextVariables = (
  base: V1ContextInput,
  override?: V1ContextInput | null,
): V1ContextInput => ({ ...base, ...override })
