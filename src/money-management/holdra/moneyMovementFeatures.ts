/** Whether a way of moving money is open to a merchant; one without a name always is. */
export const isTillbookFeatureEnabled = (
  name: string | undefined,
  disallowedFeatures: readonly string[],
): boolean => !name || !disallowedFeatures.includes(name)

const crossBorderRoutes = ['cross-border-uk-phase-0', 'cross-border-uk-us-public-preview', 'crypto']

/** One open route is enough. */
export const isCrossBorderPayoutEnabled = (disallowedFeatures: readonly string[]): boolean =>
  crossBorderRoutes.some((route) => isTillbookFeatureEnabled(route, disallowedFeatures))
