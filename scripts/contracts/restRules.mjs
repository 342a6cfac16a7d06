import { isInputObjectType, Kind, typeFromAST } from 'graphql'
import { placeOf, report } from './problems.mjs'

const capital = (word) => word.charAt(0).toUpperCase() + word.slice(1)

/** GET and POST "/v1/payouts" are `v1Payouts`, DELETE "/v1/cards/:card" is `deleteV1CardsCard`. */
function rootFieldOf(method, path) {
  const words = path.split(/[/:_-]+/).filter(Boolean)
  if (method === 'DELETE') return `delete${words.map(capital).join('')}`
  return words.map((word, index) => (index ? capital(word) : word)).join('')
}

/** What the library relies on in a REST call written as GraphQL. */
export function checkRestCall(schema, operation) {
  const fields = operation.selectionSet.selections
  const [field] = fields
  const where = placeOf(field)
  if (fields.length !== 1 || field.kind !== Kind.FIELD) return report(where, 'a REST call has one root field')
  const call = argumentsOf(field.directives?.find((directive) => directive.name.value === 'rest'))
  if (!call) return report(where, 'add @rest(method: "GET", runtimePath: "/v1/...")')
  const { method, runtimePath: path } = call
  const kind = method === 'GET' ? 'query' : 'mutation'
  if (operation.operation !== kind) report(where, `${method} is a ${kind}`)
  const name = rootFieldOf(method, path)
  if (field.name.value !== name) report(where, `the root field of ${method} ${path} is ${name}`)
  const given = new Set(field.arguments.map((argument) => argument.name.value))
  if (!given.has('v1Context')) report(where, 'pass v1Context: $v1Context')
  checkPath(schema, operation, field, path)
}

/** Each ":name" of the path needs a value of the input. */
function checkPath(schema, operation, field, path) {
  const names = [...path.matchAll(/:(\w+)/g)].map((match) => match[1])
  const input = field.arguments.find((argument) => argument.name.value === 'input')?.value
  const known = input && inputFields(schema, operation, input)
  for (const name of names)
    if (!known?.includes(name)) report(placeOf(field), `the input has no "${name}" for ${path}`)
}

function inputFields(schema, operation, value) {
  if (value.kind === Kind.OBJECT) return value.fields.map((field) => field.name.value)
  const variable = operation.variableDefinitions.find(
    ({ variable }) => variable.name.value === value.name?.value,
  )
  if (!variable) return []
  const node = variable.type.kind === Kind.NON_NULL_TYPE ? variable.type.type : variable.type
  const type = typeFromAST(schema, node)
  return isInputObjectType(type) ? Object.keys(type.getFields()) : []
}

const argumentsOf = (directive) =>
  directive && Object.fromEntries(directive.arguments.map(({ name, value }) => [name.value, value.value]))
