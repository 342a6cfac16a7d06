import type { Hono } from 'hono'
import { addBusiness, openSession } from '../people/registry'
import type { Kind } from '../people/business'
import type { Addresses } from '../server'

/** What tests and people use to shape the backend. It listens on this machine only, like all of it. */
export function addControl(api: Hono, addresses: Addresses): void {
  api.get('/_control/addresses', (context) => context.json(addresses))

  api.post('/_control/business', async (context) => {
    const { kind = 'believable' } = await context.req.json<{ kind?: Kind }>()
    const business = addBusiness(kind)
    return context.json({ business, session: openSession(business) })
  })
}
