/*
 * Registers each feature's REST routes on the Hono app and sends their requests through one
 * pipeline. The caller is worked out from the headers first, then the parameters are read, the
 * handler runs and its result becomes JSON. All of this happens inside `catchApiErrors`, so a
 * failure at any step reaches it.
 */
import type { Context, Hono } from 'hono'
import type { Addresses } from '../addresses'
import { callerOf } from './caller'
import type { Feature, RestRoute } from './endpoints'
import { catchApiErrors } from './errors'
import { onceForKey } from './idempotency'
import { toJson } from './json'
import { readParameters } from './parameters'

export function addRestRoutes(app: Hono, features: Feature[], addresses: Addresses): void {
  for (const route of features.flatMap((feature) => feature.rest ?? [])) {
    app.on(route.method, route.path, (context) => respond(context, route, addresses))
  }
}

async function respond(context: Context, route: RestRoute, addresses: Addresses): Promise<Response> {
  return catchApiErrors(context, async () => {
    const caller = callerOf(context.req.raw.headers, addresses)
    const { input, expand } = await readParameters(context)
    const handle = () => route.handle(input, caller)
    const name = `${route.method} ${route.path}`
    // Methods other than GET go through `onceForKey`, which decides whether `handle` runs.
    const result = await (route.method === 'GET' ? handle() : onceForKey(caller, { name, input }, handle))
    return context.json(toJson(result, expand) as object)
  })
}
