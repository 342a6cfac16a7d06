import { createContext } from 'react'
import type { AccountListEntry, SessionInfo } from './SessionInfo'

/** An environment: the live account, one of its sandboxes, or its legacy test mode. */
export type Environment = {
  kind: 'live' | 'sandbox' | 'legacy_testmode'
  workspaceId: string
  merchantId: string
  name: string
  icon?: string | null | undefined
  organizationName?: string | undefined
}

export type SessionData = { sessionInfo: SessionInfo | null }

export type SignInOptions = { postSignInRoute?: 'activation' }

export type SignOutOptions = {
  /** The server has already been asked to end the session. */
  hasToldServer?: boolean
}

export type AuthActions = {
  signIn: (
    sessionApiKey: string,
    sessionId: string,
    authToken?: string,
    options?: SignInOptions,
  ) => Promise<void>
  signOut: (options?: SignOutOptions) => Promise<void>
  switchAccount: (
    merchantId: string,
    options?: { skipRouteToHome?: boolean },
  ) => Promise<SessionInfo | undefined>
  switchEnvironment: (environment: Environment) => Promise<void>
  /** A silent refresh shows neither a loading state nor an error toast. */
  refreshAccount: (options?: { isSilent?: boolean }) => Promise<void>
  loadInitialAccount: () => void
}

/** A failed session load, safe to log. The field names are those of its analytics event. */
export type SessionFetchError = {
  error_type:
    'validation_error' | 'unauthorized' | 'rate_limited' | 'server_error' | 'network_error' | 'unknown'
  failure_source: 'request_error' | 'feature_flag_contract' | 'response_validation' | 'unknown'
  request_phase: 'initial_load' | 'account_switch' | 'manual_refresh' | 'foreground_refresh'
  field_name?: string | undefined
  http_status?: number | undefined
  error_code?: string | undefined
  error_message: string
  session_id_state: 'absent' | 'empty' | 'present'
}

export type TestModeOptions = {
  /** During an account switch the change is dropped; with this it runs as soon as the switch has ended. */
  skipSwitchingGuard?: boolean
  /** The target environment, whose name the transition overlay shows. */
  environmentTarget?: AccountListEntry
}

/** Of the list in `otherAccounts`, which at first has only the current account. */
export type OtherAccountsState = 'loading' | 'loaded' | 'failed'

export type SessionLoading = {
  isLoggedIn: boolean
  isSigningOut: boolean
  isLoadingCredentials: boolean
  isLoadingAccount: boolean
  isSwitchingAccount: boolean
  switchingToAccount: AccountListEntry | Environment | null
  testMode: boolean
  /** Resolves with the reloaded session, or with undefined when the mode did not change. */
  setTestMode: (testMode: boolean, options?: TestModeOptions) => Promise<SessionInfo | undefined>
  lastSessionFetchError: SessionFetchError | null
  hasAttemptedInitialAccountLoad: boolean
  otherAccountsState: OtherAccountsState
}

const nothing = () => Promise.resolve()

export const SessionDataContext = createContext<SessionData>({ sessionInfo: null })

export const AuthActionsContext = createContext<AuthActions>({
  signIn: nothing,
  signOut: nothing,
  switchAccount: () => Promise.resolve(undefined),
  switchEnvironment: nothing,
  refreshAccount: nothing,
  loadInitialAccount: () => undefined,
})

export const SessionLoadingContext = createContext<SessionLoading>({
  isLoggedIn: false,
  isSigningOut: false,
  isLoadingCredentials: false,
  isLoadingAccount: false,
  isSwitchingAccount: false,
  switchingToAccount: null,
  testMode: false,
  setTestMode: () => Promise.resolve(undefined),
  lastSessionFetchError: null,
  hasAttemptedInitialAccountLoad: false,
  otherAccountsState: 'loading',
})
