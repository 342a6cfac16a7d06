/** A random id per app launch, to group the events of one launch. */
export const loadId = Math.random().toString(36).slice(2, 12)
