import type { HttpBindings } from '@hono/node-server'
import type { Context, MiddlewareHandler } from 'hono'

/** Something that goes wrong once, for the next request that fits. */
export type Fault = {
  /** Part of the path, or the operation's name at the gateway. */
  match: string
  method?: string
  /** How many requests it hits; one unless said otherwise. */
  times?: number
  delay?: number
  /** Answered instead of the real answer. */
  status?: number
  error?: Record<string, unknown>
  /** The connection breaks: before the request took effect, or after it did. */
  lost?: 'before' | 'after'
}

export type SeenRequest = {
  method: string
  path: string
  operation: string | null
  headers: Record<string, string>
  body: string
}

const faults: Fault[] = []
const seen: SeenRequest[] = []

export const addFault = (fault: Fault) => faults.push({ times: 1, ...fault })
export const clearFaults = () => faults.splice(0)
/** What the app sent, oldest first: for tests of headers and of effects that must happen once. */
export const seenRequests = () => seen

export const passThroughFaults: MiddlewareHandler<{ Bindings: HttpBindings }> = async (context, next) => {
  const request = await describe(context)
  seen.push(request)
  if (seen.length > 2000) seen.shift()
  const fault = take(request)
  if (!fault) return next()

  if (fault.delay) await new Promise((resolve) => setTimeout(resolve, fault.delay))
  if (fault.lost === 'before') return breakOff(context)
  if (fault.status)
    return context.json({ error: fault.error ?? { message: 'Told to fail' } }, fault.status as 500)
  await next()
  if (fault.lost === 'after') {
    context.res = undefined
    context.res = breakOff(context)
  }
}

function take(request: SeenRequest): Fault | undefined {
  const target = `${request.path} ${request.operation ?? ''}`
  const index = faults.findIndex(
    ({ match, method }) => target.includes(match) && (!method || method === request.method),
  )
  const fault = faults[index]
  if (fault?.times !== undefined && --fault.times <= 0) faults.splice(index, 1)
  return fault
}

function breakOff(context: Context<{ Bindings: HttpBindings }>): Response {
  context.env.outgoing.destroy()
  return new Response(null, { headers: { 'x-hono-already-sent': 'true' } })
}

async function describe(context: Context): Promise<SeenRequest> {
  const url = new URL(context.req.url)
  const { method } = context.req
  return {
    method,
    path: url.pathname,
    operation: url.searchParams.get('name'),
    headers: Object.fromEntries(context.req.raw.headers),
    body: method === 'GET' ? '' : await context.req.text(),
  }
}
