export type MeasurementEvent = {
  /** "render-nested" is a commit that a nested monitor also reported. */
  type: 'start' | 'stop' | 'render' | 'render-nested' | 'track'
  name: string
  /** Times and durations are in milliseconds, on the monotonic clock. */
  start: number
  end: number
  duration: number
}

/** The longest or shortest render or track. `name` is null if there is none. */
export type Extreme = { duration: number; name: string | null }

/** What a nested monitor reports to its parent. */
export type ChildSummary = {
  ttnInclusive: number
  longestRenderDurationInclusive: number
  longestRenderNameInclusive: string | null
  shortestRenderDurationInclusive: number
  shortestRenderNameInclusive: string | null
  renderCountInclusive: ReadonlySet<string>
  longestTrackDurationInclusive: number
  longestTrackNameInclusive: string | null
  shortestTrackDurationInclusive: number
  shortestTrackNameInclusive: string | null
  trackCountInclusive: number
}

export type EndChild = (stopReason: string, summary: ChildSummary) => void

export type MeasurementState = {
  events: MeasurementEvent[]
  /** The name of the running measurement; null once it is reported. */
  measure: string | null
  sequence: number
  /** Names of the tracks that have not ended. */
  inflight: string[]
  /** Whether a measurement is running. */
  work: boolean
  childInflight: number
  parentEnd: EndChild | null
  /** When the last nested monitor had settled. */
  ttnInclusive: number
  renderCount: Set<string>
  renderCountInclusive: Set<string>
  longestRenderInclusive: Extreme
  shortestRenderInclusive: Extreme
  longestTrackInclusive: Extreme
  shortestTrackInclusive: Extreme
  trackCountInclusive: number
}

export const createMeasurementState = (sequence: number): MeasurementState => ({
  events: [],
  measure: null,
  sequence,
  inflight: [],
  work: false,
  childInflight: 0,
  parentEnd: null,
  ttnInclusive: -Infinity,
  renderCount: new Set(),
  renderCountInclusive: new Set(),
  longestRenderInclusive: { duration: -Infinity, name: null },
  shortestRenderInclusive: { duration: Infinity, name: null },
  longestTrackInclusive: { duration: -Infinity, name: null },
  shortestTrackInclusive: { duration: Infinity, name: null },
  trackCountInclusive: 0,
})

export function addChildSummary(state: MeasurementState, child: ChildSummary): void {
  state.ttnInclusive = Math.max(state.ttnInclusive, child.ttnInclusive)
  if (child.longestRenderDurationInclusive > state.longestRenderInclusive.duration) {
    state.longestRenderInclusive = {
      duration: child.longestRenderDurationInclusive,
      name: child.longestRenderNameInclusive,
    }
  }
  if (child.shortestRenderDurationInclusive < state.shortestRenderInclusive.duration) {
    state.shortestRenderInclusive = {
      duration: child.shortestRenderDurationInclusive,
      name: child.shortestRenderNameInclusive,
    }
  }
  if (child.longestTrackDurationInclusive > state.longestTrackInclusive.duration) {
    state.longestTrackInclusive = {
      duration: child.longestTrackDurationInclusive,
      name: child.longestTrackNameInclusive,
    }
  }
  if (child.shortestTrackDurationInclusive < state.shortestTrackInclusive.duration) {
    state.shortestTrackInclusive = {
      duration: child.shortestTrackDurationInclusive,
      name: child.shortestTrackNameInclusive,
    }
  }
  child.renderCountInclusive.forEach((render) => state.renderCountInclusive.add(render))
  state.trackCountInclusive += child.trackCountInclusive
}
