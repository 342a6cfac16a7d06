/*
 * Checks that the REST endpoints declared in the contract, the names of its root fields and the
 * calls written in modules agree. One entry point reads the endpoints from the schema, the other
 * checks a single operation against them. Both compare the ":name" parts of a path with the fields
 * of the input, and both report mismatches instead of throwing.
 */
import { getNamedType, isInputObjectType, Kind, typeFromAST } from 'graphql'
import { placeOf, report } from './problems.mjs'

const capital = (word) => word.charAt(0).toUpperCase() + word.slice(1)

/** GET and POST "/v1/payouts" are `v1Payouts`, DELETE "/v1/cards/:card" is `deleteV1CardsCard`. */
function rootFieldOf(method, path) {
  // The leading slash gives an empty first word, which the filter drops: "/v1/payouts/:payout"
  // becomes v1, payouts, payout and then `v1PayoutsPayout`.
  const words = path.split(/[/:_-]+/).filter(Boolean)
  if (method === 'DELETE') return `delete${words.map(capital).join('')}`
  return words.map((word, index) => (index ? capital(word) : word)).join('')
}

const endpointOf = (field) => directiveArguments(field.astNode, 'endpoint')

/** Every root field's method, path and `input` argument. Reports a field whose @endpoint is missing or does not fit it. */
export function readEndpoints(schema) {
  return [schema.getQueryType(), schema.getMutationType()].flatMap((root) =>
    Object.values(root?.getFields() ?? {}).flatMap((field) => {
      const where = placeOf(field.astNode)
      const endpoint = endpointOf(field)
      if (!endpoint) {
        report(where, `add @endpoint(method: "GET", path: "/v1/...") to ${field.name}`)
        return []
      }
      const { method, path } = endpoint
      const methods = root === schema.getQueryType() ? ['GET'] : ['POST', 'DELETE']
      if (!methods.includes(method)) report(where, `a field of ${root.name} is a ${methods.join(' or ')}`)
      const name = rootFieldOf(method, path)
      if (field.name !== name) report(where, `the root field of ${method} ${path} is ${name}`)
      const argument = field.args.find((known) => known.name === 'input')
      const input = argument && getNamedType(argument.type)
      // Without an input the list is empty, so any ":name" in the path is reported.
      checkPath(where, path, isInputObjectType(input) ? Object.keys(input.getFields()) : [])
      return { method, path, field, input }
    }),
  )
}

/** Checks what the data library requires of a REST call written as GraphQL. */
export function checkRestCall(schema, operation) {
  const fields = operation.selectionSet.selections
  const [field] = fields
  const where = placeOf(field)
  if (fields.length !== 1 || field.kind !== Kind.FIELD) return report(where, 'a REST call has one root field')
  const call = directiveArguments(field, 'rest')
  if (!call) return report(where, 'add @rest(method: "GET", runtimePath: "/v1/...")')
  const { method, runtimePath: path } = call
  const definition = schema.getRootType(operation.operation)?.getFields()[field.name.value]
  const endpoint = definition && endpointOf(definition)
  if (endpoint && (endpoint.method !== method || endpoint.path !== path))
    report(where, `the contract has ${endpoint.method} ${endpoint.path} for ${field.name.value}`)
  const given = new Set(field.arguments.map((argument) => argument.name.value))
  if (!given.has('v1Context')) report(where, 'pass v1Context: $v1Context')
  const input = field.arguments.find((argument) => argument.name.value === 'input')?.value
  checkPath(where, path, input ? inputFields(schema, operation, input) : [])
}

/** Each ":name" in the path needs an input field of that name. */
function checkPath(where, path, inputNames) {
  // The comparison is case-sensitive: ":Payout" does not match the input field "payout".
  for (const [, name] of path.matchAll(/:(\w+)/g))
    if (!inputNames.includes(name)) report(where, `the input has no "${name}" for ${path}`)
}

/**
 * An object written in place offers just the fields it spells out, while a variable offers all
 * fields of its declared type, even optional ones.
 */
function inputFields(schema, operation, value) {
  if (value.kind === Kind.OBJECT) return value.fields.map((field) => field.name.value)
  const variable = operation.variableDefinitions.find(
    ({ variable }) => variable.name.value === value.name?.value,
  )
  if (!variable) return []
  // The outer "!" is taken off first, because a non-null wrapper is not itself an input object
  // type. A list type yields no names.
  const node = variable.type.kind === Kind.NON_NULL_TYPE ? variable.type.type : variable.type
  const type = typeFromAST(schema, node)
  return isInputObjectType(type) ? Object.keys(type.getFields()) : []
}

/**
 * Returns undefined when the directive is absent, which the callers test for. The values are read
 * as plain literals such as strings.
 */
function directiveArguments(node, directiveName) {
  const directive = node.directives?.find(({ name }) => name.value === directiveName)
  return (
    directive && Object.fromEntries(directive.arguments.map(({ name, value }) => [name.value, value.value]))
  )
}
