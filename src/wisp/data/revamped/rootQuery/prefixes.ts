/** Each part's @include variable is named with the part's prefix plus this. */
export const ROOT_QUERY_INCLUDE_VARIABLE_NAME = 'include'

const separator = '___'

export const withPrefix = (prefix: string, name: string) => `${prefix}${separator}${name}`

export const includeVariableOf = (prefix: string) => withPrefix(prefix, ROOT_QUERY_INCLUDE_VARIABLE_NAME)

export const extractPrefixFromVariableName = (name: string) => name.slice(0, name.indexOf(separator))

export const extractFieldNameFromAlias = (alias: string) =>
  alias.slice(alias.indexOf(separator) + separator.length)
