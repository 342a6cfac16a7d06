import { useFocusEffect } from 'expo-router'
import { useCallback } from 'react'
import { router } from '@/navigation/router'
import { useIsCardholderOnlyUser } from '@/session/records/useSession'
import { homeHref } from './homeHref'

/** An address that leads nowhere leads home: to the one that is already there, if there is one. */
export function SignedInNotFound() {
  const home = homeHref(useIsCardholderOnlyUser())
  // A new function would run the effect again.
  useFocusEffect(useCallback(() => router.dismissTo(home), [home]))
  return null
}
