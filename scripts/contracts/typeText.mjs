import { isEnumType, isInputObjectType, isListType, isNonNullType, isScalarType } from 'graphql'

const scalars = {
  ID: 'string',
  String: 'string',
  Int: 'number',
  Float: 'number',
  Boolean: 'boolean',
  Timestamp: 'number',
  Json: 'unknown',
  V2GraphqlAccountsCountry: 'string',
  V2FeeReportingCountry: 'string',
}

/** A leaf or an input as TypeScript; `used` gathers the names to import. */
export function leafText(type, used) {
  if (isScalarType(type)) return scalars[type.name] ?? 'unknown'
  if (isEnumType(type) || isInputObjectType(type)) used.add(type.name)
  return type.name
}

/** Writes "| null" wherever the contract allows it; `inner` writes the named type itself. */
export function wrappedText(type, inner) {
  if (!isNonNullType(type)) return orNull(bareText(type, inner))
  return bareText(type.ofType, inner)
}

const bareText = (type, inner) =>
  isListType(type) ? `Array<${wrappedText(type.ofType, inner)}>` : inner(type)

const orNull = (text) => (text === 'unknown' ? text : `${text} | null`)

export const inputMember = (name, type, hasDefault, used) =>
  `${name}${isNonNullType(type) && !hasDefault ? '' : '?'}: ${wrappedText(type, (named) => leafText(named, used))};`
