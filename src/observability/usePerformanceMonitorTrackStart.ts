// Placeholder: there is no performance monitor yet, so tracks lead nowhere.
type TrackStart = (name: string, key: string) => () => void

const trackStart: TrackStart = () => () => {}

/** Begins a track and gives what ends it. Without a monitor above there is nothing to add it to. */
export function usePerformanceMonitorTrackStart(): TrackStart {
  return trackStart
}
