/*
 * Makes one attempt to post an event as a URL-encoded form, together with fields that describe the
 * app and device. It does not retry: the returned status lets the callers decide whether to keep,
 * repeat or drop the event.
 */
import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application'
import { AppLogger } from '@/observability/AppLogger'
import { getLanguages } from '@/platform/languages'
import { networkFetch } from '@/platform/network'
import { settings } from '@/platform/settings'
import { getLsid } from '@/transport/http/getLsid'
import { getUserAgent } from '@/transport/http/getUserAgent'
import { getPrivateMachineIdentifier } from '@/transport/http/machineIdentifiers'
import { isAnalyticsVerboseLoggingEnabled } from './isAnalyticsVerboseLoggingEnabled'

/** Without a timeout, a dead connection would block its event, and those queued behind it, until the app exits. */
const answerTimeout = 30_000

/** Sends one event. Resolves to the HTTP status, or 0 if there was no response. */
export async function sendEventToServer(event: Record<string, unknown>): Promise<number> {
  // Client fields are spread last, so they win over event fields of the same name.
  const fields = { ...event, ...(await getClientFields()) }
  if (isAnalyticsVerboseLoggingEnabled()) AppLogger.debug('Analytics: Event params', fields)
  const request = new AbortController()
  // Aborting makes the pending request reject, which the catch below turns into status 0.
  const timer = setTimeout(() => request.abort(), answerTimeout)
  try {
    const response = await networkFetch(`${settings.analytics}/0`, {
      method: 'POST',
      signal: request.signal,
      headers: {
        Origin: 'zorvak-tillbook-android',
        'User-Agent': getUserAgent(),
        'Content-Type': 'application/x-www-form-urlencoded',
      },
      body: encodeForm(fields),
    })
    if (isAnalyticsVerboseLoggingEnabled()) AppLogger.debug('Analytics: Response', response)
    return response.status
  } catch {
    return 0
  } finally {
    // Also runs after a failure, so no timer outlives its request.
    clearTimeout(timer)
  }
}

async function getClientFields(): Promise<Record<string, unknown>> {
  // A failed lookup only costs the event this field, as undefined values are left out of the form.
  const lsid = await getLsid().catch((error: unknown) => {
    AppLogger.error('Analytics: Error getting LSID', error)
    return undefined
  })
  // Null here means the LSID is sent in its place. If that is missing too, the field is omitted.
  const privateMachineIdentifier = await getPrivateMachineIdentifier().catch(() => null)
  return {
    client_id: 'mobile-tillbook-app',
    analytics_ua: 'analytics.android-1.2',
    platform: 'Android',
    version: nativeApplicationVersion,
    version_number: nativeBuildVersion,
    lsid,
    private_machine_identifier: privateMachineIdentifier ?? lsid ?? undefined,
    environment: 'release',
    deviceLocale: getLanguages()[0],
  }
}

/** Undefined fields are omitted; other non-string values, including null, are encoded as JSON. */
function encodeForm(fields: Record<string, unknown>): string {
  const form = new URLSearchParams()
  for (const [name, value] of Object.entries(fields)) {
    // Strings go in without quotes, while `true` becomes the text `true` and an object becomes its
    // JSON text.
    if (value !== undefined) form.append(name, typeof value === 'string' ? value : JSON.stringify(value))
  }
  return form.toString()
}
