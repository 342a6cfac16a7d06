import {
  getNamedType,
  getNullableType,
  isAbstractType,
  isCompositeType,
  isListType,
  isNonNullType,
  isObjectType,
} from 'graphql'
import { isRoot, typesOf } from './contractTypes.mjs'
import { hasIdentity } from './resultTypes.mjs'

/** The contract's tables that the app needs at runtime. Kept small, since they load on every launch. */
export function contractTables(name, schema) {
  const types = typesOf(schema).filter((type) => !isRoot(schema, type))
  const objects = types.filter(isObjectType)
  const unions = types.filter(isAbstractType)
  const members = new Set(unions.flatMap((union) => schema.getPossibleTypes(union)))
  const membersOf = (union) => schema.getPossibleTypes(union).map((type) => type.name)
  const tables = {
    AnonymousTypes: objects.filter((type) => !hasIdentity(type)).map((type) => type.name),
    TopLevelFields: {
      queries: Object.keys(schema.getQueryType()?.getFields() ?? {}),
      mutations: Object.keys(schema.getMutationType()?.getFields() ?? {}),
    },
  }
  // Gateway responses include type names; for REST responses they are looked up in these tables.
  if (name === 'v2') tables.PossibleTypes = table(unions, membersOf)
  else {
    const readFields = (type) => ({
      ...listFields(type),
      ...recordFields(type),
      ...scalarFields(type),
    })
    const read = objects.filter((type) => Object.keys(readFields(type)).length > 0)
    tables.Types = { ...table(read, readFields), ...table(unions, membersOf) }
    tables.ListKeys = table(
      objects.filter((type) => Object.keys(listKeys(type)).length > 0),
      listKeys,
    )
    tables.Answers = {
      query: answersOf(schema.getQueryType()),
      mutation: answersOf(schema.getMutationType()),
    }
    tables.Kinds = table([...members], kindOf)
  }
  return Object.entries(tables)
    .map(([key, value]) => `\nexport const ${name}${key} = ${valueText(value)};\n`)
    .join('')
}

/** One line per entry, so that diffs are easy to read. */
function valueText(value) {
  const lines = Array.isArray(value)
    ? value.map((item) => JSON.stringify(item))
    : Object.entries(value).map(([key, item]) => `${key}: ${JSON.stringify(item)}`)
  const [open, close] = Array.isArray(value) ? '[]' : '{}'
  return `${open}\n${lines.map((line) => `  ${line},\n`).join('')}${close}`
}

const table = (types, valueOf) => Object.fromEntries(types.map((type) => [type.name, valueOf(type)]))

const isList = ({ type }) => isListType(getNullableType(type))

/** The lists of text and the like that are never null. */
const listFields = (type) =>
  Object.fromEntries(
    Object.values(type.getFields())
      .filter((field) => isNonNullType(field.type) && isList(field))
      .map((field) => [field.name, '[]']),
  )

const recordFields = (type) =>
  Object.fromEntries(
    Object.values(type.getFields())
      .filter((field) => isCompositeType(getNamedType(field.type)))
      .map((field) => [field.name, getNamedType(field.type).name + requirementOf(field)]),
  )

function requirementOf(field) {
  if (isList(field)) return isNonNullType(field.type) ? '[]' : '[]?'
  if (!isNonNullType(field.type)) return ''
  return isObjectType(getNamedType(field.type)) ? '!' : ''
}

const readers = {
  Int: ['number', 'number?'],
  Float: ['number', 'number?'],
  Timestamp: ['number', 'number?'],
  String: ['text', 'text?'],
}

/** The numbers and texts to validate in a REST response. GraphQL already validates those of gateway responses. */
const scalarFields = (type) =>
  Object.fromEntries(
    Object.values(type.getFields())
      .map((field) => {
        const [required, optional] = readers[getNullableType(field.type).name] ?? []
        return [field.name, isNonNullType(field.type) ? required : optional]
      })
      .filter(([, reader]) => reader),
  )

/** Maps each list field of a type to the key that identifies its items. */
const listKeys = (type) =>
  Object.fromEntries(
    Object.values(type.getFields())
      .filter((field) => isListType(getNullableType(field.type)))
      .map((field) => [field.name, argumentOf(getNamedType(field.type), 'listKey')])
      .filter(([, key]) => key),
  )

const answersOf = (root) =>
  Object.fromEntries(
    Object.values(root?.getFields() ?? {}).map((field) => [field.name, getNamedType(field.type).name]),
  )

/** The `object` value that identifies a union member: from @kind, or else derived from the type's name. */
function kindOf(type) {
  const isDeleted = type.name.includes('Deleted')
  const derived = type.name
    .replace(/^Openapi(Deleted)?/, '')
    .replace(/(?<=[a-z0-9])[A-Z]/g, (letter) => `_${letter}`)
    .toLowerCase()
  return { object: argumentOf(type, 'kind') ?? derived, ...(isDeleted && { deleted: true }) }
}

/** The value of the only argument of a directive on the type. */
const argumentOf = (type, directiveName) =>
  type.astNode?.directives?.find((directive) => directive.name.value === directiveName)?.arguments[0]?.value
    .value
