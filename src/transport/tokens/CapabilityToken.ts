import type { BaseToken } from '@wisp/data/client/baseToken'

export type CompartmentType = 'ACCOUNT' | 'ORG' | 'PLAYGROUND'

export type LiveMode = 'FORCE_LIVE' | 'FORCE_TEST'

/**
 * An operation's scope and the user's permissions in it. Immutable: screens compare tokens by identity to decide
 * whether anything derived from one must be recomputed.
 */
export type CapabilityToken = BaseToken & {
  /** The compartment: a workspace, an organisation, a playground, or a "parent/child" below one. */
  readonly ID: string | undefined
  readonly TYPE: CompartmentType | 'UNKNOWN'
  readonly LIVE_MODE: LiveMode | undefined
  readonly API_KEY: string | undefined
}
