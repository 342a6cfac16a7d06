/** Tells the runs of the app apart in events that follow one another. */
export const loadId = Math.random().toString(36).slice(2, 12)
