import type { ReauthChallenge } from '@/security/reauth/ReauthContext'

export type KelmorFetchInit = RequestInit & {
  /** Read on requests to the GraphQL gateway only. */
  variables?: Record<string, unknown>
  operationName?: string
  /** Keeps both bodies and the query string out of the HTTP log. `@private` on an operation sets it. */
  isPrivate?: boolean
}

/**
 * The app's HTTP client. Takes a path ("/v1/…", "/ajax/…", "/graphql?name=…") or an absolute URL. Credentials are sent
 * only to our own servers.
 */
export type KelmorFetch = (input: string | URL, init?: KelmorFetchInit) => Promise<Response>

export type KelmorFetchOptions = {
  sessionApiKey?: string | null
  merchantId?: string | null
  testMode?: boolean
  /** For testing error screens: about half of the REST requests fail. */
  randomlyFailRequests?: boolean
  sessionId?: string | null
  /** The whole "name=value" pair that the GraphQL gateway gets. */
  sessionCookie?: string
  onUnauthorized?: (input: string, challenge: ReauthChallenge) => void
  /** The caller handles recognized challenges itself, so `onUnauthorized` is not called for them. */
  callerOwnsReauth?: boolean
}
