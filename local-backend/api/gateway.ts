import {
  type DocumentNode,
  execute,
  type FieldNode,
  Kind,
  NoUnusedFragmentsRule,
  NoUnusedVariablesRule,
  parse,
  specifiedRules,
  validate,
} from 'graphql'
import type { Context, Hono } from 'hono'
import type { Addresses } from '../addresses'
import { type Caller, callerOf } from './caller'
import type { Feature } from './endpoints'
import { ApiError, catchApiErrors, missing } from './errors'
import { recipientOperations, requireOperation } from '../auth/rights'
import { findRecipient } from '../ledger/recipients'
import { onceForKey } from './idempotency'
import { gatewaySchema } from './schemas'

// The app splits an operation by backend route; each part still carries all variables and fragments.
const rules = specifiedRules.filter(
  (rule) => rule !== NoUnusedVariablesRule && rule !== NoUnusedFragmentsRule,
)

type GatewayRequest = { query: string; variables?: Record<string, unknown>; operationName?: string }

export function addGateway(app: Hono, features: Feature[], addresses: Addresses): void {
  const rootValue = Object.assign(
    {},
    ...features.map((feature) => ({ ...feature.query, ...guarded(feature.mutation) })),
  )
  const respond = (context: Context) =>
    catchApiErrors(context, async () => {
      const { query, variables = {}, operationName } = await context.req.json<GatewayRequest>()
      const contextValue = callerFor(context.req.raw.headers, addresses, variables)
      const document = parse(query)
      const errors = validate(gatewaySchema, document, rules)
      if (errors.length > 0) return context.json({ errors })
      if (contextValue.recipientId) requireRecipientOperations(document)
      return context.json(
        await execute({
          schema: gatewaySchema,
          document,
          rootValue,
          contextValue,
          variableValues: variables,
          operationName,
        }),
      )
    })
  app.post('/graphql', respond)
  app.post('/graphql/multiregion', respond)
}

type Resolver = (input: Record<string, unknown>, caller: Caller) => unknown

/** Checks the caller's right to each mutation, and honours its idempotency key. */
function guarded(mutations: Feature['mutation'] = {}): Record<string, Resolver> {
  const resolvers = Object.entries(mutations as Record<string, Resolver>)
  return Object.fromEntries(
    resolvers.map(([name, resolve]): [string, Resolver] => [
      name,
      (given, caller) => {
        // The context holds credentials, which a new sign-in changes. Keys are kept per business and mode anyway.
        const { context: _context, ...input } = given
        return onceForKey(caller, { name, input }, () => {
          requireOperation(caller, `Mutation_${name}`)
          return resolve(given, caller)
        })
      },
    ]),
  )
}

function requireRecipientOperations(document: DocumentNode): void {
  const fields = document.definitions.flatMap((definition) =>
    definition.kind === Kind.OPERATION_DEFINITION ? definition.selectionSet.selections : [],
  )
  const isAllowed = ({ name }: FieldNode) =>
    name.value === '__typename' || recipientOperations.has(name.value)
  if (fields.every((field) => field.kind === Kind.FIELD && isAllowed(field))) return
  throw new ApiError(403, { code: 'forbidden', message: "This cannot be done inside a recipient's account." })
}

/**
 * Business and mode come from the operation's context variable; the session only identifies the user. An id of the form
 * "business/recipient" names the recipient's account, where the business may act for them.
 */
function callerFor(headers: Headers, addresses: Addresses, variables: Record<string, unknown>): Caller {
  const name = Object.keys(variables).find((key) => key.toLowerCase().endsWith('v2context'))
  const { id, liveMode } = (name && (variables[name] as { id?: string; liveMode?: string } | null)) || {}
  const [businessId, recipientId] = id?.split('/') ?? []
  const scoped = new Headers(headers)
  if (liveMode) scoped.set('zorvak-livemode', String(!/test/i.test(liveMode)))
  const caller = callerOf(scoped, addresses, businessId)
  if (!recipientId) return caller
  if (!findRecipient(caller.ledger, recipientId)) throw missing('recipient')
  return { ...caller, recipientId }
}
