import { BottomTabBarHeightContext } from 'expo-router/js-tabs'
import { use } from 'react'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { useFloatingTabBarInset } from '@/navigation/tabs/useFloatingTabBarInset'

/** How much of a list's end is covered: by the floating tab bar or, on a screen without any tab bar, by the phone's own. */
export function useListInset(): number {
  const floatingBar = useFloatingTabBarInset()
  const isAboveTabBar = use(BottomTabBarHeightContext) !== undefined
  const phoneBar = use(SafeAreaInsetsContext)?.bottom ?? 0
  return floatingBar || (isAboveTabBar ? 0 : phoneBar)
}
