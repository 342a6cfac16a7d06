import { withBody } from '@/platform/network'
import { getDebugSettings, setDebugSettings } from '@/session/access/debugSettings'
import { onSessionChange } from '@/session/provider/sessionResets'
import { markReauthHandled } from '../gateway/reauthHandled'
import { isPartOfReauth } from '../http/isReauthExcludedPath'
import { isTrustedUrl } from '../http/isTrustedUrl'
import { parseJson } from '../http/json'
import type { KelmorFetch, KelmorFetchInit } from '../http/KelmorFetch'
import { normalizeHeaders } from '../http/normalizeHeaders'
import { navigateToUpdateRequired } from '../http/updateRequired'
import type { LatestReauth } from '../http/useLatestReauth'
import { classifyChallenge401 } from './classifyChallenge401'
import { incompatibleAppVersionResponseSchema } from './incompatibleAppVersionResponseSchema'

export const ACF_SECRET_HEADER = 'x-zorvak-acf-secret'

type Arguments = [input: string | URL, init?: KelmorFetchInit]

let signOuts = 0
onSessionChange((change) => {
  if (change === 'signOut') signOuts += 1
})

/** Sends a refused request again once the person has proved their identity. Many may wait for the same proof. */
export function createReauthFetch(fetch: KelmorFetch, latestReauth: LatestReauth): KelmorFetch {
  /** Counts the new sessions that people have signed in to. */
  let renewals = 0

  const send: KelmorFetch = async (input, init) => {
    const before = { signOuts, renewals }
    const response = await fetch(input, init)
    const address = String(input)
    // A stranger's answer can neither ask for a proof nor refuse the app.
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
    if (response.status !== 401 || isPartOfReauth(address)) return response

    const body = await readJson(response)
    const challenge = classifyChallenge401(body)
    if (!challenge) return rebuildResponse(response, body)

    // What one person asked for must not be done in the name of the next.
    if (signOuts !== before.signOuts) return markReauthHandled(rebuildResponse(response, body))
    // Refused for a session that has been replaced since: only if the new one is refused, too, is there a question.
    if (challenge.kind === 'session' && renewals !== before.renewals) return send(input, init)

    const hasOpened = latestReauth.current.startReauth(challenge)
    const { success, secret } = await latestReauth.current.waitForReauth()
    // The secret proves one request: only the one that asked for it may use it.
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

/** An answer whose body was read, with that body again. What was no JSON is gone. */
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
