import type { ReauthChallenge } from '@/security/reauth/ReauthContext'
import { handlesOwn401 } from './isReauthExcludedPath'
import { isPlainRecord } from './json'
import type { KelmorFetchOptions } from './KelmorFetch'

type Reporting = Pick<KelmorFetchOptions, 'onUnauthorized' | 'callerOwnsReauth'>

type ErrorBody = { error?: { message_code?: unknown; sca_resource?: unknown; extra_fields?: unknown } }

/** Calls `onUnauthorized` with the challenge of a 401. Reads a clone, so the caller can still read the body. */
export async function reportUnauthorized(
  input: string,
  response: Response,
  { onUnauthorized, callerOwnsReauth }: Reporting,
): Promise<void> {
  if (response.status !== 401 || !onUnauthorized || handlesOwn401(input)) return
  const { message_code: code, sca_resource, extra_fields } = await readError(response.clone())
  const isRecognised = code === 'reauthentication_required' || code === 'auth_challenge_failed'
  if (isRecognised && callerOwnsReauth) return

  let challenge: ReauthChallenge = { kind: 'session' }
  if (code === 'auth_challenge_failed') {
    challenge = { kind: 'acf', ...(isPlainRecord(extra_fields) && { acfContext: extra_fields }) }
  } else if (code === 'reauthentication_required' && typeof sca_resource === 'string') {
    challenge.scaResource = sca_resource
  }
  onUnauthorized(input, challenge)
}

async function readError(response: Response): Promise<NonNullable<ErrorBody['error']>> {
  try {
    return ((await response.json()) as ErrorBody | null)?.error ?? {}
  } catch {
    return {}
  }
}
