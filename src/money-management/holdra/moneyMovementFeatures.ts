/** Whether a money movement feature is enabled for a merchant; always true for an empty name. */
export const isTillbookFeatureEnabled = (
  name: string | undefined,
  disallowedFeatures: readonly string[],
): boolean => !name || !disallowedFeatures.includes(name)

const crossBorderRoutes = ['cross-border-uk-phase-0', 'cross-border-uk-us-public-preview', 'crypto']

/** True if at least one cross-border route is enabled. */
export const isCrossBorderPayoutEnabled = (disallowedFeatures: readonly string[]): boolean =>
  crossBorderRoutes.some((route) => isTillbookFeatureEnabled(route, disallowedFeatures))
