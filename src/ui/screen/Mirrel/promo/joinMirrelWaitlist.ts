/*
 * Registers an email address for the assistant's waitlist, and rejects unless the status and the
 * answer both confirm it. A request that gets no response is tracked and then rethrown, so the
 * caller still learns of it.
 */
import { networkFetch } from '@/platform/network'
import { settings } from '@/platform/settings'
import { getUserAgent } from '@/transport/http/getUserAgent'
import { isPlainRecord } from '@/transport/http/json'
import {
  trackRequestFetchResponseError,
  trackRequestFetchThrownError,
} from '@/transport/http/trackRequestFetchError'

/** Resolves once the address is registered. The request carries nothing of the session. */
export async function joinMirrelWaitlist(email: string): Promise<void> {
  const url = `${settings.waitlist}/preview/register`
  const tracked = { transport: 'rest', input: url, method: 'POST' } as const
  const headers = {
    'Content-Type': 'application/json',
    Accept: 'application/json',
    'User-Agent': getUserAgent(),
  }
  const body = JSON.stringify({ email, preview: 'zorvak_mirrel' })
  const response = await networkFetch(url, { method: 'POST', headers, body, credentials: 'omit' }).catch(
    (error: unknown) => {
      trackRequestFetchThrownError({ ...tracked, error })
      throw error
    },
  )
  trackRequestFetchResponseError({ ...tracked, response })
  // The caller matches this text to report the status, as in "HTTP 503", so the two must change
  // together.
  if (!response.ok) throw new Error(`HTTP ${response.status}`)
  const result: unknown = await response.json()
  // Only the boolean true counts: a successful status with `success: 0` or `1` still rejects.
  if (!isPlainRecord(result) || result['success'] !== true) throw new Error('registration_rejected')
}
