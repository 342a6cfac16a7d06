import { StyleSheet } from 'react-native'
import { useFontScale } from '@/platform/accessibility'
import { useSemanticColors } from '../theme/useTheme'

export function useRowDivider(showDivider: boolean) {
  const { stroke } = useSemanticColors()
  return (
    showDivider && {
      borderBottomWidth: StyleSheet.hairlineWidth,
      borderBottomColor: stroke.default.secondary,
    }
  )
}

export const ROW_LARGE_TEXT_SCALE = 1.3
export const ROW_XLARGE_TEXT_SCALE = 1.8

/** For the title of a header or a sheet: it does not scroll away, and shares its line with buttons. */
export const TITLE_MAX_FONT_SCALE = 1.5

/** Whether a row should stack its parts vertically because of the user's text size. */
export function useRowStacking() {
  const fontScale = useFontScale()
  return {
    fontScale,
    stackAccessories: fontScale >= ROW_LARGE_TEXT_SCALE,
    stackRow: fontScale >= ROW_XLARGE_TEXT_SCALE,
  }
}
