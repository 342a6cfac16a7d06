type Flags = Readonly<Record<string, boolean>>
type Experiments = Readonly<Record<string, string>>

/** What the provider is told. */
export type AccessConfig = {
  name?: string
  flags: Flags
  /** Without them the flags answer for the gates too. */
  gates?: Flags
  /** From each experiment to its treatment group. */
  experiments: Experiments
  enableMetrics?: boolean
  /** Goes along with the events of experiments. */
  analyticsRbEventId?: string
}

/** What the hooks read. */
export type AccessValues = { experiments: Experiments; flags: Flags; gates: Flags }

/** Fixed by the library: they win over every configuration, and nobody can force them. */
export const baseValues: AccessValues = { experiments: {}, flags: {}, gates: {} }

/** Of a tree without a provider; recognised by identity. */
export const defaultAccessConfig: AccessConfig = { flags: {}, experiments: {} }
