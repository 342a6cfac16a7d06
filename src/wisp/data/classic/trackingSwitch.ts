/** Who reports loading times to the performance monitor: each request's link, or (when off) the query hook. */
export const linkLevelTracking = { isOn: false }
