import type { Feature } from '../api/answers'

type ProductEvent = Record<string, string>

const received: ProductEvent[] = []

/**
 * The host that takes product events: one form a request, no answer worth reading. To see it refuse, tell
 * /_control/fault to answer the path /0 with 400, 429 or 503.
 */
export const analytics: Feature = {
  open: [
    {
      method: 'POST',
      path: '/0',
      handle: async (context) => {
        received.push(Object.fromEntries(new URLSearchParams(await context.req.text())))
        if (received.length > 5000) received.shift()
        return context.body(null, 200)
      },
    },
    {
      method: 'GET',
      path: '/_control/events',
      handle: (context) => {
        const wanted = Object.entries(context.req.query())
        return context.json(
          received.filter((event) => wanted.every(([name, value]) => event[name] === value)),
        )
      },
    },
  ],
}
