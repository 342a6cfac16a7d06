/** How the names of all variables end that say for whom a part of an operation acts. */
export const V2_CONTEXT_VARIABLE_SUFFIX = 'v2Context'
