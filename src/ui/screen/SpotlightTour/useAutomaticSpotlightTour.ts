type HomeConditions = { ready: boolean; focused: boolean; isOverview?: boolean }

/** Placeholder until there is a tour: it will begin here when the home is ready and looked at. */
export function useAutomaticSpotlightTour(_conditions: HomeConditions): void {}
