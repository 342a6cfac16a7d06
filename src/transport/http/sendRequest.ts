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

const timeLimits = { read: 20_000, change: 60_000, upload: 5 * 60_000 }

/** The server computes these while the request waits. */
const reportPaths = /^[^?]*\/(reporting\/|tabulo\/|execute_data_story)/

/** A read that hangs blocks its screen, and can be repeated at any time, so it gets less time than a change. */
function getTimeLimit(target: string, { method = 'GET', body }: Request): number {
  if (body instanceof FormData) return timeLimits.upload
  const isRead = method.toUpperCase() === 'GET' && !reportPaths.test(target)
  return isRead ? timeLimits.read : timeLimits.change
}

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
    const timeOut = () => reject(new Error('The request timed out'))
    const stop = setQuietTimeout(timeOut, getTimeLimit(target, request))
    answer.finally(stop).then(resolve, reject)
  })
}

/** Handles device identifiers and version rejections from our own servers. Other hosts' responses have no effect. */
export async function acceptResponse(target: string, response: Response): Promise<Response> {
  if (!isTrustedUrl(target)) return response
  void captureMachineIdentifiersFromResponse(response)
  return handleIncompatibleAppVersionResponse(response)
}
