/*
 * Listens to the app's state and to Android window events only while the menu is open, but to the
 * removal of the screen at all times. `close` must therefore tolerate a call when nothing is open.
 */
import { useEffect, useEffectEvent } from 'react'
import { AppState } from 'react-native'
import { AndroidPrivacyScreenModule } from '@/security/privacy/AndroidPrivacyScreenModule'
import { useBeforeRemove } from '../modal/useBeforeRemove'

/** Closes an open menu when the app leaves the foreground or its screen is removed. */
export function useCloseOnLeaving(isOpen: boolean, close: () => void) {
  // Lets the listeners call the latest `close` without subscribing again on each render.
  const onLeave = useEffectEvent(close)

  useEffect(() => {
    if (!isOpen) return
    const subscriptions = [
      AppState.addEventListener('change', (state) => {
        if (state !== 'active') onLeave()
      }),
      AndroidPrivacyScreenModule?.addListener('onActivityPaused', () => onLeave()),
      AndroidPrivacyScreenModule?.addListener('onModalWindowFocusLost', () => onLeave()),
    ]
    return () => subscriptions.forEach((subscription) => subscription?.remove())
  }, [isOpen])

  useBeforeRemove(close)
}
