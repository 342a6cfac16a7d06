import { BottomTabBarHeightContext } from 'expo-router/js-tabs'
import { use } from 'react'

/** The height of the root tab bar; 0 on a screen outside the tabs. */
export const useTabBarHeight = (): number => use(BottomTabBarHeightContext) ?? 0
