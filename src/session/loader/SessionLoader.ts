/*
 * Loads the account of the signed-in user, publishes the session in a store and then adds the list
 * of other accounts in the background. `loadAccount` leads to `run`, which decides on merchant and
 * retries; `fetchAndApply` requests and publishes, and `fail` sorts out errors. As loads may
 * overlap, each is tracked by an object whose marks are checked again after waiting, and the last
 * applied id and token decide whether an answer still counts. The first load after launch also
 * passes through a queue shared by all instances.
 */
import type { RefObject } from 'react'
import { AppLogger } from '@/observability/AppLogger'
import { createStore } from '@/storage/createStore'
import { getErrorStatus } from '@/transport/errors/graphQLErrorKinds'
import { isApolloStoreResetInFlightError } from '@/transport/errors/storeResets'
import type { AccountHeaders } from '@/transport/http/AccountHeadersProvider'
import { getIncompatibleAppVersionSource } from '@/transport/http/incompatibleAppVersion'
import { navigateToUpdateRequired } from '@/transport/http/updateRequired'
import { ApolloError } from '@wisp/data/errors'
import { getDebugSettings, setDebugSettings } from '../access/debugSettings'
import { APIError } from '../records/APIError'
import { parseSessionInfo } from '../records/parseSessionInfo'
import type { OtherAccountsState, SessionFetchError } from '../records/sessionContexts'
import type { SessionInfo } from '../records/SessionInfo'
import { preserveKnownOtherAccounts } from './preserveKnownOtherAccounts'
import {
  classifySessionError,
  logSessionError,
  type SessionIdState,
  type SessionRequestPhase,
  toSessionFetchError,
} from './sessionErrors'
import { persistTestMode } from './testMode'
import type { AccountAnswer, FetchTillbookAccount } from './useFetchTillbookAccount'
import type { FetchOtherAccounts } from './useFetchMobileOtherAccounts'

export type SessionEvent =
  | { type: 'SESSION_LOADED' | 'SESSION_REFRESHED'; session: SessionInfo }
  | { type: 'SESSION_LOAD_FAILED'; error: SessionFetchError }

type AccountScope = { accountToken: string; liveMode: boolean }

export type SessionLoaderNeeds = {
  fetchTillbookAccount: FetchTillbookAccount
  fetchOtherAccounts: FetchOtherAccounts
  isLoggedIn: boolean
  isLoadingCredentials: boolean
  sessionIdState: SessionIdState
  accountHeadersRef: RefObject<AccountHeaders>
  setAccountHeaders: (headers: AccountHeaders) => void
  clearAccountHeaders: () => void
  onUnauthorized: () => void
  onSessionEvent?: ((event: SessionEvent) => void) | undefined
  /** Clears the cached data of the previous account. */
  forgetAccount: () => void
  /** Loads what screens show for an account before its data arrives. */
  prepareAccount: (scope: AccountScope) => Promise<void>
  initAccountPreferences: (account: SessionInfo['account']) => void
  /** The business that this user had open last, perhaps in an earlier run. */
  readLastBusiness: () => Promise<string | null>
  storeLastBusiness: (token: string) => void
  showError: (error: unknown) => void
  trackError: (error: SessionFetchError) => void
}

export type SessionLoaderState = {
  sessionInfo: SessionInfo | null
  isLoadingAccount: boolean
  lastSessionFetchError: SessionFetchError | null
  hasAttemptedInitialAccountLoad: boolean
  otherAccountsState: OtherAccountsState
}

/**
 * One attempt to load. The object is shared and changed in place: `abandonAll` marks it from
 * outside, and the code working on it reads the mark after each wait. A retry gets a new object
 * with a higher id.
 */
type Load = {
  id: number
  phase: SessionRequestPhase
  merchant: string | null
  /** Shows neither a loading state nor an error toast. */
  isSilent: boolean
  isAbandoned: boolean
  /** Applied, and still waiting for the list of other accounts. */
  isCompleting: boolean
}

/**
 * Loading starts as true, so that the time before the first load doesn't look like a finished load
 * without a session.
 */
const initialState: SessionLoaderState = {
  sessionInfo: null,
  isLoadingAccount: true,
  lastSessionFetchError: null,
  hasAttemptedInitialAccountLoad: false,
  otherAccountsState: 'loading',
}

/**
 * The same refusal is recognised in two forms: by this code on an APIError, and by the message on
 * other errors.
 */
const livemodeCode = 'livemode_request_from_testmode_merchant'
const livemodeMessage = 'Livemode request made from a test merchant'

/**
 * Loads the signed-in user's account. Loads may overlap: each gets an increasing id, and its response is applied unless
 * a later load was applied first. Abandoning a load only marks it; its requests continue and are ignored.
 */
export class SessionLoader {
  readonly store = createStore(initialState)
  /** When the latest load was applied, in milliseconds. */
  readonly lastLoadAccountTimeRef = { current: 0 }
  private issued = 0
  /**
   * Describes the load whose answer is in the store. Ids start at 1, so with 0 here any load may
   * be applied, and a null token means that there is no previous account to forget.
   */
  private applied = { id: 0, token: null as string | null }
  /**
   * The account that has been prepared and whose preferences are set up; further loads of the same
   * account skip that work.
   */
  private preparedToken: string | null = null
  /**
   * Holds loads until their list of other accounts is done too, so that `abandonAll` also reaches
   * those that have already shown their session.
   */
  private readonly running = new Set<Load>()

  constructor(private needs: SessionLoaderNeeds) {}

  /** Updates the dependencies, also for loads that are in flight. */
  connect(needs: SessionLoaderNeeds): void {
    this.needs = needs
  }

  readonly setIsLoadingAccount = (isLoadingAccount: boolean) => this.change({ isLoadingAccount })

  /** Abandons all loads in flight, so that none can restore a closed session. */
  readonly cancelInflight = () => {
    this.abandonAll()
    // Without this, the initial load of the next sign-in would wait for the abandoned one to end.
    initialLoads.forget()
  }

  /**
   * Each allowance covers one retry. A retry passes the same allowances on with the used one set
   * to false, so a load makes at most three retries, and outside the initial load at most two.
   */
  readonly loadAccount = (phase: SessionRequestPhase, merchantId?: string, { isSilent = false } = {}) =>
    this.run(phase, merchantId ?? null, {
      mayTurnToTestMode: true,
      mayRepeat: phase === 'initial_load',
      mayReopen: true,
      isSilent,
    })

  /** The first load after launch or sign-in. Only one runs at a time, even across provider instances. */
  readonly loadInitialAccount = () => {
    const { isLoadingCredentials, isLoggedIn } = this.needs
    if (isLoadingCredentials || !isLoggedIn) return
    this.change({ hasAttemptedInitialAccountLoad: true })
    // The load may start much later than this call, so `run` checks the credentials again.
    initialLoads.queue(() => this.loadAccount('initial_load'))
  }

  /** Resets the loader to its signed-out state. */
  readonly forgetSession = () => {
    this.cancelInflight()
    this.change({ sessionInfo: null, hasAttemptedInitialAccountLoad: false, otherAccountsState: 'loading' })
    // Going back to 0 can't let an old answer through, because the loads in flight were abandoned
    // above and `issued` keeps counting.
    this.applied = { id: 0, token: null }
    this.preparedToken = null
  }

  private abandonAll(): void {
    for (const load of this.running) load.isAbandoned = true
  }

  /**
   * Publishes only if at least one value differs by identity. Setting `isLoadingAccount` to false
   * twice notifies the subscribers once, whereas a newly built session object counts as a change
   * even with equal contents.
   */
  private change(changes: Partial<SessionLoaderState>): void {
    const state = this.store.getState()
    const next = { ...state, ...changes }
    const names = Object.keys(changes) as (keyof SessionLoaderState)[]
    if (names.some((name) => next[name] !== state[name])) this.store.set(next)
  }

  /**
   * Resolves to the session that it applied, or to undefined if the load was skipped, abandoned,
   * outdated or failed. Errors of the request are handled here and don't reach the caller.
   */
  private async run(
    phase: SessionRequestPhase,
    merchantId: string | null,
    may: { mayTurnToTestMode: boolean; mayRepeat: boolean; mayReopen: boolean; isSilent: boolean },
  ): Promise<SessionInfo | undefined> {
    // `sessionIdState` is read before the request, so that a failure is recorded with the state in
    // which the load began, even if `connect` replaces the dependencies meanwhile.
    const { isLoadingCredentials, isLoggedIn, sessionIdState } = this.needs
    if (isLoadingCredentials) {
      AppLogger.log(`[SessionLoader] loadAccount(${phase}): skipped, credentials still loading`)
      return undefined
    }
    if (!isLoggedIn) {
      AppLogger.log(`[SessionLoader] loadAccount(${phase}): skipped, not logged in`)
      this.change({ sessionInfo: null })
      this.applied.token = null
      this.needs.clearAccountHeaders()
      return undefined
    }
    // Must come before the new load is added to `running`, or it would abandon itself.
    if (phase === 'account_switch' || phase === 'testmode_refresh') this.abandonAll()
    // A merchant passed by the caller wins over the one in the headers. If both are absent, the
    // business opened last is tried.
    const merchant = merchantId ?? this.needs.accountHeadersRef.current.merchantId ?? null
    const isReopening = may.mayReopen && merchant === null
    const { isSilent } = may
    const load: Load = {
      id: ++this.issued,
      phase,
      merchant,
      isSilent,
      isAbandoned: false,
      isCompleting: false,
    }
    this.running.add(load)
    if (!isSilent) this.change({ isLoadingAccount: true })
    try {
      // Kept on the load, because the list of other accounts is later requested for the same
      // merchant.
      if (isReopening) load.merchant = await this.needs.readLastBusiness()
      // The `await` is needed: without it a rejection would bypass the catch below, and the
      // finally block would run before the load has ended.
      return await this.fetchAndApply(load)
    } catch (error) {
      // Comes before all retries, so that an abandoned load can't start again with a new id and
      // pass as a current one.
      if (load.isAbandoned) return undefined
      if (may.mayRepeat && isApolloStoreResetInFlightError(error)) {
        // Retry: if the initial load ended without a result, nothing would hide the splash screen.
        return await this.run(phase, merchantId, { ...may, mayRepeat: false })
      }
      // If test mode is already on, switching it on can't help, and the error is reported instead.
      if (may.mayTurnToTestMode && isLivemodeOfTestMerchant(error) && !getDebugSettings().testMode) {
        // Saving the setting takes time, so the load may have been abandoned when it ends; hence
        // the second look at the mark.
        if ((await persistTestMode(true)) && !load.isAbandoned) {
          return await this.run(phase, merchantId, { ...may, mayTurnToTestMode: false })
        }
        if (load.isAbandoned) return undefined
      }
      // The remembered business may no longer be open to the user. If 'acct_9' was remembered and
      // is answered with 404, the next attempt doesn't read it again and sends no merchant, unless
      // the headers name one by then.
      if (isReopening && load.merchant !== null && isBusinessRefused(error)) {
        return await this.run(phase, merchantId, { ...may, mayReopen: false })
      }
      this.fail(load, error, sessionIdState)
      return undefined
    } finally {
      // A completing load stays in the set until `completeOtherAccounts` has ended, which then
      // removes it.
      if (!load.isCompleting) this.running.delete(load)
      // An abandoned load leaves the loading state alone, since the switch that replaced it may
      // still be running.
      if (!load.isAbandoned && !isSilent) this.change({ isLoadingAccount: false })
    }
  }

  private async fetchAndApply(load: Load): Promise<SessionInfo | undefined> {
    if (getDebugSettings().failNextFetchAccount) {
      // Cleared before the throw, so that only one load fails.
      void setDebugSettings({ failNextFetchAccount: false })
      throw new Error('Fail next fetch account')
    }
    const answer = await this.needs.fetchTillbookAccount(load.merchant)
    if (load.isAbandoned) return undefined
    // The answer is parsed without a list of other accounts, which is fetched later. The current
    // session is passed along so that those already known don't vanish in the meantime.
    const session = preserveKnownOtherAccounts(parseSessionInfo(answer), this.store.getState().sessionInfo)
    const { account } = session
    // Example: loads 1 and 2 overlap and 2 is applied first. When 1 is answered, 2 > 1 holds and
    // its answer is dropped. A newer load that is still waiting or has failed doesn't block an
    // older one.
    if (this.applied.id > load.id) {
      AppLogger.log('[SessionContext] loadAccount: discarding stale response', {
        requestPhase: load.phase,
        sessionLoadId: load.id,
        latest: this.applied.id,
      })
      return undefined
    }
    const isNewAccount = account.token !== this.preparedToken
    if (isNewAccount) {
      const { testMode } = getDebugSettings()
      await this.needs.prepareAccount({ accountToken: account.token, liveMode: !testMode })
      // Preparing is a wait as well, so both checks are repeated. From here to the return nothing
      // is awaited, and no other load can come in between.
      if (load.isAbandoned || this.applied.id > load.id) return undefined
    }
    // In the same tick as the change: the new account's screens render at once and would show the old one's data.
    if (this.applied.token && this.applied.token !== account.token) this.needs.forgetAccount()
    this.applied = { id: load.id, token: account.token }
    // One change, because many screens read both the session and the loading state.
    const loading = load.isSilent ? {} : { isLoadingAccount: false }
    this.change({ sessionInfo: session, lastSessionFetchError: null, ...loading })
    const type = load.phase === 'initial_load' ? 'SESSION_LOADED' : 'SESSION_REFRESHED'
    this.needs.onSessionEvent?.({ type, session })
    if (isNewAccount) {
      // Set only now, so that an account whose load was dropped during its preparation is prepared
      // again the next time.
      this.preparedToken = account.token
      this.needs.initAccountPreferences(account)
      this.needs.storeLastBusiness(account.token)
    }
    // Later loads without a merchant of their own take this one from the headers and so stay on
    // the account.
    this.needs.setAccountHeaders({ merchantId: account.token, timezone: account.timezone })
    this.lastLoadAccountTimeRef.current = Date.now()
    // Set before `run` reaches its finally block, which would otherwise remove the load from
    // `running`.
    load.isCompleting = true
    // Not awaited, so the caller gets the session without waiting for the other accounts.
    void this.completeOtherAccounts(load, answer).finally(() => this.running.delete(load))
    return session
  }

  private fail(load: Load, error: unknown, sessionIdState: SessionIdState): void {
    const source = getIncompatibleAppVersionSource(error)
    // An outdated app leads to the update screen only: no error is stored, tracked or shown, and
    // the user stays signed in.
    if (source) {
      AppLogger.warn('Session fetch blocked by incompatible app version', { source })
      navigateToUpdateRequired(source)
      return
    }
    // A refresh cut off by a cache reset leaves the present state as it is. An initial load has
    // nothing to fall back on and must report the error.
    if (load.phase !== 'initial_load' && isApolloStoreResetInFlightError(error)) {
      AppLogger.log('[SessionLoader] ignored a store reset error', { request_phase: load.phase, error })
      return
    }
    const found = classifySessionError(error)
    logSessionError(found, load.phase, error)
    const record = toSessionFetchError(found, load.phase, sessionIdState)
    this.change({ lastSessionFetchError: record })
    this.needs.trackError(record)
    this.needs.onSessionEvent?.({ type: 'SESSION_LOAD_FAILED', error: record })
    // With no loaded session to fall back on, any authorization error means signing in again.
    const hasSession = load.phase !== 'initial_load' && this.store.getState().sessionInfo !== null
    // `isUnauthorized` ends the session in any case. An error that merely has the type
    // 'unauthorized' does so only without a session, so a refused refresh shows a toast and keeps
    // the account open.
    const isOver = found.isUnauthorized || (!hasSession && found.errorType === 'unauthorized')
    if (isOver) this.needs.onUnauthorized()
    else if (!load.isSilent) this.needs.showError(error)
  }

  /**
   * Fetches the other accounts and merges them into the session on screen. Failures end in the
   * state 'failed' and a log entry, not in a toast or a sign-out.
   */
  private async completeOtherAccounts(load: Load, answer: AccountAnswer): Promise<void> {
    // A list that has loaded once stays valid while it is refreshed, and if that fails.
    const turnTo = (otherAccountsState: OtherAccountsState) => {
      const isLoaded = this.store.getState().otherAccountsState === 'loaded'
      if (!isLoaded && !load.isAbandoned && this.applied.id === load.id) this.change({ otherAccountsState })
    }
    turnTo('loading')
    const complete = async () => {
      const { accounts, isComplete } = await this.needs.fetchOtherAccounts(load.merchant)
      if (load.isAbandoned) return
      const { sessionInfo } = this.store.getState()
      const loaded = parseSessionInfo(answer, accounts)
      // After a switch, or with a partial list, accounts already known are carried over. Otherwise
      // the new list replaces the old one, so that accounts no longer in it disappear.
      const mayLackSome = load.phase === 'account_switch' || !isComplete
      const { account, otherAccounts } = mayLackSome
        ? preserveKnownOtherAccounts(loaded, sessionInfo)
        : loaded
      const { token } = account
      // The session may have been replaced or closed during the fetch, so the load, its token and
      // the session in the store must all still agree.
      const isLatest = this.applied.id === load.id && this.applied.token === token
      if (!isLatest || sessionInfo?.account.token !== token) return
      // Built on the session in the store, not on the one parsed above, so that only the list
      // changes.
      const session = { ...sessionInfo, otherAccounts }
      this.change({ sessionInfo: session })
      turnTo(isComplete ? 'loaded' : 'failed')
      this.needs.onSessionEvent?.({ type: 'SESSION_REFRESHED', session })
    }
    const fields = (error: unknown) => ({ request_phase: load.phase, error })
    try {
      await complete()
    } catch (error) {
      if (load.isAbandoned) return
      if (!isApolloStoreResetInFlightError(error)) {
        AppLogger.warn('[SessionLoader] failed to fetch other accounts', fields(error))
        turnTo('failed')
        return
      }
      AppLogger.log('[SessionLoader] store reset during other accounts fetch, retrying', fields(error))
      // The second and last attempt. Whatever its error is, another cache reset included, the list
      // counts as failed.
      await complete().catch((again: unknown) => {
        if (load.isAbandoned) return
        AppLogger.warn('[SessionLoader] retry of other accounts fetch failed', fields(again))
        turnTo('failed')
      })
    }
  }
}

function isLivemodeOfTestMerchant(error: unknown): boolean {
  // For an APIError the code alone decides, whatever its message says.
  if (error instanceof APIError) return error.code === livemodeCode
  return error instanceof Error && error.message === livemodeMessage
}

/** The user may have been removed from it. */
const isBusinessRefused = (error: unknown) =>
  error instanceof ApolloError &&
  error.graphQLErrors.some((each) => [403, 404].includes(getErrorStatus(each) ?? 0))

/** Shared by all loaders, so that a remounted provider waits for the previous instance's load. */
const initialLoads = {
  current: null as Promise<unknown> | null,
  queue(start: () => Promise<unknown>) {
    // With nothing queued, the load starts at once; otherwise when the one before it has resolved.
    const next: Promise<unknown> = this.current ? this.current.then(start) : start()
    this.current = next
    void next.finally(() => {
      // Another load may have been queued meanwhile. If B waits behind A, the end of A must not
      // clear B, or a third would start beside it.
      if (this.current === next) this.current = null
    })
  },
  forget() {
    this.current = null
  },
}
