import { createContext, useContext } from 'react'

/** How the backend wants the user to verify their identity: by signing in again, or on a step-up web page. */
export type ReauthChallenge =
  | { kind: 'session'; scaResource?: string }
  | { kind: 'acf'; acfContext?: Record<string, unknown>; scaResource?: string; trigger?: string }

/** `secret`: the proof that the rejected request sends when it is retried. */
export type ReauthResult = { success: boolean; secret?: string }

export type ReauthPresentation = { flowId: number; kind: 'acf' | 'classic' }

export type ReauthSnapshot = {
  live: boolean
  kind?: ReauthChallenge['kind']
  presentation: ReauthPresentation | null
  phaseBlocked: boolean
}

/** A navigation event from the stack that contains the reauthentication route. */
export type ReauthNavigationEvent = {
  type: string
  /** For transition events: whether the target is closing. */
  closing?: boolean
  target?: string
  currentRouteKey?: string
  routes: readonly { key: string; name: string }[]
  navigatorKey: string
}

export type ReauthContextValue = {
  reauthenticating: boolean
  /** Synchronous. Returns true only for the call that opened a new flow. */
  startReauth: (challenge: ReauthChallenge) => boolean
  challenge: ReauthChallenge | null
  /** The latest flow; 0 before the first. */
  flowId: number
  registerPresenter: () => () => void
  /** Returns true only once per flow. */
  claimPresentation: (flowId: number) => boolean
  isFlowCurrent: (flowId: number) => boolean
  /** Stays true after the flow has ended, until another begins. */
  isLatestFlow: (flowId: number) => boolean
  completeReauth: (
    success: boolean,
    result?: { secret?: string; metadata?: unknown },
    flowId?: number,
  ) => void
  /** Resolves with the live flow's result, or at once with a failure if no flow is live. */
  waitForReauth: () => Promise<ReauthResult>
  presentation: ReauthPresentation | null
  /** Reads the live state, which may be newer than the rendered one. */
  getReauthSnapshot: () => ReauthSnapshot
  beginAcfPresentation: (flowId: number) => void
  beginClassicPresentation: (flowId: number) => void
  bindAcfRoute: (flowId: number, navigatorKey: string, routeKey: string) => void
  attachReauthNavigator: (navigator: object) => void
  detachReauthNavigator: (navigator: object) => void
  reportReauthNavigation: (navigator: object, event: ReauthNavigationEvent) => void
  /** While true, requests wait for the next presenter instead of failing without one. */
  setPresenterReturning: (isReturning: boolean) => void
  presentationBlocked: boolean
  setPresentationBlocked: (isBlocked: boolean) => void
  cancelReauth: () => void
  /**
   * Once the user has closed the screen, refused requests open it again only after the next call of this. A touch may be
   * the second tap of a double tap; so while the screen still closes, only what is deliberate counts.
   */
  noteUserAction: (isDeliberate: boolean) => void
  /** Whether the user has just closed the screen. What reappears beneath it is no screen that they return to. */
  isClosedByUser: () => boolean
}

const nothing = () => undefined

export const ReauthContext = createContext<ReauthContextValue>({
  reauthenticating: false,
  startReauth: () => false,
  challenge: null,
  flowId: 0,
  registerPresenter: () => nothing,
  claimPresentation: () => false,
  isFlowCurrent: () => false,
  isLatestFlow: () => false,
  completeReauth: nothing,
  waitForReauth: () => Promise.resolve({ success: false }),
  presentation: null,
  getReauthSnapshot: () => ({ live: false, presentation: null, phaseBlocked: false }),
  beginAcfPresentation: nothing,
  beginClassicPresentation: nothing,
  bindAcfRoute: nothing,
  attachReauthNavigator: nothing,
  detachReauthNavigator: nothing,
  reportReauthNavigation: nothing,
  setPresenterReturning: nothing,
  presentationBlocked: false,
  setPresentationBlocked: nothing,
  cancelReauth: nothing,
  noteUserAction: nothing,
  isClosedByUser: () => false,
})

export const useReauthContext = () => useContext(ReauthContext)

export type ReauthRequests = Pick<
  ReauthContextValue,
  'startReauth' | 'waitForReauth' | 'noteUserAction' | 'isClosedByUser'
>

/** What requests need of it, without the state: the HTTP clients do not render when that changes. */
export const ReauthRequestsContext = createContext<ReauthRequests>({
  startReauth: () => false,
  waitForReauth: () => Promise.resolve({ success: false }),
  noteUserAction: nothing,
  isClosedByUser: () => false,
})
