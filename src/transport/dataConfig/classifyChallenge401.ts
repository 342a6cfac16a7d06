import type { ReauthChallenge } from '@/security/reauth/ReauthContext'
import { isPlainRecord } from '../http/json'

/** Reads the reauthentication challenge from a 401 body. Returns undefined if it has none that we recognize. */
export function classifyChallenge401(body: unknown): ReauthChallenge | undefined {
  if (!isPlainRecord(body) || !isPlainRecord(body.error)) return undefined
  const { message_code: code, extra_fields: acfContext, sca_resource: scaResource } = body.error
  if (code === 'auth_challenge_failed' && isPlainRecord(acfContext)) return { kind: 'acf', acfContext }
  if (code !== 'reauthentication_required') return undefined
  return { kind: 'session', ...(typeof scaResource === 'string' && { scaResource }) }
}
