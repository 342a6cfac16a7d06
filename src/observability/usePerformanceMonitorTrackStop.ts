// Placeholder: there is no performance monitor yet, so tracks lead nowhere.
type TrackStop = (key: string) => void

const trackStop: TrackStop = () => {}

/** Ends the track that was begun under the same key; a second end changes nothing. */
export function usePerformanceMonitorTrackStop(): TrackStop {
  return trackStop
}
