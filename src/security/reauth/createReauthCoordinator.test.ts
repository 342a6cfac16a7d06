/*
 * Runs the reauthentication coordinator without React and checks when a flow may start, who
 * receives its result and how long its screen counts as open. The `start` helper builds a mounted
 * coordinator with a stack and presenters. Its `open` and `close` replay the calls and navigation
 * events of a real screen. Tests change the shared `admission` object to imitate a pending unlock
 * or a running biometric prompt. Flow ids count up from 1 in each coordinator, which is why the
 * tests can name them as literals.
 */
import { createReauthCoordinator } from './createReauthCoordinator'
import type { ReauthNavigationEvent } from './ReauthContext'

const home = { key: 'home-1', name: '(merchant_root)' }
const screen = { key: 'reauth-1', name: 'reauthentication' }
const session = { kind: 'session' } as const
const stepUp = { kind: 'acf', acfContext: { action: 'pay' } } as const

/**
 * With `presenters: 0`, nothing can show the screen until a test calls `registerPresenter`. The
 * functions in `leave` each remove one presenter again.
 */
function start({ presenters = 1 } = {}) {
  const admission = {
    operationActive: false,
    unlock: null as { intentId: string; generation: number } | null,
  }
  // The coordinator reads `admission` anew on each start, so a test can change its fields later.
  const { actions, ...coordinator } = createReauthCoordinator(() => admission)
  // An empty object is enough, because the coordinator compares navigators by identity only.
  const stack = {}
  // React's order when both mount together: the child's effect runs first.
  actions.attachReauthNavigator(stack)
  coordinator.mount()
  const leave = Array.from({ length: presenters }, () => actions.registerPresenter())

  // By default the event describes a stack that shows only the home screen, so the
  // reauthentication route is gone. Passing another `from` imitates a different stack.
  const report = (type: string, changes: Partial<ReauthNavigationEvent> = {}, from: object = stack) =>
    actions.reportReauthNavigation(from, {
      type,
      target: home.key,
      currentRouteKey: home.key,
      routes: [home],
      navigatorKey: 'stack-1',
      ...changes,
    })
  return {
    ...actions,
    ...coordinator,
    admission,
    stack,
    leave,
    report,
    /** Makes the same calls as the presenter and the route. */
    open: (flowId: number) => {
      // Both begin calls are made for either kind of challenge. The coordinator accepts only the
      // one that matches: `acf` for a step-up, `classic` for a session.
      actions.claimPresentation(flowId)
      actions.beginAcfPresentation(flowId)
      actions.beginClassicPresentation(flowId)
      actions.bindAcfRoute(flowId, 'stack-1', screen.key)
      report('state', { currentRouteKey: screen.key, target: screen.key, routes: [home, screen] })
    },
    close: () => {
      // The first event shows that the route has gone, the second marks the home screen as being
      // revealed, and the third confirms it. Only then is the presentation released, provided that
      // the flow has ended.
      report('state')
      report('transitionStart')
      report('transitionEnd')
    },
  }
}

test('all rejected requests share one flow, which completes once', async () => {
  const reauth = start()
  expect([reauth.startReauth(session), reauth.startReauth(stepUp)]).toEqual([true, false])
  const both = Promise.all([reauth.waitForReauth(), reauth.waitForReauth()])
  let startedFromWithin: boolean | undefined
  // The flow is cleared before its promise resolves, so a waiting caller can start the next one
  // straight away.
  void reauth.waitForReauth().then(() => (startedFromWithin = reauth.startReauth(session)))
  // Only `secret` is passed on to the callers; `metadata` must not appear in the result.
  reauth.completeReauth(true, { secret: 's', metadata: 1 } as { secret: string }, 1)
  // The first completion has already ended flow 1, so this one must not change the outcome.
  reauth.completeReauth(false, undefined, 1)
  expect(await both).toEqual([
    { success: true, secret: 's' },
    { success: true, secret: 's' },
  ])
  expect(startedFromWithin).toBe(true)
  // Without a flow there is nothing to wait for, and the answer is an immediate failure rather
  // than a promise that stays pending.
  expect(await start().waitForReauth()).toEqual({ success: false })
})

test('a flow is presented once, and its late actions do not affect the next flow', () => {
  const reauth = start()
  reauth.startReauth(session)
  expect([reauth.claimPresentation(1), reauth.claimPresentation(1)]).toEqual([true, false])
  reauth.completeReauth(true)
  // A finished flow is no longer current but stays the latest until another one starts.
  expect([reauth.isFlowCurrent(1), reauth.isLatestFlow(1)]).toEqual([false, true])
  reauth.startReauth(session)
  // Flow 2 is running by now, so a late completion that names flow 1 is ignored.
  reauth.completeReauth(true, undefined, 1)
  expect([reauth.isFlowCurrent(2), reauth.isLatestFlow(1)]).toEqual([true, false])
})

// Each row gives a name, a step that creates the obstacle and a step that removes it.
test.each<[string, (reauth: ReturnType<typeof start>) => void, (reauth: ReturnType<typeof start>) => void]>([
  [
    'the app is locked',
    ({ admission }) => (admission.unlock = { intentId: 'i', generation: 1 }),
    ({ admission }) => (admission.unlock = null),
  ],
  [
    'the phase forbids it',
    (reauth) => reauth.setPresentationBlocked(true),
    (reauth) => reauth.setPresentationBlocked(false),
  ],
  ['nobody can show it', (reauth) => reauth.leave[0]?.(), (reauth) => reauth.registerPresenter()],
  [
    'the last screen still closes',
    (reauth) => {
      // Flow 1 has succeeded, but its route is still on the stack, and the held presentation
      // blocks a second screen.
      reauth.startReauth(session)
      reauth.open(1)
      reauth.completeReauth(true)
    },
    (reauth) => reauth.close(),
  ],
])('while %s, a session challenge is queued and a step-up fails', (_name, hinder, free) => {
  const reauth = start()
  hinder(reauth)
  expect([reauth.startReauth(session), reauth.startReauth(stepUp)]).toEqual([false, false])
  // Draining too early must not lose the queued challenge, which has to start once the obstacle is
  // gone.
  reauth.drainQueue()
  expect(reauth.getReauthSnapshot().live).toBe(false)
  free(reauth)
  reauth.drainQueue()
  expect(reauth.getReauthSnapshot()).toMatchObject({ live: true, kind: 'session' })
})

test.each<[string, (reauth: ReturnType<typeof start>) => void]>([
  ['what they do next', (reauth) => reauth.noteUserAction(false)],
  ['another phase of the app', (reauth) => reauth.setPresentationBlocked(false)],
])('once the user has closed the screen, only %s lets it open again', (_name, goOn) => {
  const reauth = start()
  const challenge = () => {
    reauth.drainQueue()
    return reauth.startReauth(session)
  }
  reauth.startReauth(session)
  reauth.open(1)
  reauth.completeReauth(false)
  // While the screen is still on the stack, an action that is not deliberate does not lift the
  // refusal.
  reauth.noteUserAction(false)
  expect([challenge(), reauth.isClosedByUser()]).toEqual([false, true])
  reauth.close()
  // The screen is gone, so `isClosedByUser` turns false, but repeated challenges are still
  // refused.
  expect([challenge(), challenge(), reauth.isClosedByUser()]).toEqual([false, false, false])
  goOn(reauth)
  // Refused challenges were not queued, so nothing opens by itself. It takes a new challenge.
  reauth.drainQueue()
  expect(reauth.getReauthSnapshot().live).toBe(false)
  expect(challenge()).toBe(true)
})

test('during an account switch, a session challenge waits for the presenter to return, but not for ever', async () => {
  jest.useFakeTimers()
  const reauth = start({ presenters: 0 })
  reauth.setPresenterReturning(true)
  // Only the session challenge may start without a presenter. The step-up fails at once, as it
  // belongs to a single request.
  expect([reauth.startReauth(stepUp), reauth.startReauth(session)]).toEqual([false, true])
  reauth.registerPresenter()
  reauth.open(1)
  // The timer still fires, but flow 1 has been claimed by now and is left alone.
  jest.runAllTimers()
  expect(reauth.isFlowCurrent(1)).toBe(true)

  const stranded = start({ presenters: 0 })
  stranded.setPresenterReturning(true)
  stranded.startReauth(session)
  const result = stranded.waitForReauth()
  // Nobody claimed this flow, so the timer fails it to release its callers and puts the challenge
  // back in the queue. The presenter that arrives later gets it as flow 2.
  jest.runAllTimers()
  expect(await result).toEqual({ success: false })
  stranded.registerPresenter()
  stranded.drainQueue()
  expect(stranded.isFlowCurrent(2)).toBe(true)
  jest.useRealTimers()
})

// The running operation is checked before the queue is filled, so nothing is left to start when
// the prompt ends.
test('a challenge during a biometric prompt is dropped, not queued', () => {
  const reauth = start()
  reauth.admission.operationActive = true
  expect(reauth.startReauth(session)).toBe(false)
  reauth.admission.operationActive = false
  reauth.drainQueue()
  expect(reauth.getReauthSnapshot().live).toBe(false)
})

test('a cancelled flow keeps its presentation until the route is removed', async () => {
  // No route was bound here, so no navigation event could ever report its removal. Cancelling has
  // to drop the presentation at once.
  const unbound = start()
  unbound.startReauth(session)
  unbound.claimPresentation(1)
  unbound.beginClassicPresentation(1)
  unbound.cancelReauth()
  expect(unbound.getReauthSnapshot().presentation).toBeNull()

  const reauth = start()
  reauth.startReauth(session)
  const result = reauth.waitForReauth()
  reauth.open(1)
  reauth.cancelReauth()
  expect(await result).toEqual({ success: false })
  expect(reauth.getReauthSnapshot().presentation).toEqual({ flowId: 1, kind: 'classic' })
  // The flow was cancelled while its screen was open, so the presentation ends with its stack and
  // is not handed to the next one.
  reauth.detachReauthNavigator(reauth.stack)
  expect(reauth.getReauthSnapshot().presentation).toBeNull()
})

test('a presentation outlives its stack until the next stack shows another screen', () => {
  const reauth = start()
  reauth.startReauth(stepUp)
  reauth.open(1)
  const next = {}
  // Attaching a different stack while the old one is still registered counts as a replacement, and
  // the presentation waits for the new stack.
  reauth.attachReauthNavigator(next)
  reauth.completeReauth(true)
  const onNext = (type: string, changes = {}) =>
    reauth.report(type, { navigatorKey: 'stack-2', ...changes }, next)
  // These events come from the old stack and no longer count.
  reauth.close()
  // None of these three events lets the new stack take over: an end without a start, a start while
  // the reauthentication route is still listed, and the end that follows it.
  onNext('transitionEnd')
  onNext('transitionStart', { routes: [home, screen] })
  onNext('transitionEnd')
  expect(reauth.getPublished().presentation).toEqual({ flowId: 1, kind: 'acf' })
  onNext('transitionStart')
  onNext('transitionEnd')
  expect(reauth.getPublished().presentation).toBeNull()
})

test('a step-up that closed during a pending unlock is held again when its stack unmounts', () => {
  const reauth = start()
  reauth.startReauth(stepUp)
  reauth.open(1)
  // The unlock is noted when the presentation is released. On unmount the same intent and
  // generation are still pending, so the presentation is restored although the flow is long over.
  reauth.admission.unlock = { intentId: 'i', generation: 1 }
  reauth.completeReauth(true)
  reauth.close()
  expect(reauth.getReauthSnapshot().presentation).toBeNull()
  reauth.detachReauthNavigator(reauth.stack)
  expect(reauth.getReauthSnapshot().presentation).toEqual({ flowId: 1, kind: 'acf' })
})

test('a step-up fails if it is never presented, and any open flow fails on unmount', async () => {
  const reauth = start()
  reauth.startReauth(stepUp)
  const unseen = reauth.waitForReauth()
  // The last presenter leaves before claiming the step-up, so no one is left to show it.
  reauth.leave[0]?.()
  expect(await unseen).toEqual({ success: false })

  const ending = start()
  ending.startReauth(session)
  const open = ending.waitForReauth()
  // Unmounting resolves the open flow, so that its callers do not hang, and blocks later starts.
  ending.unmount()
  expect(await open).toEqual({ success: false })
  expect(ending.startReauth(session)).toBe(false)
})
