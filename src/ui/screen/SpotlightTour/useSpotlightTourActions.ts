type SpotlightTourActions = {
  /** Call when the user leaves the home screen. Only the first call of a visit counts. */
  endHomeVisit: () => void
}

const withoutTour: SpotlightTourActions = { endHomeVisit: () => undefined }

/** Placeholder until there is a tour. */
export const useSpotlightTourActions = (): SpotlightTourActions => withoutTour
