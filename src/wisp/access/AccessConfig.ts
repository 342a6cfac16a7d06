type Flags = Readonly<Record<string, boolean>>
type Experiments = Readonly<Record<string, string>>

/** The `config` prop of `AccessProvider`. */
export type AccessConfig = {
  name?: string
  flags: Flags
  /** Defaults to `flags`. */
  gates?: Flags
  /** Maps each experiment to its treatment group. */
  experiments: Experiments
  enableMetrics?: boolean
  /** Sent with experiment events, as `arb_id`. */
  analyticsRbEventId?: string
}

/** What the hooks read. */
export type AccessValues = { experiments: Experiments; flags: Flags; gates: Flags }

/** Values fixed by the library. They override every configuration and cannot be forced. */
export const baseValues: AccessValues = { experiments: {}, flags: {}, gates: {} }

/** Used when there is no provider, which is detected by comparing with this object. */
export const defaultAccessConfig: AccessConfig = { flags: {}, experiments: {} }
