import { type AnalyticsMetadata, buildAnalyticsEvent } from '@/analytics/buildAnalyticsEvent'
import { sendEventToServer } from '@/analytics/sendEventToServer'
import { AppLogger } from '@/observability/AppLogger'

/** Sent immediately, with no retry: the event queue is per user, and no user is signed in yet. */
export function trackMigrationEvent(
  name: `native_migration.${string}`,
  metadata: AnalyticsMetadata = {},
): void {
  const event = buildAnalyticsEvent(name, metadata)
  if (!event) return
  sendEventToServer(event).catch((error: unknown) =>
    AppLogger.warn(`[Migration] Failed to send analytics event ${name}`, error),
  )
}
