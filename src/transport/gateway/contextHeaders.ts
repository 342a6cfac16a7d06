import type { Headers } from '@wisp/data'

/** Request headers that say for whom an operation acts. The first holds a secret: logs mask it. */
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

/** What the context leaves open gets no header, so that the session's own account and mode apply. */
export function addContextHeaders(headers: Headers, { apiKey, id, liveMode }: RequestContext): void {
  if (apiKey) headers.set(API_KEY_HEADER, apiKey)
  if (id) headers.set(ID_HEADER, id)
  if (liveMode) headers.set(LIVE_MODE_HEADER, liveMode)
}
