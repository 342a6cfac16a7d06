import { useEffect, useRef } from 'react'
import { useLatest } from '@/utils/useLatest'
import { useLocalStorage } from '../browserStorage/useBrowserStorage'

/** Calls `onChange` when one logged-in user is replaced by another, but not on login or logout. */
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
