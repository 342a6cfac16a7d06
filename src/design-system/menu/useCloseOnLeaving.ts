import { NavigationContext } from 'expo-router/react-navigation'
import { useContext, useEffect, useEffectEvent } from 'react'
import { AppState } from 'react-native'
import { AndroidPrivacyScreenModule } from '@/security/privacy/AndroidPrivacyScreenModule'

/** An open menu must not lie over the app when people come back, nor outlive its screen. */
export function useCloseOnLeaving(isOpen: boolean, close: () => void) {
  const navigation = useContext(NavigationContext)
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

  useEffect(() => navigation?.addListener('beforeRemove', () => onLeave()), [navigation])
}
