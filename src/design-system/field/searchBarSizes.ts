/**
 * Search bar measurements; the icon must fit inside the trailing slot.
 */
export const SEARCH_BAR_HEIGHT = 48
export const SEARCH_ICON_SIZE = 20
export const SEARCH_TRAILING_SLOT = 32
