import type { Headers } from '@wisp/data'

/** Request headers that carry an operation's scope. The API key is a secret and is masked in logs. */
export const API_KEY_HEADER = 'zorvak-context-api-key'
const ID_HEADER = 'zorvak-context-id'
const LIVE_MODE_HEADER = 'zorvak-context-livemode'
const SCHEMA_VERSION_HEADER = 'zorvak-graphql-schema-version'

export type RequestContext = { apiKey?: string | null; id?: string | null; liveMode?: string | null }

/** The version of the gateway's schema that the contracts were written against. */
export const getSchemaVersion = () => '2025-06-30.tamrin'

export function addHttpHeaders(headers: Headers, schemaVersion: string): void {
  headers.set(SCHEMA_VERSION_HEADER, schemaVersion)
}

/** Fields missing from the context get no header, so the session's own account and mode apply. */
export function addContextHeaders(headers: Headers, { apiKey, id, liveMode }: RequestContext): void {
  if (apiKey) headers.set(API_KEY_HEADER, apiKey)
  if (id) headers.set(ID_HEADER, id)
  if (liveMode) headers.set(LIVE_MODE_HEADER, liveMode)
}
