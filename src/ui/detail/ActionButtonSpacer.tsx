import { View } from 'react-native'
import { useFontScale } from '@/platform/accessibility'
import { useNewUI } from '@/session/access/useNewUI'

/** The height that the classic action bar covers. Scales with the font, since large text may wrap. */
const useActionButtonHeight = () => 80 * useFontScale()

/** Place at the end of scrolling content, so that the last row can scroll clear of `ActionButton`. */
export function ActionButtonSpacer() {
  const height = useActionButtonHeight()
  return useNewUI() ? null : <View testID="action-button-spacer" style={{ height }} />
}
