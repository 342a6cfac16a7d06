import { networkFetch } from '@/platform/network'
import { getDebugSettings } from '@/session/access/debugSettings'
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

/** Sends the headers unchanged to our own servers, and without credentials to any other. */
export function sendRequest(target: string, request: Request): Promise<Response> {
  const headers = isTrustedUrl(target) ? request.headers : withoutCredentials(request.headers)
  // `omit` bypasses the platform's cookie store, so ours is the only cookie header.
  return loggingFetch(target, { ...request, headers, credentials: 'omit' })
}

/** Handles device identifiers and version rejections from our own servers. Other hosts' responses have no effect. */
export async function acceptResponse(target: string, response: Response): Promise<Response> {
  if (!isTrustedUrl(target)) return response
  void captureMachineIdentifiersFromResponse(response)
  return handleIncompatibleAppVersionResponse(response)
}
