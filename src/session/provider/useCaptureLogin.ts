import { createContext, useContext, useEffect, useMemo, useRef } from 'react'

export type Login = { generation: number; isCurrent: () => boolean }

/** Returns the current login. The session provides a new function for each login. */
export const LoginLifetimeContext = createContext<() => Login>(() => ({
  generation: 0,
  isCurrent: () => true,
}))

/** For async work: captures the current login. Its `isCurrent` turns false on unmount or when the login changes. */
export function useCaptureLogin(): () => Login {
  const getLogin = useContext(LoginLifetimeContext)
  const isGone = useRef(false)
  useEffect(() => {
    isGone.current = false
    return () => void (isGone.current = true)
  }, [])

  // Memoized: callers restart their work when this function changes.
  return useMemo(
    () => () => {
      const login = getLogin()
      return { generation: login.generation, isCurrent: () => !isGone.current && login.isCurrent() }
    },
    [getLogin],
  )
}
