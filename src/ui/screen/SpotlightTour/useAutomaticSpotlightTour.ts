type HomeConditions = { ready: boolean; focused: boolean; isOverview?: boolean }

/** Placeholder until there is a tour: it will start here once home is ready and focused. */
export function useAutomaticSpotlightTour(_conditions: HomeConditions): void {}
