import { z } from 'zod'
import { withBody } from '@/platform/network'
import type { ReauthChallenge } from '@/security/reauth/ReauthContext'
import { getDebugSettings, setDebugSettings } from '@/session/access/debugSettings'
import { onSessionChange } from '@/session/provider/sessionResets'
import { markReauthHandled } from '../gateway/reauthHandled'
import { handlesOwn401 } from '../http/isReauthExcludedPath'
import { isTrustedUrl } from '../http/isTrustedUrl'
import { parseJson } from '../http/json'
import type { KelmorFetch, KelmorFetchInit } from '../http/KelmorFetch'
import { normalizeHeaders } from '../http/normalizeHeaders'
import { readChallenge } from '../http/reportUnauthorized'
import { navigateToUpdateRequired } from '../http/updateRequired'
import type { LatestReauth } from '../http/useLatestReauth'

/** The challenge for which a request waits. A step-up without its context is none. */
export function classifyChallenge401(body: unknown): ReauthChallenge | undefined {
  const challenge = readChallenge(body)
  return challenge?.kind === 'acf' && !challenge.acfContext ? undefined : challenge
}

/** Stricter than the schema of the same name in `http/incompatibleAppVersion.ts`, which the HTTP client has applied. */
export const incompatibleAppVersionResponseSchema = z.object({
  error: z.object({ message: z.string(), error_type: z.literal('incompatible_app_version') }),
})

export const ACF_SECRET_HEADER = 'x-zorvak-acf-secret'

type Reauth = { readonly current: Pick<LatestReauth['current'], 'startReauth' | 'waitForReauth'> }
type Arguments = [input: string | URL, init?: KelmorFetchInit]

let signOuts = 0
onSessionChange((change) => {
  if (change === 'signOut') signOuts += 1
})

/** Retries a request that got a 401 challenge once the user has reauthenticated. Requests share one flow. */
export function createReauthFetch(fetch: KelmorFetch, latestReauth: Reauth): KelmorFetch {
  /** Increases whenever a reauthentication has renewed the session. */
  let renewals = 0

  const send: KelmorFetch = async (input, init) => {
    const before = { signOuts, renewals }
    const response = await fetch(input, init)
    const address = String(input)
    // A response from an untrusted host must not trigger a reauthentication or the update screen.
    if (!address.startsWith('/') && !isTrustedUrl(address)) return response

    if (getDebugSettings().failMinimumVersionValidation) {
      void setDebugSettings({ failMinimumVersionValidation: false })
      navigateToUpdateRequired('rest_response')
      return response
    }
    if (response.status === 400) {
      const body = await readJson(response)
      if (incompatibleAppVersionResponseSchema.safeParse(body).success)
        navigateToUpdateRequired('rest_response')
      return rebuildResponse(response, body)
    }
    if (response.status !== 401 || handlesOwn401(address)) return response

    const body = await readJson(response)
    const challenge = classifyChallenge401(body)
    if (!challenge) return rebuildResponse(response, body)

    // Never retry one user's request with the next user's session.
    if (signOuts !== before.signOuts) return markReauthHandled(rebuildResponse(response, body))
    // The session was renewed since this request was sent: retry, and prompt only if that is rejected too.
    if (challenge.kind === 'session' && renewals !== before.renewals) return send(input, init)

    const hasOpened = latestReauth.current.startReauth(challenge)
    const { success, secret } = await latestReauth.current.waitForReauth()
    // A step-up secret is valid only for the request that opened the flow.
    if (!success || (challenge.kind === 'acf' && !hasOpened)) {
      return markReauthHandled(rebuildResponse(response, body))
    }
    if (challenge.kind === 'session') renewals += 1
    const answer = await fetch(...withAcfSecret([input, init], hasOpened ? secret : undefined))
    return answer.status === 401 ? markReauthHandled(answer) : answer
  }
  return send
}

export function withAcfSecret([input, init]: Arguments, secret: string | undefined): Arguments {
  if (!secret) return [input, init]
  const headers = { ...normalizeHeaders({}, init?.headers), [ACF_SECRET_HEADER]: secret }
  return [input, { ...init, headers }]
}

/** Recreates a response whose body has been consumed. A body that was not JSON is dropped. */
export function rebuildResponse(response: Response, body: unknown): Response {
  return withBody(response, body === undefined ? null : JSON.stringify(body))
}

async function readJson(response: Response): Promise<unknown> {
  try {
    return parseJson(await response.text())
  } catch {
    return undefined
  }
}
