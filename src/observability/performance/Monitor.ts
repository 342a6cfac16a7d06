import { randomUUID } from 'expo-crypto'
import type { AnalyticsFns } from '../sinks'
import { drawTimeline } from './drawTimeline'
import {
  addChildSummary,
  createMeasurementState,
  type EndChild,
  type MeasurementEvent,
  type MeasurementState,
} from './MeasurementState'
import { monitorStates } from './monitorStates'
import { printSummary } from './printSummary'
import { summarizeMeasurement } from './summarizeMeasurement'

export const DEFAULT_TRACK_CHILD_VALUE = true

/** A screen counts as settled after this long with no pending tracks and no renders. */
const quietTime = 100

export type MonitorOptions = {
  id: string
  debug: boolean
  /** Whether the parent monitor includes this one in its measurement. */
  trackChild: boolean
  parent: Monitor | null
  analytics: Pick<AnalyticsFns, 'track'>
}

export type TrackStart = (name: string, key: string) => () => void

type Track = { name: string; key: string; start: number; isDrawn: boolean }

/** Measures from a start to the render that follows the subtree's last track. */
export class Monitor {
  readonly uuid = randomUUID()
  readonly #options: MonitorOptions
  readonly #firstRender = performance.now()
  #state = createMeasurementState(0)
  #tracks = new Set<Track>()
  #isMounted = false
  #isRenderDue = false
  #renderTotal = 0
  #nestedCommit = -1
  #lastEndedKey: string | null = null
  #quiet: ReturnType<typeof setTimeout> | undefined

  constructor(options: MonitorOptions) {
    this.#options = options
  }

  /** Mounts the parent first: child effects run before parent effects, but a child can only join a started monitor. */
  mount(): void {
    if (this.#isMounted) return
    this.#isMounted = true
    this.#options.parent?.mount()
    this.#begin('mount', this.#firstRender)
  }

  unmount(): void {
    this.#isMounted = false
    this.stop('unmount')
  }

  /** Stops the current measurement and starts a new one. */
  readonly start = (reason: string): void => {
    this.stop('restart')
    this.#begin(reason, performance.now())
  }

  readonly stop = (reason: string): void => {
    const state = this.#state
    if (!state.work) return
    clearTimeout(this.#quiet)
    const now = performance.now()
    state.events.push({ type: 'stop', name: reason, start: now, end: now, duration: 0 })
    state.work = false
    this.#tracks.clear()
    this.#report(state, reason)
  }

  readonly trackStart: TrackStart = (name, key) => this.#openTrack({ name, key, isDrawn: false })

  /** For a response that always causes a render: the measurement also waits for that render. */
  readonly trackStartWithRender: TrackStart = (name, key) => this.#openTrack({ name, key, isDrawn: true })

  readonly trackStop = (key: string): void => {
    // Callers end a track twice, by callback and then by key. The second call must not end another track with that key.
    const wasEnded = this.#lastEndedKey === key
    this.#lastEndedKey = null
    if (wasEnded) return
    const track = [...this.#tracks].find((open) => open.key === key)
    if (track) this.#closeTrack(track)
  }

  /** Records a commit of this subtree, with the timings from React's Profiler. */
  render(phase: string, duration: number, start: number, end: number): void {
    const isNested = phase !== 'mount' && this.#nestedCommit === end
    this.#options.parent?.noteNestedCommit(end)
    if (!this.#state.work) return
    this.#renderTotal += 1
    this.#state.renderCount.add(`${this.uuid}:${this.#renderTotal}`)
    this.#isRenderDue = false
    this.#record({ type: isNested ? 'render-nested' : 'render', name: phase, start, end, duration })
  }

  noteNestedCommit(time: number): void {
    this.#nestedCommit = time
  }

  registerChild(): EndChild {
    const state = this.#state
    if (!state.work) return () => {}
    state.childInflight += 1
    let hasEnded = false
    return (stopReason, summary) => {
      if (hasEnded) return
      hasEnded = true
      addChildSummary(state, summary)
      state.childInflight -= 1
      if (state === this.#state) this.#checkStop(stopReason)
    }
  }

  #begin(reason: string, start: number): void {
    const { parent, trackChild } = this.#options
    const state = createMeasurementState(this.#state.sequence + 1)
    state.measure = reason
    state.work = true
    state.parentEnd = parent && trackChild ? parent.registerChild() : null
    state.events.push({ type: 'start', name: reason, start, end: start, duration: 0 })
    this.#state = state
    this.#isRenderDue = false
    monitorStates.set(this.uuid, state)
    this.#checkStop()
  }

  #openTrack(options: Omit<Track, 'start'>): () => void {
    if (!this.#state.work) return () => {}
    const track = { ...options, start: performance.now() }
    this.#tracks.add(track)
    this.#state.inflight.push(track.name)
    clearTimeout(this.#quiet)
    return () => {
      this.#lastEndedKey = track.key
      this.#closeTrack(track)
    }
  }

  #closeTrack(track: Track): void {
    if (!this.#tracks.delete(track)) return
    const { name, start, isDrawn } = track
    const { inflight } = this.#state
    inflight.splice(inflight.indexOf(name), 1)
    this.#isRenderDue ||= isDrawn
    const end = performance.now()
    this.#record({ type: 'track', name, start, end, duration: end - start })
  }

  #record(event: MeasurementEvent): void {
    this.#state.events.push(event)
    this.#checkStop()
  }

  #checkStop(reason = 'settled'): void {
    clearTimeout(this.#quiet)
    const { work, inflight, childInflight } = this.#state
    if (!work || inflight.length > 0 || childInflight > 0 || this.#isRenderDue) return
    this.#quiet = setTimeout(() => this.stop(reason), quietTime)
  }

  #report(state: MeasurementState, stopReason: string): void {
    const { id, debug, trackChild, analytics } = this.#options
    const summary = summarizeMeasurement({ id, uuid: this.uuid }, state)
    drawTimeline(id, summary, trackChild === DEFAULT_TRACK_CHILD_VALUE)
    if (debug) printSummary(summary.record)
    analytics.track('frontend.observability.ttn', summary.record)
    state.measure = null
    state.parentEnd?.(stopReason, summary.forParent)
    state.parentEnd = null
    monitorStates.delete(this.uuid)
  }
}
