import type { Context, Hono } from 'hono'
import { findBusiness, findSession } from '../people/registry'
import { type Asker, type Feature, type Input, Refusal, type RestRoute } from './answers'
import { phoneHeaders } from './browserHeaders'

export function addRestRoutes(app: Hono, features: Feature[]): void {
  for (const route of features.flatMap((feature) => feature.rest ?? [])) {
    app.on(route.method, route.path, (context) => answer(context, route))
  }
}

async function answer(context: Context, route: RestRoute): Promise<Response> {
  try {
    const asker = askerOf(context.req.raw.headers)
    const input = { ...(await parameters(context)), ...context.req.param() }
    return context.json((await route.handle(input, asker)) as object)
  } catch (error) {
    if (error instanceof Refusal) return context.json({ error: error.error }, error.status as 400)
    throw error
  }
}

export function askerOf(raw: Headers): Asker {
  const headers = phoneHeaders(raw)
  const key = headers.get('authorization')?.replace(/^Bearer /, '')
  const id = /session=([^;]+)/.exec(headers.get('cookie') ?? '')?.[1]
  const session = findSession({ key, id })
  const business = session && findBusiness(headers.get('zorvak-account') ?? session.businessId)
  if (!session || !business) {
    throw new Refusal(401, {
      message: 'You are not signed in.',
      code: 'unauthorized',
      error_type: 'unauthorized',
    })
  }
  return { business, session, testMode: headers.get('zorvak-livemode') === 'false', headers }
}

async function parameters(context: Context): Promise<Input> {
  if (context.req.method === 'GET') return context.req.query()
  const text = await context.req.text()
  if (!text) return {}
  const isForm = context.req.header('content-type')?.includes('x-www-form-urlencoded')
  return isForm ? Object.fromEntries(new URLSearchParams(text)) : (JSON.parse(text) as Input)
}
