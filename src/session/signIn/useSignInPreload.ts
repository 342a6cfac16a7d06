/*
 * Ties one SignInPreload to the mounted hook: it watches while the user is signed out and takes
 * the page back whenever the screen is also focused.
 */
import { useIsFocused } from 'expo-router'
import { useEffect, useState } from 'react'
import { SignInPreload } from './SignInPreload'

export function useSignInPreload(isSignedOut: boolean) {
  const [isPreloading, setIsPreloading] = useState(false)
  const [preload] = useState(() => new SignInPreload(setIsPreloading))
  const isFocused = useIsFocused()

  // What watch returns becomes the effect's cleanup.
  useEffect(() => (isSignedOut ? preload.watch() : undefined), [isSignedOut, preload])
  useEffect(() => {
    if (isSignedOut && isFocused) preload.takeBack()
  }, [isSignedOut, isFocused, preload])

  return { isPreloading, handOverPage: preload.handOver }
}
