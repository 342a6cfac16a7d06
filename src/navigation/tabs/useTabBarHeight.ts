import { BottomTabBarHeightContext } from 'expo-router/js-tabs'
import { use } from 'react'
import { useNewUI } from '@/session/access/useNewUI'

/** The height of the tab bar below a tab's screen. 0 outside the tabs, and in the 2026 look, whose bar floats. */
export function useTabBarHeight(): number {
  const height = use(BottomTabBarHeightContext) ?? 0
  return useNewUI() ? 0 : height
}
