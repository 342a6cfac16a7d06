import type { ReauthChallenge } from '@/security/reauth/ReauthContext'
import { handlesOwn401 } from './isReauthExcludedPath'
import { isPlainRecord, parseJson } from './json'
import type { KelmorFetchOptions } from './KelmorFetch'

type Reporting = Pick<KelmorFetchOptions, 'onUnauthorized' | 'callerOwnsReauth'>

/** The reauthentication that the body of a 401 asks for. Undefined if it names none that we recognize. */
export function readChallenge(body: unknown): ReauthChallenge | undefined {
  if (!isPlainRecord(body) || !isPlainRecord(body.error)) return undefined
  const { message_code: code, extra_fields: acfContext, sca_resource: scaResource } = body.error
  if (code === 'auth_challenge_failed')
    return { kind: 'acf', ...(isPlainRecord(acfContext) && { acfContext }) }
  if (code !== 'reauthentication_required') return undefined
  return { kind: 'session', ...(typeof scaResource === 'string' && { scaResource }) }
}

/** Calls `onUnauthorized` with the challenge of a 401. Reads a clone, so the caller can still read the body. */
export async function reportUnauthorized(
  input: string,
  response: Response,
  { onUnauthorized, callerOwnsReauth }: Reporting,
): Promise<void> {
  if (response.status !== 401 || !onUnauthorized || handlesOwn401(input)) return
  const text = await response
    .clone()
    .text()
    .catch(() => '')
  const challenge = readChallenge(parseJson(text))
  if (challenge && callerOwnsReauth) return
  onUnauthorized(input, challenge ?? { kind: 'session' })
}
