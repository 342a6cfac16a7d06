import type { Hono } from 'hono'
import type { Addresses } from '../addresses'
import { createConfirmationLink } from '../auth/emailConfirmations'
import { addScenario, findUser, createSession } from '../auth/sessions'
import { moveRates } from '../features/exchangeRates'
import { type CheckOutcome, setNextCheckOutcome } from '../features/paperChecks'
import { type PageFaults, setPageFaults } from '../pages/signedInPages'
import type { Persona } from '../seed/scenario'
import { addFault, clearFaults, type Fault, recordedRequests } from './faults'
import { controlPage } from './page'

type SwitchRequest = {
  email: string
  business?: string
  flags?: Record<string, boolean>
  gates?: Record<string, boolean>
  rights?: Record<string, boolean>
}

/** Endpoints for tests and developers. They need no session, so the server must listen on this machine only. */
export function addControl(api: Hono, addresses: Addresses): void {
  api.get('/_control', (context) => context.html(controlPage))
  api.get('/_control/addresses', (context) => context.json(addresses))

  /** Creates a fresh scenario and a session for one of its users. */
  api.post('/_control/person', async (context) => {
    const { as = 'owner' } = await context.req.json<{ as?: Persona }>()
    const user = addScenario()[as]
    const { key, id } = createSession(user)
    const businesses = user.memberships.map(({ business }) => ({ id: business.id, name: business.name }))
    const { name, email, password } = user
    return context.json({ name, email, password, session: { key, id }, businesses })
  })

  /** The link that a confirmation e-mail to this person would contain. */
  api.get('/_control/confirmation_link', (context) => {
    const user = findUser(context.req.query('email') ?? '')
    if (!user) return context.json({ error: { message: 'No such person' } }, 404)
    return context.json({ link: createConfirmationLink(user, addresses) })
  })

  api.post('/_control/fault', async (context) => {
    addFault(await context.req.json<Fault>())
    return context.json({ ok: true })
  })
  api.delete('/_control/fault', (context) => {
    clearFaults()
    return context.json({ ok: true })
  })

  /** Turns flags, gates and rights of a person's business on or off. */
  api.post('/_control/switches', async (context) => {
    const {
      email,
      business: id,
      flags = {},
      gates = {},
      rights = {},
    } = await context.req.json<SwitchRequest>()
    const membership = findUser(email)?.memberships.find(({ business }) => !id || business.id === id)
    if (!membership) return context.json({ error: { message: 'No such person or business' } }, 404)
    const { business } = membership
    for (const [name, isOn] of Object.entries(flags)) business.flags.set(name, isOn)
    for (const [name, isOn] of Object.entries(gates)) business.gates.set(name, isOn)
    for (const [name, isOn] of Object.entries(rights)) {
      if (isOn) business.deniedRights.delete(name)
      else business.deniedRights.add(name)
    }
    return context.json({ ok: true })
  })

  /** Removes a person from one of their businesses, or from the first. */
  api.post('/_control/removal', async (context) => {
    const { email, business: id } = await context.req.json<{ email: string; business?: string }>()
    const memberships = findUser(email)?.memberships
    const index = memberships?.findIndex(({ business }) => !id || business.id === id) ?? -1
    if (index < 0) return context.json({ error: { message: 'No such person or business' } }, 404)
    memberships?.splice(index, 1)
    return context.json({ ok: true })
  })

  /** How the next paper check of a person's business ends: "halted", "failed", or never ("processing"). */
  api.post('/_control/next_check', async (context) => {
    const { email, outcome } = await context.req.json<{ email: string; outcome: CheckOutcome }>()
    const business = findUser(email)?.memberships[0]?.business
    if (!business) return context.json({ error: { message: 'No such person' } }, 404)
    setNextCheckOutcome(business, outcome)
    return context.json({ ok: true })
  })

  /** Moves the exchange rates of a person's business by a factor, or takes them away (null). 1 restores them. */
  api.post('/_control/exchange_rates', async (context) => {
    const { email, factor } = await context.req.json<{ email: string; factor: number | null }>()
    const business = findUser(email)?.memberships[0]?.business
    if (!business) return context.json({ error: { message: 'No such person' } }, 404)
    moveRates(business, factor)
    return context.json({ ok: true })
  })

  /** Makes the web pages misbehave for one person. */
  api.post('/_control/pages', async (context) => {
    const { email, ...faults } = await context.req.json<PageFaults & { email: string }>()
    const user = findUser(email)
    if (!user) return context.json({ error: { message: 'No such person' } }, 404)
    setPageFaults(user, faults)
    return context.json({ ok: true })
  })

  api.get('/_control/requests', (context) => {
    const match = context.req.query('match') ?? ''
    return context.json(
      recordedRequests().filter((request) => `${request.path} ${request.operation}`.includes(match)),
    )
  })
}
