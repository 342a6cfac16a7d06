/*
 * Writes a GraphQL schema out as the text of TypeScript declarations. One entry point declares the
 * enums, inputs and records, the other maps each REST method and path to its input and result.
 * Both pass a callback that names the innermost type, while the helpers from typeText.mjs add the
 * wrapping around it.
 */
import {
  getNamedType,
  isAbstractType,
  isCompositeType,
  isEnumType,
  isInputObjectType,
  isObjectType,
} from 'graphql'
import { inputMember, leafText, wrappedText } from './typeText.mjs'

/**
 * Names starting with "__" belong to introspection. Sorting by name keeps the output the same when
 * definitions move between files.
 */
export const typesOf = (schema) =>
  Object.values(schema.getTypeMap())
    .filter((type) => !type.name.startsWith('__'))
    .sort((one, other) => (one.name < other.name ? -1 : 1))

export const isRoot = (schema, type) => [schema.getQueryType(), schema.getMutationType()].includes(type)

/** The input and enum types, plus the record types that the local backend returns. */
export function contractTypes(schema) {
  // The helpers collect the names they mention here. The set is not read afterwards, since the
  // enums and inputs are declared in this same text and need no import.
  const used = new Set()
  const inputs = typesOf(schema).flatMap((type) => {
    if (isEnumType(type))
      return `export type ${type.name} = ${type
        .getValues()
        .map(({ name }) => `'${name}'`)
        .join(' | ')};\n`
    if (!isInputObjectType(type)) return []
    const members = Object.values(type.getFields()).map(
      (field) => `  ${inputMember(field.name, field.type, field.defaultValue !== undefined, used)}\n`,
    )
    return `export type ${type.name} = {\n${members.join('')}};\n`
  })
  const records = typesOf(schema).flatMap((type) => {
    if (isAbstractType(type)) {
      // A type without possible members becomes `never`, because an empty right-hand side would be
      // a syntax error.
      const members = schema.getPossibleTypes(type).map(({ name }) => name)
      return `export type ${type.name} = ${members.join(' | ') || 'never'};\n`
    }
    return isObjectType(type) ? recordText(schema, type, used) : []
  })
  const helpers = `type Answer<T> = T | Promise<T>;\ntype Link<T> = T | (() => Answer<T>);\n`
  return ['', ...inputs, helpers, ...records].join('\n')
}

/** The input and result of each REST endpoint by method and path: the types of the local backend's handlers. */
export function endpointTypes(endpoints) {
  // Names of leaf types go into a throwaway set, so this text adds no imports of its own.
  const inner = (named) => (isCompositeType(named) ? named.name : leafText(named, new Set()))
  const methods = ['GET', 'POST', 'DELETE'].map((method) => {
    const members = endpoints
      .filter((endpoint) => endpoint.method === method)
      .map(
        ({ path, field, input }) =>
          `    '${path}': { input: ${input?.name ?? 'object'}; result: ${wrappedText(field.type, inner)} };\n`,
      )
    return `  ${method}: {\n${members.join('')}  };\n`
  })
  return `\nexport type Endpoints = {\n${methods.join('')}};\n`
}

/** Every field of a record is required. A linked record may be a function, called only when a query selects it. */
function recordText(schema, type, used) {
  const inner = (named) => (isCompositeType(named) ? named.name : leafText(named, used))
  const fields = Object.values(type.getFields())
  if (isRoot(schema, type)) {
    const members = fields.map(
      (field) =>
        `  ${field.name}: (${argumentsText(field, used)}, context: Context) => Answer<${wrappedText(field.type, inner)}>;\n`,
    )
    return `export type ${type.name}<Context> = {\n${members.join('')}};\n`
  }
  // The wrapping for null goes inside the link: a nullable `card: OpenapiCard` becomes `card:
  // Link<OpenapiCard | null>`, so a function may also answer null.
  const members = fields.map((field) => {
    const text = wrappedText(field.type, inner)
    return `  ${field.name}: ${isCompositeType(getNamedType(field.type)) ? `Link<${text}>` : text};\n`
  })
  return `export type ${type.name} = {\n  __typename: '${type.name}';\n${members.join('')}};\n`
}

/**
 * Members are joined by a space only, so each must bring its own separator.
 */
function argumentsText({ args }, used) {
  if (args.length === 0) return 'args: object'
  const members = args.map((arg) => inputMember(arg.name, arg.type, arg.defaultValue !== undefined, used))
  return `args: { ${members.join(' ')} }`
}
