/*
 * Binds one `SessionLoader` to React. The hook gathers what the loader needs from other features,
 * hands it over afresh after every render, and returns the loader's state along with the loader
 * itself. Effects then drive it: they start the first load once credentials are there, forget the
 * session when the user is logged out, and cancel running work on unmount. The loader outlives
 * renders, so it must reach these functions through `connect` and not keep those of the first
 * render.
 */
import { useEffect, useInsertionEffect, useState } from 'react'
import { useAnalytics } from '@/analytics/useAnalytics'
import { initAccountPreferences } from '@/charts/preferences/initAccountPreferences'
import showToast from '@/design-system/toast/showToast'
import { AppLogger } from '@/observability/AppLogger'
import { useGetErrorMessage } from '@/transport/errors/useGetErrorMessage'
import { loadBalancesTitleCache } from '../balancesTitle/loadBalancesTitleCache'
import { lastBusinessStorage } from './lastBusinessStorage'
import { SessionLoader, type SessionLoaderNeeds } from './SessionLoader'
import { useFetchMobileOtherAccounts } from './useFetchMobileOtherAccounts'
import { useFetchTillbookAccount } from './useFetchTillbookAccount'

type Provided = 'fetchTillbookAccount' | 'fetchOtherAccounts' | 'showError' | 'trackError'
type FromFeatures = 'prepareAccount' | 'initAccountPreferences' | 'readLastBusiness' | 'storeLastBusiness'

type Options = Omit<SessionLoaderNeeds, Provided | FromFeatures> & {
  /** Loads as soon as there are credentials, rather than on request. */
  autoStartInitialAccountLoad?: boolean
}

export function useSessionLoader({ autoStartInitialAccountLoad = true, ...options }: Options) {
  const { isLoggedIn, isLoadingCredentials } = options
  const getErrorMessage = useGetErrorMessage()
  const { track } = useAnalytics()
  const needs: SessionLoaderNeeds = {
    ...options,
    fetchTillbookAccount: useFetchTillbookAccount(),
    fetchOtherAccounts: useFetchMobileOtherAccounts(),
    prepareAccount: loadBalancesTitleCache,
    initAccountPreferences: (account) => void initAccountPreferences(account),
    readLastBusiness: () => lastBusinessStorage.read(null),
    storeLastBusiness: (token) =>
      void lastBusinessStorage
        .update(token)
        .catch((error: unknown) => AppLogger.warn('[SessionLoader] failed to store the business', error)),
    trackError: (error) => void track('session_fetch_error', error),
    showError: (error) => {
      const text = getErrorMessage(error)
      if (text) showToast('error', text)
    },
  }
  const [loader] = useState(() => new SessionLoader(needs))
  // Runs before all other effects: children start loads in theirs, and those must see the current credentials.
  useInsertionEffect(() => loader.connect(needs))

  // The method itself is the clean-up, called without its object, so it must not depend on `this`.
  useEffect(() => loader.cancelInflight, [loader])
  useEffect(() => {
    if (!isLoggedIn) loader.forgetSession()
  }, [isLoggedIn, loader])

  const state = loader.store.useSelector((all) => all)
  const shouldStart = autoStartInitialAccountLoad && isLoggedIn && !isLoadingCredentials
  // The flag keeps renders from starting the load again, even after a failure. Once it is reset
  // while the user is logged in, the load starts again by itself.
  useEffect(() => {
    if (shouldStart && !state.hasAttemptedInitialAccountLoad) loader.loadInitialAccount()
  }, [shouldStart, state.hasAttemptedInitialAccountLoad, loader])

  return { ...state, loader }
}
