import { canonicalStringify } from '@apollo/client/utilities'

/** Serializes variables to a key that does not depend on the order of their fields. */
export const stringifyGraphQlVars = (variables: Record<string, unknown> | undefined): string =>
  canonicalStringify(variables ?? {})
