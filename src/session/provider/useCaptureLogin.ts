import { createContext, useContext, useEffect, useMemo, useRef } from 'react'

export type Login = { generation: number; isCurrent: () => boolean }

/** Tells who is signed in right now. The session gives it a new function for each new login. */
export const LoginLifetimeContext = createContext<() => Login>(() => ({
  generation: 0,
  isCurrent: () => true,
}))

/** For work that takes time: remembers the login it began under, and whether anyone still waits for it. */
export function useCaptureLogin(): () => Login {
  const getLogin = useContext(LoginLifetimeContext)
  const isGone = useRef(false)
  useEffect(() => {
    isGone.current = false
    return () => void (isGone.current = true)
  }, [])

  // Callers start work anew when this function changes.
  return useMemo(
    () => () => {
      const login = getLogin()
      return { generation: login.generation, isCurrent: () => !isGone.current && login.isCurrent() }
    },
    [getLogin],
  )
}
