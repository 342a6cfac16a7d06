import { randomUUID } from 'expo-crypto'
import { AppLogger } from '@/observability/AppLogger'
import type { AnalyticsEvent } from './AnalyticsEvent'
import { getAppSessionId } from './getAppSessionId'

/** The version of the event definitions that the receiving side checks against. */
export const CODEGEN_VERSION = '5053a518'

const reservedNames: ReadonlySet<string> = new Set([
  'client_id',
  'created',
  'codegen_version',
  'event_name',
  'event_id',
  'event_metadata',
  'session_id',
  'analytics_ua',
  'platform',
  'version',
  'version_number',
  'lsid',
  'private_machine_identifier',
  'environment',
  'deviceLocale',
  'user',
  'merchant',
  'flags',
  'experience_variant',
])

const contextNames = ['user', 'merchant', 'flags', 'experience_variant'] as const

export type AnalyticsMetadata = Record<string, unknown>

/** The user, account, flags and variant sent with the event's metadata. Empty strings are omitted. */
export type AnalyticsContext = Partial<Record<(typeof contextNames)[number], string | null>>

/** Returns null if the metadata uses a reserved key. */
export function buildAnalyticsEvent(
  eventName: string,
  metadata: AnalyticsMetadata,
  context: AnalyticsContext = {},
): AnalyticsEvent | null {
  const conflict = Object.keys(metadata).find((name) => reservedNames.has(name))
  if (conflict !== undefined) {
    AppLogger.error(
      `Analytics: Event ${eventName} has metadata key "${conflict}" that conflicts with reserved parameters`,
    )
    return null
  }
  const known = contextNames.flatMap((name) => (context[name] ? [[name, context[name]]] : []))
  return {
    ...metadata,
    codegen_version: CODEGEN_VERSION,
    session_id: getAppSessionId(),
    event_id: randomUUID(),
    created: Math.floor(Date.now() / 1000),
    event_name: eventName,
    event_metadata: JSON.stringify(metadata),
    ...Object.fromEntries(known),
  }
}
