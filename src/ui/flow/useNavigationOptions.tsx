import { useNavigation } from 'expo-router'
import { useLayoutEffect } from 'react'
import { useLeaveGuard } from '@/navigation/useLeaveGuard'
import HeaderCloseButton from './HeaderCloseButton'

export type NavigationOptions = {
  title?: string
  /** If set, the header shows a close button. */
  onClose?: (() => void) | undefined
  headerBackVisible?: boolean
  gestureEnabled?: boolean
  /** While true, the screen cannot be left. */
  preventRemove?: boolean
}

export function useNavigationOptions({
  title = '',
  onClose,
  headerBackVisible = true,
  gestureEnabled = true,
  preventRemove = false,
}: NavigationOptions): void {
  const navigation = useNavigation()
  useLeaveGuard(preventRemove)

  useLayoutEffect(() => {
    const renderClose = (disabled: boolean) =>
      onClose && { headerRight: () => <HeaderCloseButton onPress={onClose} disabled={disabled} /> }
    navigation.setOptions({ title, headerBackVisible, gestureEnabled, ...renderClose(preventRemove) })
    // What replaces this content, such as an error, can be left again.
    return preventRemove
      ? () => navigation.setOptions({ gestureEnabled: true, ...renderClose(false) })
      : undefined
  }, [navigation, title, onClose, headerBackVisible, gestureEnabled, preventRemove])

  // The browser's header ignores `headerBackVisible`.
  useLayoutEffect(() => {
    if (headerBackVisible) return undefined
    navigation.setOptions({ headerLeft: () => null })
    return () => navigation.setOptions({ headerLeft: undefined })
  }, [navigation, headerBackVisible])
}
