import { canonicalStringify } from '@apollo/client/utilities'

/** Equal for equal variables, whatever the order of their fields. */
export const stringifyGraphQlVars = (variables: Record<string, unknown> | undefined): string =>
  canonicalStringify(variables ?? {})
