import { type AnalyticsMetadata, buildAnalyticsEvent } from '@/analytics/buildAnalyticsEvent'
import { sendEventToServer } from '@/analytics/sendEventToServer'
import { AppLogger } from '@/observability/AppLogger'

/** Sent at once and only once: the event queue belongs to a user, and there is none yet. */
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
