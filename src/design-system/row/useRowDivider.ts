/*
 * Builds a hairline bottom border in the theme's secondary stroke colour, or yields `false`, which
 * React Native style arrays ignore.
 */
import { StyleSheet } from 'react-native'
import { useSemanticColors } from '../theme/useSemanticColors'

export function useRowDivider(showDivider: boolean) {
  const { stroke } = useSemanticColors()
  return (
    showDivider && {
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: stroke.default.secondary,
    }
  )
}
