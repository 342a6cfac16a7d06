/*
 * Drives the tour controller without React, on fake timers, with the test playing the overlay, the
 * screens and the session. Measurements are mock promises, so a card appears only after the
 * microtasks have run, and it takes input only after the test reports it as drawn. Most tests
 * first walk through the welcome card to step 0 and then disturb the tour: by double taps,
 * failures, interruptions or moves. The outcome is read from the view store and the analytics
 * mock.
 */
import { AppLogger } from '@/observability/AppLogger'
import { type MeasureTarget, SpotlightTourController, type TourInputs } from './SpotlightTourController'

const at = (y: number) => ({ highlightRect: { x: 0, y, width: 50, height: 50 } })
/**
 * Even with 0 ms this lets pending promises settle, which is what brings a measured card into the
 * store.
 */
const pass = (ms = 0) => jest.advanceTimersByTimeAsync(ms)

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

function setUp() {
  const track = jest.fn()
  const session = {
    initialized: true,
    handled: false,
    markHandled: jest.fn(),
    resetForDebug: jest.fn(async () => true),
  }
  const inputs: TourInputs = {
    session,
    track,
    eligible: true,
    temporarilyCovered: false,
    canInteract: true,
    isLoginCurrent: () => true,
  }
  const tour = new SpotlightTourController(inputs)
  tour.mount()
  const charts = jest.fn<ReturnType<MeasureTarget>, []>(async () => at(1))
  const search = jest.fn<ReturnType<MeasureTarget>, []>(async () => at(2))
  tour.actions.registerTarget('home_charts', { measure: charts })
  tour.actions.registerTarget('global_search', { measure: search })
  tour.actions.setHomeConditions({ ready: true, focused: true })
  const card = () => tour.view.getState().card
  // Stands in for the overlay's report. Without a card it sends -1, which matches no generation,
  // since those count up from 0.
  const draw = async () => {
    await pass()
    tour.presented(card()?.generation ?? -1)
  }
  const start = () => tour.actions.evaluateAutomaticTour(new AbortController().signal)
  return {
    tour,
    track,
    session,
    charts,
    search,
    card,
    draw,
    start,
    // Changes are laid over the original inputs, so a second call drops whatever the first one
    // changed.
    set: (changes: Partial<TourInputs>) => tour.setInputs({ ...inputs, ...changes }),
    // Two draws are needed because the welcome card and step 0 are separate cards with the same
    // stepIndex. Afterwards step 0 is drawn and two events have been tracked.
    reachFirstStep: async () => {
      await start()
      await draw()
      tour.advance('button')
      await draw()
    },
  }
}

test('it runs card by card, one step for a double tap, and reports each step once the next is drawn', async () => {
  const { tour, track, session, card, draw, reachFirstStep } = setUp()
  await reachFirstStep()
  tour.advance('target')
  // Ignored, because the first tap has already moved the phase from "drawn" to "advancing".
  tour.advance('target')
  await pass()
  // Step 1 is measured but still "drawing", so this press must not finish the tour. The count
  // stays at two because the action for step 0 waits for the next card to be drawn.
  tour.advance('button')
  expect(card()).toMatchObject({ kind: 'step', stepIndex: 1, target: at(2) })
  expect(track).toHaveBeenCalledTimes(2)

  await draw()
  tour.advance('button')
  expect(card()).toBeNull()
  expect(session.markHandled).toHaveBeenCalledTimes(1)
  expect(track.mock.calls).toEqual([
    ['onboarding_tutorial_started'],
    ['onboarding_tutorial_step_displayed', { step_key: 'home_charts_v1' }],
    ['onboarding_tutorial_step_action', { step_key: 'home_charts_v1', action: 'target' }],
    ['onboarding_tutorial_step_displayed', { step_key: 'global_search_v1' }],
    ['onboarding_tutorial_step_action', { step_key: 'global_search_v1', action: 'done' }],
  ])
})

// The number is how long to wait: 0 where the measurement itself ends the tour, 3000 where only
// the watchdog can.
test.each<[string, MeasureTarget, number]>([
  ['has no size', async () => null, 0],
  ['fails to measure', () => Promise.reject(new Error('gone')), 0],
  ['is never measured', () => new Promise(() => undefined), 3000],
  ['is never drawn', async () => at(2), 3000],
])('it ends unhandled when the next target %s', async (_name, measure, ms) => {
  jest.spyOn(AppLogger, 'error').mockImplementation(() => undefined)
  const { tour, session, search, card, reachFirstStep, start } = setUp()
  await reachFirstStep()
  search.mockImplementation(measure)
  tour.advance('button')
  await pass(ms)
  expect(card()).toBeNull()
  expect(session.markHandled).not.toHaveBeenCalled()
  // Ending releases the tour, so it cannot start again on this controller even though it was never
  // marked handled.
  expect(await start()).toEqual({ presented: false })
})

test('after an interruption the last drawn card returns, measured anew and not reported again', async () => {
  const { tour, track, charts, card, draw, reachFirstStep, set } = setUp()
  await reachFirstStep()
  tour.advance('button')
  await pass()
  // Step 1 was never drawn, so the interruption falls back to step 0. It also cancels the
  // watchdogs, which is why a minute under cover does not end the tour.
  set({ temporarilyCovered: true })
  await pass(60_000)
  charts.mockResolvedValue(at(9))
  set({ temporarilyCovered: false })
  await draw()
  await pass(60_000)
  expect(card()).toMatchObject({ kind: 'step', stepIndex: 0, target: at(9) })
  expect(track).toHaveBeenCalledTimes(2)
})

test('a target that moves is measured until it rests, and its card waits until it is drawn again', async () => {
  const { tour, charts, card, reachFirstStep } = setUp()
  await reachFirstStep()
  // The first notification starts a measurement that yields 5. The second only replaces the card,
  // so when 5 arrives it belongs to an outdated card and is discarded, and the next measurement
  // yields 6.
  charts.mockResolvedValueOnce(at(5)).mockResolvedValueOnce(at(6))
  tour.actions.notifyTargetGeometryChanged('home_charts')
  tour.actions.notifyTargetGeometryChanged('home_charts')
  expect(card()?.target).toBeNull()
  await pass()
  // The new position has not been reported as drawn, so this press has no effect.
  tour.advance('button')
  await pass()
  expect(card()).toMatchObject({ stepIndex: 0, target: at(6) })
})

test('a tour that cannot start is released after ten seconds in front of the user', async () => {
  const { tour, set } = setUp()
  // Six of the ten seconds are spent here. The covered minute costs nothing, so 4000 ms remain:
  // 3999 keeps the tour pending and one more releases it.
  await pass(6000)
  set({ temporarilyCovered: true })
  await pass(60_000)
  set({ temporarilyCovered: false })
  await pass(3999)
  expect(tour.view.getState().presentation).toBe('pending')
  await pass(1)
  expect(tour.view.getState().presentation).toBe('released')
})

test('leaving home ends a running tour, but not one that a debug reset has scheduled', async () => {
  const { tour, card, reachFirstStep, start } = setUp()
  await reachFirstStep()
  tour.actions.endHomeVisit()
  expect(card()).toBeNull()
  expect(await tour.actions.launchDebugTour()).toBe('scheduled')
  // A scheduled tour has no card yet, and without a card this call does nothing.
  tour.actions.endHomeVisit()
  expect(await start()).toEqual({ presented: true })
})
