/*
 * Builds an event from a name, metadata and context and hands it to the queue. Screens supply
 * their context through `trackInContext`, while `trackAnalyticsEvent` passes an empty one.
 */
import { AppLogger } from '@/observability/AppLogger'
import { getDebugSettings } from '@/session/access/debugSettings'
import { type AnalyticsContext, type AnalyticsMetadata, buildAnalyticsEvent } from './buildAnalyticsEvent'
import { queueEvent } from './eventQueue'

export type ScreenContext = AnalyticsContext & { page_name?: string }

/** For code outside screens: sends no user, account or page. Resolves to true if the first attempt delivered it. */
export function trackAnalyticsEvent(eventName: string, metadata?: AnalyticsMetadata): Promise<boolean> {
  return trackInContext(eventName, metadata, {})
}

export async function trackInContext(
  eventName: string,
  metadata: AnalyticsMetadata = {},
  { page_name: pageName, ...context }: ScreenContext,
): Promise<boolean> {
  // Metadata is spread last, so a `page_name` given by the caller replaces the one from the route.
  const complete = pageName ? { page_name: pageName, ...metadata } : metadata
  if (getDebugSettings().enableAnalyticsLogging) AppLogger.log(`[Analytics] ${eventName}`, complete)
  const event = buildAnalyticsEvent(eventName, complete, context)
  // When no event could be built, nothing is queued and the result is false.
  return event !== null && queueEvent(event)
}
