type SpotlightTour = {
  /** True while the tour is showing or about to: other sheets must not open automatically. */
  blocksCompetingPresentations: boolean
  endHomeVisit: () => void
  observeHomeRouteKey: (key: string) => void
}

const withoutTour: SpotlightTour = {
  blocksCompetingPresentations: false,
  endHomeVisit: () => undefined,
  observeHomeRouteKey: () => undefined,
}

/** Placeholder until there is a tour. */
export const useSpotlightTour = (): SpotlightTour => withoutTour
