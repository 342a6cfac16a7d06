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

type TourView = {
  card: SpotlightCard | null
  /** An interrupted card waits to be shown again. */
  resuming: boolean
  /** "pending": other sheets wait for the tour to start. "released": it will not start (again). */
  presentation: 'pending' | 'presented' | 'released'
}

type Timer = ReturnType<typeof setTimeout>
type StepAction = { generation: number; stepKey: string; action: 'next' | 'target' }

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
  readonly view = createStore<TourView>({ card: null, resuming: false, presentation: 'pending' })

  private inputs: TourInputs
  private isMounted = false
  private generation = 0
  private presentedGeneration: number | null = null
  private isAdvancing = false
  private lastPresented: SpotlightCard | null = null
  private cardToResume: SpotlightCard | null = null
  private pendingStepAction: StepAction | null = null
  private remeasurement: { generation: number; dirty: boolean } | null = null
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
    if (this.card && !inputs.eligible) this.end()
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
      const { card } = this
      if (card?.kind !== 'step' || getSpotlightStep(card.stepIndex).targetKey !== key) return
      if (this.isCurrent(card.generation)) void this.remeasure(card)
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
      if (this.card) this.end()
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
      this.change({ presentation: 'pending' })
      return 'scheduled'
    },
  }

  /** The user pressed the card's button or tapped the highlighted target. */
  readonly advance = (action: 'button' | 'target'): void => {
    const { card } = this
    if (!card || !this.isCurrent(card.generation)) return
    if (this.presentedGeneration !== card.generation || this.isAdvancing) return
    this.isAdvancing = true
    if (card.kind === 'welcome' || card.stepIndex < spotlightSteps.length - 1) {
      void this.showNext(card, action === 'target' ? 'target' : 'next')
      return
    }
    this.close()
    this.trackStepAction(getSpotlightStep(card.stepIndex).key, action === 'target' ? 'target' : 'done')
  }

  /** The overlay has drawn the card of this generation. */
  readonly presented = (generation: number): void => {
    const { card, pendingStepAction } = this
    if (card?.generation !== generation || !this.isCurrent(generation)) return
    if (this.presentedGeneration === generation) return
    this.presentedGeneration = generation
    this.cancelWatchdogs()
    this.lastPresented = card
    this.isAdvancing = false
    if (this.view.getState().presentation === 'pending') this.change({ presentation: 'presented' })

    if (pendingStepAction?.generation === generation) {
      this.pendingStepAction = null
      this.trackStepAction(pendingStepAction.stepKey, pendingStepAction.action)
    }
    const key = `${card.kind}:${card.stepIndex}`
    if (this.displayedCards.has(key)) return
    this.displayedCards.add(key)
    const { track } = this.inputs
    if (card.kind === 'welcome') void track('onboarding_tutorial_started')
    else void track('onboarding_tutorial_step_displayed', { step_key: getSpotlightStep(card.stepIndex).key })
  }

  /** The user finished or closed the tour. Any other end leaves it unhandled, so the next start offers it again. */
  readonly close = (): void => {
    if (!this.card || !this.isLive()) return
    this.end()
    this.inputs.session.markHandled()
    // The screen cannot take focus until the overlay has gone.
    this.after(0, () => this.returnFocusTargets.forEach(focusSpotlightView))
  }

  private get card() {
    return this.view.getState().card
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
    const { card, presentation } = this.view.getState()
    const isDue = session.initialized && !session.handled && eligible && presentation === 'pending' && !card
    return isDue && this.isLive() && this.home.focused && canInteract && !temporarilyCovered
  }

  private canStart() {
    return this.isWaitingOnHome() && this.home.ready
  }

  private change(changes: Partial<TourView>) {
    this.view.set({ ...this.view.getState(), ...changes })
    this.syncBudget()
  }

  private show(card: SpotlightCard) {
    this.change({ card, resuming: false })
    // Cancelled when the overlay reports the card as drawn.
    this.startWatchdog()
  }

  private end() {
    this.dropWork()
    this.lastPresented = null
    this.cardToResume = null
    this.change({ card: null, resuming: false, presentation: 'released' })
  }

  private dropWork() {
    this.cancelWatchdogs()
    this.generation += 1
    this.remeasurement = null
    this.pendingStepAction = null
    this.isAdvancing = false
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
    const generation = ++this.generation
    const stepKey = getSpotlightStep(left.stepIndex).key
    this.pendingStepAction = left.kind === 'step' ? { generation, stepKey, action } : null
    this.show({ kind: 'step', stepIndex, target, generation })
  }

  private async remeasure(card: SpotlightCard) {
    this.presentedGeneration = null
    if (this.remeasurement?.generation === card.generation) {
      this.remeasurement.dirty = true
      return
    }
    const remeasurement = { generation: card.generation, dirty: false }
    this.remeasurement = remeasurement
    this.show({ ...card, target: null })
    let target: MeasuredTarget | null
    do {
      remeasurement.dirty = false
      target = await this.measureOrEnd(card.stepIndex, '[Spotlight tour] Failed to re-measure target')
    } while (target && remeasurement.dirty)
    if (this.remeasurement === remeasurement) this.remeasurement = null
    if (target && this.isCurrent(card.generation)) this.change({ card: { ...card, target } })
  }

  private interrupt() {
    this.dropWork()
    if (!this.card) return
    this.cardToResume = this.lastPresented ?? this.card
    this.change({ resuming: true })
  }

  private async resume() {
    const card = this.cardToResume
    if (!card) return
    const generation = ++this.generation
    const target = await this.measureOrEnd(card.stepIndex, '[Spotlight tour] Failed to resume target')
    if (!target || !this.isCurrent(generation)) return
    this.cardToResume = null
    this.show({ ...card, target, generation })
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
