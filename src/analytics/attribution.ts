/*
 * Reports sign-ins and conversions for ad attribution. A login reads the stored flag, puts it into
 * an event and sends that at once; the HTTP status is sorted into one of three results, which
 * decides whether the flag is set. Conversions take another path, straight to `adServices`, and
 * leave the flag alone.
 */
import { AppLogger } from '@/observability/AppLogger'
import { adServices } from '@/platform/adServices'
import { loginTrackedStorage } from './attributionStorages'
import { type AnalyticsMetadata, buildAnalyticsEvent } from './buildAnalyticsEvent'
import { getInstallId } from './installId'
import { sendEventToServer } from './sendEventToServer'

type SendResult = 'sent' | 'retryable_failure' | 'non_retryable_failure'

/**
 * Sorts a status by whether sending again could help: 204 is sent, 404 is final, and 429, 503 or 0
 * may be retried. A redirect such as 302 also falls under retryable.
 */
function classifyStatus(status: number): SendResult {
  if (status >= 200 && status < 300) return 'sent'
  return status >= 400 && status < 500 && status !== 429 ? 'non_retryable_failure' : 'retryable_failure'
}

/** Sends one event immediately, bypassing the queue, with no retry. */
export async function trackAttributionEvent(
  eventName: string,
  metadata: AnalyticsMetadata = {},
): Promise<SendResult> {
  const event = buildAnalyticsEvent(eventName, metadata)
  // No event was built because the metadata uses a reserved key. The same metadata would fail
  // again, so this is final.
  if (!event) return 'non_retryable_failure'
  try {
    const status = await sendEventToServer(event)
    const result = classifyStatus(status)
    if (result !== 'sent') {
      AppLogger.warn(`[Attribution] Failed to send analytics event ${eventName} (status=${status})`)
    }
    return result
  } catch (error) {
    AppLogger.warn(`[Attribution] Failed to send analytics event ${eventName}`, error)
    // A thrown error becomes a result, so callers need no handling of their own for a failed
    // request.
    return 'retryable_failure'
  }
}

/** Call on each sign-in and account switch. Logins count as the first until one is sent or permanently rejected. */
export async function trackLoginAttribution(userId: string, accountId: string): Promise<void> {
  // Read before sending, because the event itself carries the flag. Without a stored value the
  // login counts as the first.
  const { tracked } = await loginTrackedStorage.read({ tracked: false })
  const result = await trackAttributionEvent('apple_ads_attribution.login', {
    install_id: await getInstallId(),
    user_id: userId,
    account_id: accountId,
    is_first_login_on_device: !tracked,
  })
  // Leaves the flag unset, so the next login is again reported as the first. A final rejection
  // does not stop here and sets the flag as a success does.
  if (result === 'retryable_failure') {
    AppLogger.warn('[Attribution] Login analytics send retryable, preserving login tracked state')
    return
  }
  try {
    await loginTrackedStorage.update({ tracked: true })
  } catch (error) {
    // The event has been dealt with, so a failed write is only logged; the next login then counts
    // as the first once more.
    AppLogger.warn('[Attribution] Failed to persist login tracked state', error)
  }
}

export const updateSKANConversion = (kind: string) => adServices.updateConversion(kind)
export const logFacebookEvent = (name: string) => adServices.logAppEvent(name)

export async function trackSignup(): Promise<void> {
  await updateSKANConversion('signup')
  await logFacebookEvent('merchant_signup')
}

/**
 * The two services know this step by different names, `activation_complete` and `app_submission`.
 */
export async function trackActivationComplete(): Promise<void> {
  await updateSKANConversion('activation_complete')
  await logFacebookEvent('app_submission')
}

/** No-op: only the App Store reports which ad led to an install. Android has no equivalent. */
export async function processAppleAdsAttribution(): Promise<void> {}

export async function trackAttributionOnLaunch(): Promise<void> {
  await processAppleAdsAttribution()
}
