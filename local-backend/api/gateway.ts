import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { buildSchema, graphql } from 'graphql'
import type { Context, Hono } from 'hono'
import type { Asker, Feature } from './answers'
import { askerOf, refusing } from './rest'

const folder = join(__dirname, '../../contracts/v2')
const schema = buildSchema(
  readdirSync(folder)
    .map((file) => readFileSync(join(folder, file), 'utf8'))
    .join('\n'),
)

type GatewayRequest = { query: string; variables?: Record<string, unknown>; operationName?: string }

export function addGateway(app: Hono, features: Feature[]): void {
  const rootValue = Object.assign(
    {},
    ...features.map((feature) => ({ ...feature.query, ...feature.mutation })),
  )
  const answer = (context: Context) =>
    refusing(context, async () => {
      const { query, variables = {}, operationName } = await context.req.json<GatewayRequest>()
      const contextValue = askerFor(context.req.raw.headers, variables)
      const result = await graphql({
        schema,
        source: query,
        rootValue,
        contextValue,
        variableValues: variables,
        operationName,
      })
      return context.json(result)
    })
  app.post('/graphql', answer)
  app.post('/graphql/multiregion', answer)
}

/** An operation says in its context variable for whom it acts; the session only says who asks. */
function askerFor(headers: Headers, variables: Record<string, unknown>): Asker {
  const name = Object.keys(variables).find((key) => key.toLowerCase().endsWith('v2context'))
  const { id, liveMode } = (name && (variables[name] as { id?: string; liveMode?: string } | null)) || {}
  const scoped = new Headers(headers)
  if (liveMode) scoped.set('zorvak-livemode', String(!/test/i.test(liveMode)))
  return askerOf(scoped, id ?? undefined)
}
