import { useContext } from 'react'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { useNewUI } from '@/session/access/useNewUI'
import { useIsCardholderOnlyUser } from '@/session/records/useSession'
import { FLOATING_TAB_BAR_HEIGHT, getFloatingTabBarBottomOffset } from './floatingTabBarMetrics'

/** How much of a screen's bottom the floating tab bar covers; 0 if there is no such bar. */
export function useFloatingTabBarInset(): number {
  const hasFloatingBar = useNewUI()
  const isCardholderOnly = useIsCardholderOnlyUser()
  const insets = useContext(SafeAreaInsetsContext)
  if (!hasFloatingBar || isCardholderOnly) return 0
  return FLOATING_TAB_BAR_HEIGHT + getFloatingTabBarBottomOffset(insets?.bottom)
}
