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

/** Our own servers get the headers as they are, any other gets them without credentials. */
export function sendRequest(target: string, request: Request): Promise<Response> {
  const headers = isTrustedUrl(target) ? request.headers : withoutCredentials(request.headers)
  // The platform's own cookie store stays out of it: ours is the only cookie header.
  return loggingFetch(target, { ...request, headers, credentials: 'omit' })
}

/** Takes in what one of our own servers tells with an answer. A stranger's answer changes nothing in the app. */
export async function acceptResponse(target: string, response: Response): Promise<Response> {
  if (!isTrustedUrl(target)) return response
  void captureMachineIdentifiersFromResponse(response)
  return handleIncompatibleAppVersionResponse(response)
}
