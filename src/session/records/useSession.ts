import { useContext, useMemo } from 'react'
import { isCardholderOnlyUser } from './isCardholderOnlyUser'
import { AuthActionsContext, SessionDataContext, SessionLoadingContext } from './sessionContexts'

export const useSessionData = () => useContext(SessionDataContext)
export const useAuthActions = () => useContext(AuthActionsContext)
export const useSessionLoading = () => useContext(SessionLoadingContext)

/** All session data, actions and loading state in one object, stable until one of them changes. */
export function useSession() {
  const data = useSessionData()
  const actions = useAuthActions()
  const loading = useSessionLoading()
  return useMemo(() => ({ ...data, ...actions, ...loading }), [data, actions, loading])
}

export const useUser = () => useSessionData().sessionInfo?.user ?? null

export const useHasUserRole = (role: string) => useUser()?.roles.includes(role) ?? false

export function useHasAnyUserRole(roles: readonly string[]): boolean {
  const user = useUser()
  return roles.some((role) => user?.roles.includes(role))
}

export const useIsCardholderOnlyUser = () => isCardholderOnlyUser(useUser())
