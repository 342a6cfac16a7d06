/** When on, the link reports each request's timing to the performance monitor; when off, the query hook does. */
export const linkLevelTracking = { isOn: false }
