import {
  execute,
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
import { catchApiErrors } from './errors'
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
    ...features.map((feature) => ({ ...feature.query, ...honouringKeys(feature.mutation) })),
  )
  const respond = (context: Context) =>
    catchApiErrors(context, async () => {
      const { query, variables = {}, operationName } = await context.req.json<GatewayRequest>()
      const contextValue = callerFor(context.req.raw.headers, addresses, variables)
      const document = parse(query)
      const errors = validate(gatewaySchema, document, rules)
      if (errors.length > 0) return context.json({ errors })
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

function honouringKeys(mutations: Feature['mutation'] = {}): Record<string, Resolver> {
  const resolvers = Object.entries(mutations as Record<string, Resolver>)
  return Object.fromEntries(
    resolvers.map(([name, resolve]): [string, Resolver] => [
      name,
      (given, caller) => {
        // The context holds credentials, which a new sign-in changes. Keys are kept per business and mode anyway.
        const { context: _context, ...input } = given
        return onceForKey(caller, { name, input }, () => resolve(given, caller))
      },
    ]),
  )
}

/** Business and mode come from the operation's context variable; the session only identifies the user. */
function callerFor(headers: Headers, addresses: Addresses, variables: Record<string, unknown>): Caller {
  const name = Object.keys(variables).find((key) => key.toLowerCase().endsWith('v2context'))
  const { id, liveMode } = (name && (variables[name] as { id?: string; liveMode?: string } | null)) || {}
  const scoped = new Headers(headers)
  if (liveMode) scoped.set('zorvak-livemode', String(!/test/i.test(liveMode)))
  return callerOf(scoped, addresses, id ?? undefined)
}
