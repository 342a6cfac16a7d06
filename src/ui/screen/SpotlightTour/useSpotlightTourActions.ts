type SpotlightTourActions = {
  /** The person has left the home screen. Only the first call of a visit counts. */
  endHomeVisit: () => void
}

const withoutTour: SpotlightTourActions = { endHomeVisit: () => undefined }

/** Placeholder until there is a tour. */
export const useSpotlightTourActions = (): SpotlightTourActions => withoutTour
