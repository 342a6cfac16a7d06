import type { Feature } from '../api/endpoints'
import { createCollection } from '../control/createCollection'

const registrations = createCollection()

/** The host where people ask for features that are not out yet. It knows no sessions. */
export const waitlist: Feature = {
  raw: [
    {
      method: 'POST',
      path: '/preview/register',
      handle: async (context) => {
        const { email, preview } = (await context.req.json().catch(() => ({}))) as Record<string, unknown>
        const success = typeof email === 'string' && email.includes('@') && preview === 'zorvak_mirrel'
        if (success) registrations.add({ email, preview })
        return context.json({ success }, success ? 200 : 400)
      },
    },
    { method: 'GET', path: '/_control/registrations', handle: registrations.show },
  ],
}
