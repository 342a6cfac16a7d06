/** The name suffix of all variables that carry the scope of a part of an operation. */
export const V2_CONTEXT_VARIABLE_SUFFIX = 'v2Context'
