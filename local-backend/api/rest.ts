import type { Context, Hono } from 'hono'
import { findMembership, findSession } from '../auth/registry'
import type { Addresses } from '../addresses'
import { type Asker, type Feature, Refusal, type RestRoute } from './answers'
import { phoneHeaders } from './browserHeaders'
import { onceForKey } from './idempotency'
import { toJson } from './json'
import { readParameters } from './parameters'
import { readSessionCookie } from './readSessionCookie'

export function addRestRoutes(app: Hono, features: Feature[], addresses: Addresses): void {
  for (const route of features.flatMap((feature) => feature.rest ?? [])) {
    app.on(route.method, route.path, (context) => answer(context, route, addresses))
  }
}

async function answer(context: Context, route: RestRoute, addresses: Addresses): Promise<Response> {
  return refusing(context, async () => {
    const asker = askerOf(context.req.raw.headers, addresses)
    const { input, expand } = await readParameters(context)
    const handle = () => route.handle(input, asker)
    const name = `${route.method} ${route.path}`
    const result = await (route.method === 'GET' ? handle() : onceForKey(asker, { name, input }, handle))
    return context.json(toJson(result, expand) as object)
  })
}

/** Turns a thrown refusal into the answer that the real API gives. */
export async function refusing(context: Context, handle: () => Promise<Response>): Promise<Response> {
  try {
    return await handle()
  } catch (error) {
    if (error instanceof Refusal) return context.json({ error: error.error }, error.status as 400)
    throw error
  }
}

export function askerOf(raw: Headers, addresses: Addresses, account?: string): Asker {
  const headers = phoneHeaders(raw)
  const key = headers.get('authorization')?.replace(/^Bearer /, '')
  const id = readSessionCookie(headers.get('cookie'))
  const session = findSession({ key, id })
  if (!session) {
    throw new Refusal(401, {
      message: 'You are not signed in.',
      code: 'unauthorized',
      error_type: 'unauthorized',
    })
  }
  const { user } = session
  const membership = findMembership(user, account ?? (headers.get('zorvak-account') || session.merchant))
  if (!membership) {
    throw new Refusal(403, { message: 'You do not work in this business.', code: 'account_invalid' })
  }
  const { business, roles } = membership
  const testMode = headers.get('zorvak-livemode') === 'false' || business.testModeOnly
  const ledger = business.ledger(testMode)
  return { user, session, business, roles, testMode, headers, addresses, ledger }
}
