type SpotlightTour = {
  /** The tour is shown or about to be: other sheets that open by themselves hold back. */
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
