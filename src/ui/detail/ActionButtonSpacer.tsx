import { View } from 'react-native'
import { useNewUI } from '@/session/access/useNewUI'
import { useActionButtonHeight } from './useActionButtonHeight'

/** Ends a scrolling content, so that its last row can come out from under `ActionButton`. */
export function ActionButtonSpacer() {
  const height = useActionButtonHeight()
  return useNewUI() ? null : <View testID="action-button-spacer" style={{ height }} />
}
