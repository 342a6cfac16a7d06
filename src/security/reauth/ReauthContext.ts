import { createContext, useContext } from 'react'

/** How the backend wants a person to prove who they are: by signing in again, or on a page that it runs. */
export type ReauthChallenge =
  | { kind: 'session'; scaResource?: string }
  | { kind: 'acf'; acfContext?: Record<string, unknown>; scaResource?: string; trigger?: string }

/** `secret`: the proof that the request which was refused sends along with its next try. */
export type ReauthResult = { success: boolean; secret?: string }

export type ReauthPresentation = { flowId: number; kind: 'acf' | 'classic' }

export type ReauthSnapshot = {
  live: boolean
  kind?: ReauthChallenge['kind']
  presentation: ReauthPresentation | null
  phaseBlocked: boolean
}

/** What the stack that holds the reauthentication's route tells of its moves. */
export type ReauthNavigationEvent = {
  type: string
  /** Of a transition: whether it closes its target. */
  closing?: boolean
  target?: string
  currentRouteKey?: string
  routes: readonly { key: string; name: string }[]
  navigatorKey: string
}

export type ReauthContextValue = {
  reauthenticating: boolean
  /** Answers at once. True only for the call that opened a new flow. */
  startReauth: (challenge: ReauthChallenge) => boolean
  challenge: ReauthChallenge | null
  /** The latest flow; 0 before the first. */
  flowId: number
  registerPresenter: () => () => void
  /** True once for each flow. */
  claimPresentation: (flowId: number) => boolean
  isFlowCurrent: (flowId: number) => boolean
  /** Stays true after the flow has ended, until another begins. */
  isLatestFlow: (flowId: number) => boolean
  completeReauth: (
    success: boolean,
    result?: { secret?: string; metadata?: unknown },
    flowId?: number,
  ) => void
  /** The live flow's result; a failure at once when none is live. */
  waitForReauth: () => Promise<ReauthResult>
  presentation: ReauthPresentation | null
  /** Of this moment; what is drawn may lag behind. */
  getReauthSnapshot: () => ReauthSnapshot
  beginAcfPresentation: (flowId: number) => void
  beginClassicPresentation: (flowId: number) => void
  bindAcfRoute: (flowId: number, navigatorKey: string, routeKey: string) => void
  attachReauthNavigator: (navigator: object) => void
  detachReauthNavigator: (navigator: object) => void
  reportReauthNavigation: (navigator: object, event: ReauthNavigationEvent) => void
  presentationBlocked: boolean
  setPresentationBlocked: (isBlocked: boolean) => void
  cancelReauth: () => void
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
  presentationBlocked: false,
  setPresentationBlocked: nothing,
  cancelReauth: nothing,
})

export const useReauthContext = () => useContext(ReauthContext)
