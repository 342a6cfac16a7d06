import { useEffect, useRef } from 'react'
import { useLatest } from '@/utils/useLatest'
import { useLocalStorage } from '../browserStorage/useBrowserStorage'

/** Calls back when one logged-in user takes another's place, not when somebody logs in or out. */
export function useOnChangedUser(onChange: () => void): void {
  const [user] = useLocalStorage('logged_user')
  const previous = useRef(user)
  const latest = useLatest(onChange)
  useEffect(() => {
    const before = previous.current
    previous.current = user
    if (before && user && before !== user) latest.current()
  }, [user, latest])
}
