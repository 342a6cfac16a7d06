import { networkFetch, withBody } from '@/platform/network'
import { getDebugSettings } from '@/session/access/debugSettings'
import { setQuietTimeout } from '@wisp/data/client/setQuietTimeout'
import { createLoggingFetch } from './createLoggingFetch'
import { handleIncompatibleAppVersionResponse } from './handleIncompatibleAppVersionResponse'
import { createDefaultHttpLoggerConfig } from './httpLoggerConfig'
import { isTrustedUrl } from './isTrustedUrl'
import { captureMachineIdentifiersFromResponse } from './machineIdentifiers'
import { withoutCredentials } from './requestHeaders'

type Request = RequestInit & { headers: Record<string, string> }

const loggingFetch = createLoggingFetch(networkFetch, () =>
  createDefaultHttpLoggerConfig(getDebugSettings().networkLogLevel),
)

const answerTimeout = 60_000
const uploadTimeout = 5 * 60_000

/**
 * Sends the headers unchanged to our own servers, and without credentials to any other. Rejects when no response arrives
 * in time, with its whole body: a phone that loses its connection may never report it.
 */
export function sendRequest(target: string, request: Request): Promise<Response> {
  const headers = isTrustedUrl(target) ? request.headers : withoutCredentials(request.headers)
  // `omit` bypasses the platform's cookie store, so ours is the only cookie header.
  const answer = loggingFetch(target, { ...request, headers, credentials: 'omit' }).then(async (response) =>
    withBody(response, await response.text()),
  )
  return new Promise((resolve, reject) => {
    const limit = request.body instanceof FormData ? uploadTimeout : answerTimeout
    const stop = setQuietTimeout(() => reject(new Error('The request timed out')), limit)
    answer.finally(stop).then(resolve, reject)
  })
}

/** Handles device identifiers and version rejections from our own servers. Other hosts' responses have no effect. */
export async function acceptResponse(target: string, response: Response): Promise<Response> {
  if (!isTrustedUrl(target)) return response
  void captureMachineIdentifiersFromResponse(response)
  return handleIncompatibleAppVersionResponse(response)
}
