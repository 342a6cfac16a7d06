import type { GraphQlErrorRecord } from '@wisp/data'

/** What every GraphQL error that leaves the gateway's chain says about itself. */
export type V2ErrorExtensions = NonNullable<GraphQlErrorRecord['extensions']> & {
  /** The user has met this error's challenge already. */
  reauthHandled?: true
}
