import { readdirSync, readFileSync } from 'node:fs'
import { join } from 'node:path'
import { buildSchema, graphql } from 'graphql'
import type { Context, Hono } from 'hono'
import { type Feature, Refusal } from './answers'
import { askerOf } from './rest'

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
  const answer = async (context: Context): Promise<Response> => {
    try {
      const contextValue = askerOf(context.req.raw.headers)
      const { query, variables, operationName } = await context.req.json<GatewayRequest>()
      const result = await graphql({
        schema,
        source: query,
        rootValue,
        contextValue,
        variableValues: variables,
        operationName,
      })
      return context.json(result)
    } catch (error) {
      if (error instanceof Refusal) return context.json({ error: error.error }, error.status as 400)
      throw error
    }
  }
  app.post('/graphql', answer)
  app.post('/graphql/multiregion', answer)
}
