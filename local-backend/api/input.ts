/*
 * Indexes the input types of the REST contract by method and path at import, then converts each
 * request against its type. The conversion is recursive: `convertFields` walks the declared
 * fields, `convert` settles defaults and required values, and `convertGiven` handles a value that
 * was sent, going back to the other two for list items and nested objects.
 */
import {
  getDirectiveValues,
  getNullableType,
  type GraphQLInputObjectType,
  type GraphQLInputType,
  isEnumType,
  isInputObjectType,
  isListType,
  isNonNullType,
} from 'graphql'
import { invalidParameter } from './errors'
import type { Input } from './parameters'
import { restSchema } from './schemas'

const inputTypes = new Map<string, GraphQLInputObjectType>()
const directive = restSchema.getDirective('endpoint')
for (const root of [restSchema.getQueryType(), restSchema.getMutationType()]) {
  for (const { astNode, args } of Object.values(root?.getFields() ?? {})) {
    const endpoint = directive && astNode && getDirectiveValues(directive, astNode)
    const type = getNullableType(args.find(({ name }) => name === 'input')?.type)
    // An endpoint without an input argument gets no entry, so its handler receives an empty
    // record.
    if (endpoint && isInputObjectType(type)) {
      inputTypes.set(`${String(endpoint['method'])} ${String(endpoint['path'])}`, type)
    }
  }
}

/**
 * Converts a request's parameters, which arrive as text, to the types of the endpoint's input in the contract. Drops
 * parameters that the contract lacks, and throws a 400 for a missing or malformed one. `Json` values stay as they came.
 */
export function convertInput(method: string, path: string, input: Input): Input {
  const type = inputTypes.get(`${method} ${path}`)
  return type ? convertFields(input, type, '') : {}
}

function convertFields(input: Input, type: GraphQLInputObjectType, parent: string): Input {
  // Goes through the declared fields, not the sent ones: this drops unknown parameters and notices
  // missing ones. Nested names are built as a form writes them, such as `created[gte]`.
  const fields = Object.values(type.getFields()).map(({ name, type: fieldType, defaultValue }) => {
    const value = convert(input[name], fieldType, parent ? `${parent}[${name}]` : name, defaultValue)
    return [name, value] as const
  })
  // Null stays, so a handler can tell a cleared value from one that was not sent.
  return Object.fromEntries(fields.filter(([, value]) => value !== undefined))
}

function convert(value: unknown, type: GraphQLInputType, name: string, defaultValue?: unknown): unknown {
  // A default replaces only an absent value, not null. The check below runs after conversion, so
  // empty text for a required Int, which becomes null, counts as missing.
  const converted = value === undefined ? defaultValue : convertGiven(value, getNullableType(type), name)
  if (isNonNullType(type) && (converted === undefined || converted === null)) {
    throw invalidParameter(`Missing required parameter: ${name}.`)
  }
  return converted
}

function convertGiven(value: unknown, type: GraphQLInputType, name: string): unknown {
  const typeName = String(type)
  if (value === null || typeName === 'Json') return value
  const isText = typeName === 'String' || typeName === 'ID'
  // A form has no null: it clears a value by sending empty text.
  if (value === '' && !isText) return null
  if (isListType(type)) {
    // A single value is not wrapped into a list: `status=failed` is refused where a list is
    // expected.
    if (Array.isArray(value)) return value.map((item) => convert(item, type.ofType, name))
  } else if (isInputObjectType(type)) {
    if (typeof value === 'object' && !Array.isArray(value)) return convertFields(value as Input, type, name)
  } else if (typeof value === 'string' || typeof value === 'number' || typeof value === 'boolean') {
    // JSON bodies may hold real numbers and booleans; going through text treats 20 and "20" alike.
    // Text types return before any number is parsed, so "007" keeps its zeros.
    const text = String(value)
    if (isText || (isEnumType(type) && type.getValue(text))) return text
    if (typeName === 'Boolean' && (text === 'true' || text === 'false')) return text === 'true'
    if (typeName === 'Int' && Number.isInteger(Number(text))) return Number(text)
    if ((typeName === 'Float' || typeName === 'Timestamp') && Number.isFinite(Number(text)))
      return Number(text)
  }
  throw invalidParameter(`Invalid ${name}: expected ${typeName}.`)
}
