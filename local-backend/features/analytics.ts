import type { Feature } from '../api/endpoints'
import { createCollection } from '../control/createCollection'

const events = createCollection()

/**
 * The analytics host: one form-encoded event per request, with an empty response. To make it fail, tell
 * /_control/fault to answer the path /0 with 400, 429 or 503.
 */
export const analytics: Feature = {
  raw: [
    {
      method: 'POST',
      path: '/0',
      handle: async (context) => {
        events.add(Object.fromEntries(new URLSearchParams(await context.req.text())))
        return context.body(null, 200)
      },
    },
    { method: 'GET', path: '/_control/events', handle: events.show },
  ],
}
