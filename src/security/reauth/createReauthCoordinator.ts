import type { BiometricInteractionActions } from '../biometrics/BiometricInteractionContext'
import type { IntentKey } from '../biometrics/contracts'
import { followReauthRoute, type HeldPresentation } from './followReauthRoute'
import type { ReauthChallenge, ReauthContextValue, ReauthPresentation, ReauthResult } from './ReauthContext'

export type ReauthPublished = Pick<
  ReauthContextValue,
  'reauthenticating' | 'challenge' | 'flowId' | 'presentation' | 'presentationBlocked'
> & { presenterCount: number }

type LiveFlow = {
  challenge: ReauthChallenge
  promise: Promise<ReauthResult>
  resolve: (result: ReauthResult) => void
}

function openFlow(challenge: ReauthChallenge): LiveFlow {
  let resolve: LiveFlow['resolve'] = () => undefined
  const promise = new Promise<ReauthResult>((settle) => (resolve = settle))
  return { challenge, promise, resolve }
}

const isSameIntent = (one: IntentKey | null, other: IntentKey | null) =>
  one?.intentId === other?.intentId && one?.generation === other?.generation

/** How long a flow waits for a presenter that is being remounted. The remount itself may need the new session. */
const presenterReturnTime = 10_000

/**
 * Lets many rejected requests share one flow and one screen. State changes are synchronous: requests call in between
 * renders and must not see stale values.
 */
export function createReauthCoordinator(
  readAdmission: BiometricInteractionActions['readAdmission'],
  onChange: () => void = () => undefined,
) {
  let isMounted = false
  let flow: LiveFlow | null = null
  let latestFlowId = 0
  let claimedFlowId = 0
  let queued: ReauthChallenge | null = null
  let presenterCount = 0
  /** A switch of account or mode remounts the signed-in screens, and the presenter with them. */
  let isPresenterReturning = false
  let isPhaseBlocked = false
  let held: HeldPresentation | null = null
  let navigator: object | null = null
  /** A flow that was cancelled while its screen was open. */
  let dismissedFlowId: number | null = null
  /** The user has closed the screen and done nothing since. Requests that the app repeats must not open it again. */
  let isDeclined = false
  /** The app unlock that was pending when a step-up screen closed. */
  let deferredUnlock: IntentKey | null = null
  let published: ReauthPublished = {
    reauthenticating: false,
    challenge: null,
    flowId: 0,
    presentation: null,
    presentationBlocked: false,
    presenterCount: 0,
  }

  const getPresentation = (): ReauthPresentation | null => held && { flowId: held.flowId, kind: held.kind }

  function publish(): void {
    const { presentation: last } = published
    const isSame = last?.flowId === held?.flowId && last?.kind === held?.kind
    published = {
      reauthenticating: flow !== null,
      challenge: flow?.challenge ?? null,
      flowId: latestFlowId,
      presentation: isSame ? last : getPresentation(),
      presentationBlocked: isPhaseBlocked,
      presenterCount,
    }
    onChange()
  }

  const isFlowCurrent = (flowId: number) => flow !== null && flowId === latestFlowId

  function startReauth(challenge: ReauthChallenge): boolean {
    if (!isMounted || flow || isDeclined) return false
    const { operationActive, unlock } = readAdmission()
    if (operationActive) return false
    const isAwaitingPresenter = presenterCount === 0 && isPresenterReturning && challenge.kind === 'session'
    if (unlock || isPhaseBlocked || held || (presenterCount === 0 && !isAwaitingPresenter)) {
      // A step-up belongs to one request, which fails now. A new session also helps later requests, so it is queued.
      if (challenge.kind === 'session') queued = challenge
      return false
    }
    deferredUnlock = null
    latestFlowId += 1
    flow = openFlow(challenge)
    if (isAwaitingPresenter) queueUnlessClaimed(latestFlowId, challenge)
    publish()
    return true
  }

  function queueUnlessClaimed(flowId: number, challenge: ReauthChallenge): void {
    setTimeout(() => {
      if (claimedFlowId === flowId || !isFlowCurrent(flowId)) return
      queued = challenge
      completeReauth(false)
    }, presenterReturnTime)
  }

  function dropPresentation(): void {
    dismissedFlowId = null
    held = null
    publish()
  }

  /** Releases the presentation once its flow has ended and the stack has settled without its route. */
  function releaseWhenSettled(): void {
    if (!held || held.flowId !== latestFlowId || flow || !held.absent || !held.ready) return
    deferredUnlock = held.kind === 'acf' ? readAdmission().unlock : null
    dropPresentation()
  }

  function completeReauth(
    success: boolean,
    result?: { secret?: string },
    flowId: number = latestFlowId,
  ): void {
    if (!flow || flowId !== latestFlowId) return
    const { resolve } = flow
    flow = null
    // While its stack is being replaced, nobody has closed it.
    isDeclined = !success && held !== null && !held.awaitingAdoption
    if (isDeclined) queued = null
    releaseWhenSettled()
    publish()
    // Resolved last: a waiting caller may start another flow at once.
    resolve({ success, ...(result?.secret !== undefined && { secret: result.secret }) })
  }

  function beginPresentation(flowId: number, kind: ReauthPresentation['kind']): void {
    const wanted = flow?.challenge.kind === 'acf' ? 'acf' : 'classic'
    if (!isMounted || !isFlowCurrent(flowId) || kind !== wanted || held) return
    held = { flowId, kind, absent: false, ready: false }
    publish()
  }

  /** The stack has unmounted. The presentation is held until the next stack has settled on another screen. */
  function awaitNextNavigator(): void {
    const { unlock } = readAdmission()
    if (!unlock || !isSameIntent(deferredUnlock, unlock)) deferredUnlock = null
    if (!held && !deferredUnlock) return
    const { flowId, kind } = held ?? { flowId: latestFlowId, kind: 'acf' }
    held = { flowId, kind, absent: true, ready: false, awaitingAdoption: true }
    publish()
  }

  function cancelReauth(): void {
    dismissedFlowId = held?.routeKey ? held.flowId : null
    queued = null
    completeReauth(false)
    isDeclined = false
    if (held && !held.routeKey) dropPresentation()
  }

  const actions = {
    startReauth,
    isFlowCurrent,
    completeReauth,
    cancelReauth,
    registerPresenter: () => {
      presenterCount += 1
      publish()
      return () => {
        presenterCount -= 1
        publish()
        const isUnclaimed = claimedFlowId !== latestFlowId && flow?.challenge.kind === 'acf'
        if (presenterCount === 0 && isUnclaimed) completeReauth(false)
      }
    },
    claimPresentation: (flowId: number) => {
      if (!isFlowCurrent(flowId) || flowId === claimedFlowId) return false
      claimedFlowId = flowId
      return true
    },
    isLatestFlow: (flowId: number) => isMounted && flowId === latestFlowId,
    waitForReauth: () => flow?.promise ?? Promise.resolve({ success: false }),
    getReauthSnapshot: () => ({
      live: flow !== null,
      ...(flow && { kind: flow.challenge.kind }),
      presentation: getPresentation(),
      phaseBlocked: isPhaseBlocked,
    }),
    beginAcfPresentation: (flowId: number) => beginPresentation(flowId, 'acf'),
    beginClassicPresentation: (flowId: number) => beginPresentation(flowId, 'classic'),
    bindAcfRoute: (flowId: number, navigatorKey: string, routeKey: string) => {
      if (!isMounted || held?.flowId !== flowId || flowId !== latestFlowId) return
      held = { flowId, kind: held.kind, absent: false, ready: false, navigatorKey, routeKey }
    },
    attachReauthNavigator: (next: object) => {
      // A child's effects run before its provider's, so the stack may attach before `mount`.
      if (isMounted && navigator && navigator !== next) awaitNextNavigator()
      navigator = next
    },
    detachReauthNavigator: (last: object) => {
      if (navigator !== last) return
      navigator = null
      if (!isMounted) return
      if (held && dismissedFlowId === held.flowId) dropPresentation()
      else awaitNextNavigator()
    },
    reportReauthNavigation: (from, event) => {
      if (!isMounted || navigator !== from || held?.flowId !== latestFlowId) return
      held = followReauthRoute(held, event)
      releaseWhenSettled()
    },
    noteUserAction: (isDeliberate: boolean) => {
      if (isDeliberate || !held) isDeclined = false
    },
    isClosedByUser: () => isDeclined && held !== null,
    setPresenterReturning: (isReturning: boolean) => void (isPresenterReturning = isReturning),
    setPresentationBlocked: (isBlocked: boolean) => {
      isPhaseBlocked = isBlocked
      // The screens of other phases, such as a failed start, report no touches.
      isDeclined = false
      publish()
    },
  } satisfies Partial<ReauthContextValue>

  return {
    actions,
    getPublished: () => published,
    /** Starts the queued flow if nothing blocks it any more. */
    drainQueue: () => {
      const isPresentable = !isPhaseBlocked && !held && presenterCount > 0
      if (isPresentable && !flow && queued && startReauth(queued)) queued = null
    },
    mount: () => void (isMounted = true),
    unmount: () => {
      isMounted = false
      held = navigator = dismissedFlowId = deferredUnlock = queued = null
      const ending = flow
      flow = null
      ending?.resolve({ success: false })
    },
  }
}
