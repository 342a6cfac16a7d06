import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { spacing } from '@/design-system/theme/spacing'
import { TAB_BAR } from '@/design-system/tokens2026/constants'
import { useNewUI } from '@/session/access/useNewUI'
import { useIsCardholderOnlyUser } from '@/session/records/useSession'

const bottomOffset = 26

/** Placeholder: how much of the bottom of a screen the floating tab bar covers, 0 without one. */
export function useFloatingTabBarInset(): number {
  const hasFloatingBar = useNewUI()
  const isCardholderOnly = useIsCardholderOnlyUser()
  const { bottom } = useSafeAreaInsets()
  if (!hasFloatingBar || isCardholderOnly) return 0
  return TAB_BAR.PILL_HEIGHT + Math.max(bottomOffset, bottom - spacing(1))
}
