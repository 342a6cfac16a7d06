import type { BaseToken } from '@wisp/data/client/baseToken'

export type CompartmentType = 'ACCOUNT' | 'ORG' | 'PLAYGROUND'

export type LiveMode = 'FORCE_LIVE' | 'FORCE_TEST'

/**
 * For whom an operation acts, and what the user may do there. Never changed after it is made: screens compare
 * tokens by identity to see whether anything that follows from one must be made again.
 */
export type CapabilityToken = BaseToken & {
  /** The compartment: a workspace, an organisation, a playground, or a "parent/child" below one. */
  readonly ID: string | undefined
  readonly TYPE: CompartmentType | 'UNKNOWN'
  readonly LIVE_MODE: LiveMode | undefined
  readonly API_KEY: string | undefined
}
