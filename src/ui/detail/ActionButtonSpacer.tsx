import { View } from 'react-native'
import { useFontScale } from '@/platform/accessibility'
import { useNewUI } from '@/session/access/useNewUI'

/** What the classic action bar covers at a screen's end. Large text may take a second line. */
const useActionButtonHeight = () => 80 * useFontScale()

/** Ends a scrolling content, so that its last row can come out from under `ActionButton`. */
export function ActionButtonSpacer() {
  const height = useActionButtonHeight()
  return useNewUI() ? null : <View testID="action-button-spacer" style={{ height }} />
}
