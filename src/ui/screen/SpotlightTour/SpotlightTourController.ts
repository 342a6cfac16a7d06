import type { RefObject } from 'react'
import type { View } from 'react-native'
import type { Analytics } from '@/analytics/useAnalytics'
import { AppLogger } from '@/observability/AppLogger'
import { findFocusNode, setAccessibilityFocus } from '@/platform/screenReader'
import { createStore } from '@/storage/createStore'
import type { Rect } from './spotlightGeometry'
import { getSpotlightStep, spotlightSteps, type SpotlightTargetKey } from './spotlightSteps'
import type { SpotlightTourSession } from './SpotlightTourSessionProvider'

export type MeasuredTarget = { highlightRect: Rect }
export type MeasureTarget = () => Promise<MeasuredTarget | null>
export type FocusTarget = RefObject<View | null>

export type SpotlightCard = {
  kind: 'welcome' | 'step'
  /** For the welcome card, the step that it leads to. */
  stepIndex: number
  /** Null while the target is measured again. */
  target: MeasuredTarget | null
  generation: number
}

export type HomeConditions = { ready: boolean; focused: boolean }
export type DebugTourResult = 'scheduled' | 'unavailable' | 'reset_failed'

export type TourInputs = {
  session: SpotlightTourSession
  eligible: boolean
  temporarilyCovered: boolean
  canInteract: boolean
  isLoginCurrent: () => boolean
  track: Analytics['track']
}

/** "pending": other sheets wait for the tour to start. "released": it will not start (again). */
type NoCard = { presentation: 'pending' | 'released'; card: null }

type Presented = {
  presentation: 'presented'
  card: SpotlightCard
  /**
   * "drawing" until the overlay reports the card as drawn, "advancing" while the next target is measured, and
   * "interrupted" while something covers the tour, until its target is measured again.
   */
  phase: 'drawing' | 'drawn' | 'advancing' | 'interrupted'
  /** Returns after an interruption. Null until the first card has been drawn. */
  lastDrawn: SpotlightCard | null
  /** How the user left the step before. Reported once this card is drawn. */
  stepAction: StepAction | null
}

type Timer = ReturnType<typeof setTimeout>
type StepAction = { stepKey: string; action: 'next' | 'target' }

const watchdogMs = 3000
/** How long other sheets wait for a tour that does not start. */
const pendingBudgetMs = 10_000

/** The native handle that screen reader focus needs. */
export const findSpotlightFocusNode = ({ current: view }: FocusTarget) => (view ? findFocusNode(view) : null)

export function focusSpotlightView(target: FocusTarget): void {
  const node = findSpotlightFocusNode(target)
  if (node !== null) setAccessibilityFocus(node)
}

/**
 * The tour's state machine. Every measurement and timer notes the generation when it starts, and has no effect once
 * that has moved: a new card, an interruption and the end of the tour all advance it.
 */
export class SpotlightTourController {
  readonly view = createStore<NoCard | Presented>({ presentation: 'pending', card: null })

  private inputs: TourInputs
  private isMounted = false
  private generation = 0
  private home: HomeConditions = { ready: false, focused: false }
  private homeRouteKey: string | null = null
  private budgetLeftMs = pendingBudgetMs
  private budget: { timer: Timer; startedAt: number } | null = null
  private readonly displayedCards = new Set<string>()
  private readonly watchdogs = new Set<Timer>()
  private readonly targets = new Map<SpotlightTargetKey, { measure: MeasureTarget }>()
  private readonly targetListeners = new Set<() => void>()
  private readonly returnFocusTargets = new Set<FocusTarget>()

  constructor(inputs: TourInputs) {
    this.inputs = inputs
  }

  /** Returns the teardown. */
  mount(): () => void {
    this.isMounted = true
    this.syncBudget()
    return () => {
      this.isMounted = false
      this.cancelWatchdogs()
      this.syncBudget()
    }
  }

  setInputs(inputs: TourInputs): void {
    const wasCovered = this.inputs.temporarilyCovered
    this.inputs = inputs
    if (this.state.card && !inputs.eligible) this.end()
    if (inputs.temporarilyCovered && !wasCovered) this.interrupt()
    if (!inputs.temporarilyCovered && wasCovered) void this.resume()
    this.syncBudget()
  }

  /** What screens may do. Each function is stable. */
  readonly actions = {
    registerTarget: (key: SpotlightTargetKey, target: { measure: MeasureTarget }): (() => void) => {
      this.targets.set(key, target)
      return () => {
        if (this.targets.get(key) === target) this.targets.delete(key)
      }
    },
    subscribeTargetChanges: (listener: () => void): (() => void) => {
      this.targetListeners.add(listener)
      return () => void this.targetListeners.delete(listener)
    },
    /** The view that gets the screen reader's focus when the user ends the tour. */
    registerReturnFocusTarget: (target: FocusTarget): (() => void) => {
      this.returnFocusTargets.add(target)
      return () => void this.returnFocusTargets.delete(target)
    },
    notifyTargetGeometryChanged: (key: SpotlightTargetKey): void => {
      this.targetListeners.forEach((listener) => listener())
      const { state } = this
      if (!state.card || !this.isCurrent(state.card.generation)) return
      const { kind, stepIndex } = state.card
      if (kind === 'step' && getSpotlightStep(stepIndex).targetKey === key) void this.remeasure(state)
    },
    evaluateAutomaticTour: async (signal: AbortSignal): Promise<{ presented: boolean }> => {
      const { generation } = this
      const target = this.canStart() ? await this.measure(0) : null
      const presented = target !== null && !signal.aborted && this.isCurrent(generation) && this.canStart()
      if (presented) this.show({ kind: 'welcome', stepIndex: 0, target, generation: ++this.generation })
      return { presented }
    },
    setHomeConditions: (home: HomeConditions): void => {
      this.home = home
      this.syncBudget()
    },
    /** Ends a running tour. One that has not started yet still may, on the next visit. */
    endHomeVisit: (): void => {
      if (this.state.card) this.end()
    },
    /** A new key means that the home screen was replaced, together with the tour's targets. */
    observeHomeRouteKey: (key: string): void => {
      if (this.homeRouteKey !== null && this.homeRouteKey !== key) this.actions.endHomeVisit()
      this.homeRouteKey = key
    },
    /** Resets the tour, which then starts when home is next in front. */
    launchDebugTour: async (): Promise<DebugTourResult> => {
      const isAvailable = () => this.isLive() && this.inputs.eligible
      if (!isAvailable()) return 'unavailable'
      const wasReset = await this.inputs.session.resetForDebug(isAvailable)
      if (!wasReset) return isAvailable() ? 'reset_failed' : 'unavailable'
      this.end()
      this.displayedCards.clear()
      this.budgetLeftMs = pendingBudgetMs
      this.set({ presentation: 'pending', card: null })
      return 'scheduled'
    },
  }

  /** The user pressed the card's button or tapped the highlighted target. */
  readonly advance = (action: 'button' | 'target'): void => {
    const { state } = this
    if (!state.card || state.phase !== 'drawn' || !this.isCurrent(state.card.generation)) return
    const { kind, stepIndex } = state.card
    if (kind === 'welcome' || stepIndex < spotlightSteps.length - 1) {
      this.set({ ...state, phase: 'advancing' })
      void this.showNext(state.card, action === 'target' ? 'target' : 'next')
      return
    }
    this.close()
    this.trackStepAction(getSpotlightStep(stepIndex).key, action === 'target' ? 'target' : 'done')
  }

  /** The overlay has drawn the card of this generation. */
  readonly presented = (generation: number): void => {
    const { state } = this
    if (!state.card || state.phase !== 'drawing') return
    const { card, stepAction } = state
    if (card.generation !== generation || !this.isCurrent(generation)) return
    this.cancelWatchdogs()
    this.set({ ...state, phase: 'drawn', lastDrawn: card, stepAction: null })

    if (stepAction) this.trackStepAction(stepAction.stepKey, stepAction.action)
    const key = `${card.kind}:${card.stepIndex}`
    if (this.displayedCards.has(key)) return
    this.displayedCards.add(key)
    const { track } = this.inputs
    if (card.kind === 'welcome') void track('onboarding_tutorial_started')
    else void track('onboarding_tutorial_step_displayed', { step_key: getSpotlightStep(card.stepIndex).key })
  }

  /** The user finished or closed the tour. Any other end leaves it unhandled, so the next start offers it again. */
  readonly close = (): void => {
    if (!this.state.card || !this.isLive()) return
    this.end()
    this.inputs.session.markHandled()
    // The screen cannot take focus until the overlay has gone.
    this.after(0, () => this.returnFocusTargets.forEach(focusSpotlightView))
  }

  private get state() {
    return this.view.getState()
  }

  private isLive() {
    return this.isMounted && this.inputs.isLoginCurrent()
  }

  private isCurrent(generation: number) {
    return this.isLive() && generation === this.generation
  }

  /** The user is on home and could see the tour, which has not started. */
  private isWaitingOnHome() {
    const { session, eligible, temporarilyCovered, canInteract } = this.inputs
    const isDue = session.initialized && !session.handled && eligible && this.state.presentation === 'pending'
    return isDue && this.isLive() && this.home.focused && canInteract && !temporarilyCovered
  }

  private canStart() {
    return this.isWaitingOnHome() && this.home.ready
  }

  private set(state: NoCard | Presented) {
    this.view.set(state)
    this.syncBudget()
  }

  private show(card: SpotlightCard, stepAction: StepAction | null = null) {
    const lastDrawn = this.state.card && this.state.lastDrawn
    this.set({ presentation: 'presented', card, phase: 'drawing', lastDrawn, stepAction })
    // Cancelled when the overlay reports the card as drawn.
    this.startWatchdog()
  }

  private end() {
    this.dropWork()
    this.set({ presentation: 'released', card: null })
  }

  private dropWork() {
    this.cancelWatchdogs()
    this.generation += 1
  }

  private async measure(stepIndex: number) {
    return (await this.targets.get(getSpotlightStep(stepIndex).targetKey)?.measure()) ?? null
  }

  /** Null if the result is stale, or if there is none: a missing target, a failure and a timeout each end the tour. */
  private async measureOrEnd(stepIndex: number, failure: string): Promise<MeasuredTarget | null> {
    const { generation } = this
    const cancelWatchdog = this.startWatchdog()
    try {
      const target = await this.measure(stepIndex)
      if (!this.isCurrent(generation)) return null
      if (!target) this.end()
      return target
    } catch (error) {
      if (!this.isCurrent(generation)) return null
      this.end()
      AppLogger.error(failure, error)
      return null
    } finally {
      cancelWatchdog()
    }
  }

  private async showNext(left: SpotlightCard, action: StepAction['action']) {
    const stepIndex = left.kind === 'welcome' ? left.stepIndex : left.stepIndex + 1
    const target = await this.measureOrEnd(stepIndex, '[Spotlight tour] Failed to measure next target')
    if (!target || !this.isCurrent(left.generation)) return
    const stepKey = getSpotlightStep(left.stepIndex).key
    this.show(
      { kind: 'step', stepIndex, target, generation: ++this.generation },
      left.kind === 'step' ? { stepKey, action } : null,
    )
  }

  private async remeasure(state: Presented) {
    const isMeasuring = state.card.target === null
    const card = { ...state.card, target: null }
    this.set({ ...state, card, phase: 'drawing' })
    // The measurement under way notices the new card and measures again.
    if (isMeasuring) return
    this.startWatchdog()
    await this.measureUntilStill(card)
  }

  private async measureUntilStill(card: SpotlightCard) {
    const target = await this.measureOrEnd(card.stepIndex, '[Spotlight tour] Failed to re-measure target')
    const { state } = this
    if (!target || !state.card || !this.isCurrent(card.generation)) return
    if (state.card === card) this.set({ ...state, card: { ...card, target } })
    else await this.measureUntilStill(state.card)
  }

  private interrupt() {
    this.dropWork()
    const { state } = this
    if (!state.card) return
    this.set({ ...state, card: state.lastDrawn ?? state.card, phase: 'interrupted', stepAction: null })
  }

  private async resume() {
    const { state } = this
    if (!state.card || state.phase !== 'interrupted') return
    const generation = ++this.generation
    const target = await this.measureOrEnd(state.card.stepIndex, '[Spotlight tour] Failed to resume target')
    if (target && this.isCurrent(generation)) this.show({ ...state.card, target, generation })
  }

  private trackStepAction(stepKey: string, action: StepAction['action'] | 'done') {
    void this.inputs.track('onboarding_tutorial_step_action', { step_key: stepKey, action })
  }

  /** Runs `action` later, unless the generation has moved by then. Returns a function that cancels it. */
  private after(ms: number, action: () => void): () => void {
    const { generation } = this
    const timer = setTimeout(() => {
      this.watchdogs.delete(timer)
      if (this.isCurrent(generation)) action()
    }, ms)
    this.watchdogs.add(timer)
    return () => {
      clearTimeout(timer)
      this.watchdogs.delete(timer)
    }
  }

  private startWatchdog() {
    return this.after(watchdogMs, () => this.end())
  }

  private cancelWatchdogs() {
    this.watchdogs.forEach((timer) => clearTimeout(timer))
    this.watchdogs.clear()
  }

  /** The budget runs only while the user is on home and could see the tour. */
  private syncBudget() {
    const shouldRun = this.isWaitingOnHome()
    if (shouldRun && !this.budget) {
      this.budget = { timer: setTimeout(() => this.end(), this.budgetLeftMs), startedAt: Date.now() }
    } else if (!shouldRun && this.budget) {
      clearTimeout(this.budget.timer)
      this.budgetLeftMs = Math.max(0, this.budgetLeftMs - (Date.now() - this.budget.startedAt))
      this.budget = null
    }
  }
}
