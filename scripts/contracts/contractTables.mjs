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

/** What the running app must know of a contract: little, since it is read on every start. */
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
  // The gateway sends the names of its records along; those of a REST answer are looked up here.
  if (name === 'v2') tables.PossibleTypes = table(unions, membersOf)
  else {
    const readFields = (type) => ({ ...recordFields(type), ...numberFields(type) })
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

/** A line for each entry, so that a change shows as what it is. */
function valueText(value) {
  const lines = Array.isArray(value)
    ? value.map((item) => JSON.stringify(item))
    : Object.entries(value).map(([key, item]) => `${key}: ${JSON.stringify(item)}`)
  const [open, close] = Array.isArray(value) ? '[]' : '{}'
  return `${open}\n${lines.map((line) => `  ${line},\n`).join('')}${close}`
}

const table = (types, valueOf) => Object.fromEntries(types.map((type) => [type.name, valueOf(type)]))

const recordFields = (type) =>
  Object.fromEntries(
    Object.values(type.getFields())
      .map((field) => [field.name, getNamedType(field.type)])
      .filter(([, named]) => isCompositeType(named))
      .map(([name, named]) => [name, named.name]),
  )

const numberScalars = ['Int', 'Float', 'Timestamp']

/** Nothing else checks the numbers of a REST response, as GraphQL does for the gateway's. */
const numberFields = (type) =>
  Object.fromEntries(
    Object.values(type.getFields())
      .filter((field) => numberScalars.includes(getNullableType(field.type).name))
      .map((field) => [field.name, isNonNullType(field.type) ? 'number' : 'number?']),
  )

/** From a type's lists to the fields that tell their records apart. */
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

/** How a member of a union is recognised: by the record's `object`, as @kind or else the type's name says. */
function kindOf(type) {
  const isDeleted = type.name.includes('Deleted')
  const derived = type.name
    .replace(/^Openapi(Deleted)?/, '')
    .replace(/(?<=[a-z0-9])[A-Z]/g, (letter) => `_${letter}`)
    .toLowerCase()
  return { object: argumentOf(type, 'kind') ?? derived, ...(isDeleted && { deleted: true }) }
}

/** What a type's directive says in its only argument. */
const argumentOf = (type, directiveName) =>
  type.astNode?.directives?.find((directive) => directive.name.value === directiveName)?.arguments[0]?.value
    .value
