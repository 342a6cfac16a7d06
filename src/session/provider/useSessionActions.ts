import type { ApolloClient } from '@apollo/client'
import { useEffect, useState } from 'react'
import { getPersistedIntent } from '@/navigation/deepLinks/deepLinkIntentStore'
import { AppLogger } from '@/observability/AppLogger'
import type { useAccountHeaders } from '@/transport/http/AccountHeadersProvider'
import { useLatest } from '@/utils/useLatest'
import { lastBusinessStorage } from '../loader/lastBusinessStorage'
import type { SessionLoader } from '../loader/SessionLoader'
import { persistTestMode } from '../loader/testMode'
import type { AppDispatch } from '../phase/AppAction'
import type { AuthActions, Environment, TestModeOptions } from '../records/sessionContexts'
import type { AccountListEntry } from '../records/SessionInfo'
import { changeTestMode } from '../switching/changeTestMode'
import { createTurns } from '../switching/createTurns'
import { routeToHome } from '../switching/routeToHome'
import type { SwitchAccountOptions } from '../switching/switchAccount'
import { useSwitchAccount } from '../switching/useSwitchAccount'
import { useSwitchMerchant } from '../switching/useSwitchMerchant'
import { resetSessionState, type SessionChange } from './sessionResets'
import type { Login } from './useCaptureLogin'
import type { useCredentials } from './useCredentials'
import type { useNativeSync } from './useNativeSync'
import { useRefetchActive } from './useRefetchActive'
import { useSignOut } from './useSignOut'

type Parts = {
  loader: SessionLoader
  client: ApolloClient
  credentials: ReturnType<typeof useCredentials>
  headers: ReturnType<typeof useAccountHeaders>
  marks: ReturnType<typeof useNativeSync>
  clearData: (change?: SessionChange) => Promise<void>
  getLogin: () => Login
  beginGeneration: () => void
  dispatch: AppDispatch
}

/** What screens can do to the session. The functions keep their identity for the life of the provider. */
export function useSessionActions(parts: Parts) {
  const { loader, client, headers, marks, dispatch } = parts
  const latest = useLatest(parts)
  const getSession = () => loader.store.getState().sessionInfo
  const [{ takeTurn, followPhase }] = useState(createTurns)

  /** Clears the cache in the same tick as the change, so that the new mode never renders the old mode's data. */
  const changeMode = async (testMode: boolean) => {
    const isStored = persistTestMode(testMode)
    await latest.current.clearData('modeSwitch')
    return isStored
  }

  const { isSigningOut, signOut, whenClean } = useSignOut({
    ...marks,
    cancelInflight: loader.cancelInflight,
    setIsLoadingAccount: loader.setIsLoadingAccount,
    clearData: () => parts.clearData(),
    forgetSession: loader.forgetSession,
    clearAccountHeaders: headers.clearAccountHeaders,
    onSignedOut: () => dispatch({ type: 'SIGN_OUT_COMPLETE' }),
  })

  const switchMerchant = useSwitchMerchant()
  const { switchAccount, isSwitchingAccount, switchingToAccount } = useSwitchAccount(
    {
      ...marks,
      loadAccount: loader.loadAccount,
      switchMerchant,
      getSession,
      persistTestMode: changeMode,
      refetchActive: useRefetchActive(client),
      dispatch,
      routeToHome,
    },
    parts.getLogin().generation,
  )

  const isSwitching = useLatest(isSwitchingAccount)

  const [actions] = useState(() => {
    // A change that is still queued when the user signs out is dropped.
    const duringLogin = <Result>(change: (login: Login) => Promise<Result>) => {
      const login = latest.current.getLogin()
      return takeTurn(async () => (login.isCurrent() ? change(login) : undefined))
    }
    const setTestMode = (testMode: boolean, { environmentTarget }: TestModeOptions = {}) =>
      duringLogin(async (login) => {
        const session = await changeTestMode(testMode, environmentTarget, {
          isSignedIn: login.isCurrent,
          getSession,
          cancelInflight: loader.cancelInflight,
          persistTestMode: changeMode,
          loadAccount: loader.loadAccount,
          dispatch: (event) => latest.current.dispatch(event),
        })
        // A detail screen of the other mode would keep its old data. A pending link leaves it by itself, and going
        // home could undo that link's navigation.
        if (session && !getPersistedIntent()) routeToHome(session.user)
        return session
      })
    const startSwitch = (merchantId: string, options?: SwitchAccountOptions) =>
      duringLogin((login) => switchAccount(login, merchantId, options))

    // Web pages follow the business of the server's session. The password form begins a new session, in a business of the
    // server's choice, and a switch that lost its connection may have moved the server but not the app.
    let alignedSession: string | null = null
    const tellServer = (told?: string): Promise<void> =>
      duringLogin(async () => {
        const business = getSession()?.account.token
        if (!business || business === told) return
        // Not awaited: the next switch must not wait for a slow response. It may overtake this request, so look again.
        void switchMerchant(business)
          .catch((error: unknown) => AppLogger.warn('Failed to tell the server the open business:', error))
          .then(() => tellServer(business))
      })
    const alignServer = (sessionId: string) => {
      if (sessionId === alignedSession) return
      alignedSession = sessionId
      void tellServer()
    }

    const auth: AuthActions = {
      async signIn(sessionApiKey, sessionId, authToken, { postSignInRoute } = {}) {
        // Otherwise the previous user's cleanup would also delete the new credentials.
        await whenClean()
        // Still there if the app was closed during the previous user's sign-out.
        await lastBusinessStorage
          .remove()
          .catch((error: unknown) => AppLogger.warn('Failed to forget the last business:', error))
        alignedSession = sessionId
        // A late response for the previous user may have queued a reauthentication prompt.
        resetSessionState('signOut')
        latest.current.beginGeneration()
        latest.current.credentials.setCredentials(sessionApiKey, sessionId, authToken)
        latest.current.marks.markForLoginAttribution()
        latest.current.dispatch({ type: 'SIGN_IN_COMPLETE', postSignInRoute })
      },
      signOut(options) {
        latest.current.beginGeneration()
        return signOut(options)
      },
      switchAccount: startSwitch,
      async switchEnvironment(environment) {
        const environmentTarget = toAccountEntry(environment)
        const targetTestMode = environment.kind !== 'live'
        const login = latest.current.getLogin()
        const isSameBusiness = getSession()?.account.token === environment.merchantId
        const session = isSameBusiness
          ? await setTestMode(targetTestMode, { environmentTarget })
          : await startSwitch(environment.merchantId, { environmentTarget, targetTestMode })
        if (!session && login.isCurrent()) throw new Error('Failed to switch environment')
      },
      async refreshAccount(options) {
        await loader.loadAccount('manual_refresh', undefined, options)
      },
      loadInitialAccount: loader.loadInitialAccount,
    }
    return {
      auth,
      alignServer,
      setTestMode: async (testMode: boolean, options?: TestModeOptions) =>
        isSwitching.current && !options?.skipSwitchingGuard ? undefined : setTestMode(testMode, options),
    }
  })

  const { sessionId } = parts.credentials
  const hasSeveralBusinesses = loader.store.useSelector(
    ({ sessionInfo }) => (sessionInfo?.otherAccounts.length ?? 0) > 1,
  )
  useEffect(() => {
    if (sessionId && hasSeveralBusinesses) actions.alignServer(sessionId)
  }, [actions, hasSeveralBusinesses, sessionId])

  return {
    actions: actions.auth,
    setTestMode: actions.setTestMode,
    followPhase,
    isSigningOut,
    isSwitchingAccount,
    switchingToAccount,
  }
}

const toAccountEntry = (environment: Environment): AccountListEntry => ({
  token: environment.merchantId,
  nickname: environment.name,
  icon: environment.icon,
  test_mode_only: environment.kind === 'sandbox',
})
