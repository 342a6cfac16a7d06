import type { HttpBindings } from '@hono/node-server'
import type { Context, MiddlewareHandler } from 'hono'
import { browserHeaders } from '../api/browserHeaders'
import { readSessionCookie } from '../api/readSessionCookie'
import { spendChallengeSecret } from '../auth/challenges'

/** A failure injected into the next matching request. */
export type Fault = {
  /** Part of the path, or the operation's name at the gateway. */
  match: string
  method?: string
  /** How many requests it applies to. Defaults to one. */
  times?: number
  delay?: number
  /** Responds with this status instead of running the handler. */
  status?: number
  error?: Record<string, unknown>
  /** The whole response, in place of an error. */
  body?: unknown
  /** Drops the connection before or after the handler runs. */
  lost?: 'before' | 'after'
  /** Responds with 401 until the request has a new session, or the secret of a passed step-up. */
  challenge?: 'session' | 'acf'
  /** Sends the challenge as a GraphQL error in a 200 response. */
  isGraphQLError?: boolean
}

type ArmedFault = Fault & { refusedSession?: string }

export type RecordedRequest = {
  method: string
  path: string
  operation: string | null
  headers: Record<string, string>
  body: string
}

const faults: ArmedFault[] = []
const seen: RecordedRequest[] = []

export const addFault = (fault: Fault) => faults.push({ times: 1, ...fault })
export const clearFaults = () => faults.splice(0)
/** The latest requests, oldest first, for tests that check headers or count requests. */
export const recordedRequests = () => seen

export const injectFaults: MiddlewareHandler<{ Bindings: HttpBindings }> = async (context, next) => {
  const request = await describe(context)
  seen.push(request)
  if (seen.length > 2000) seen.shift()
  const fault = take(request)
  if (!fault) return next()

  if (fault.delay) await new Promise((resolve) => setTimeout(resolve, fault.delay))
  if (fault.lost === 'before') return dropConnection(context)
  if (fault.challenge) return challengeResponse(context, fault)
  if (fault.status)
    return context.json(
      fault.body === undefined
        ? { error: fault.error ?? { message: 'Told to fail' } }
        : (fault.body as object),
      fault.status as 500,
    )
  await next()
  if (fault.lost === 'after') {
    context.res = undefined
    context.res = dropConnection(context)
  }
}

function take(request: RecordedRequest): Fault | undefined {
  const target = `${request.path} ${request.operation ?? ''}`
  const index = faults.findIndex(
    ({ match, method }) => target.includes(match) && (!method || method === request.method),
  )
  const fault = faults[index]
  if (fault?.challenge) {
    if (!hasPassedChallenge(fault, request)) return fault
    faults.splice(index, 1)
    return undefined
  }
  if (fault?.times !== undefined && --fault.times <= 0) faults.splice(index, 1)
  return fault
}

function hasPassedChallenge(fault: ArmedFault, { headers }: RecordedRequest): boolean {
  if (fault.challenge === 'acf') return spendChallengeSecret(headers['x-zorvak-acf-secret'])
  const session = readSessionCookie(headers[browserHeaders.cookie] ?? headers['cookie']) ?? ''
  fault.refusedSession ??= session
  return session !== fault.refusedSession
}

const challenges = {
  session: { message_code: 'reauthentication_required', message: 'Prove who you are.' },
  acf: {
    message_code: 'auth_challenge_failed',
    message: 'This needs another proof.',
    extra_fields: { action: 'outbound_payment_create' },
  },
}

function challengeResponse(
  context: Context,
  { challenge = 'session', error, isGraphQLError }: Fault,
): Response {
  const refusal = { ...challenges[challenge], ...error }
  if (!isGraphQLError) return context.json({ error: refusal }, 401)
  const { message, message_code: code } = refusal
  return context.json({
    data: null,
    errors: [{ message, extensions: { error: { ...refusal, code, status: 401 } } }],
  })
}

function dropConnection(context: Context<{ Bindings: HttpBindings }>): Response {
  context.env.outgoing.destroy()
  return new Response(null, { headers: { 'x-hono-already-sent': 'true' } })
}

async function describe(context: Context): Promise<RecordedRequest> {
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
