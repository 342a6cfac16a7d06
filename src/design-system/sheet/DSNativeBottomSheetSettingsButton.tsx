/*
 * Draws a small icon button that leads from a sheet to the debug screen for bottom sheets.
 */
import { Pressable, StyleSheet } from 'react-native'
import { router } from '@/navigation/router'
import { wispColor } from '../classic/wispColor'
import { SettingsIcon } from '../icons/icons'
import { spacing } from '../theme/spacing'
import { useTheme } from '../theme/useTheme'

const size = 16

export function DSNativeBottomSheetSettingsButton({ onNavigate }: { onNavigate: () => void }) {
  const { isDark } = useTheme()
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel="Bottom sheet settings"
      hitSlop={spacing(1.5)}
      testID="dsNativeBottomSheetSettingsButton"
      onPress={() => {
        // Runs before the navigation so that the caller can first ask for its sheet to close; the
        // sheet is a modal and would otherwise cover the new screen.
        onNavigate()
        router.navigate('/settings/debug/designSandbox/bottomSheets')
      }}
      style={styles.button}
    >
      <SettingsIcon width={size} fill={wispColor('color.icon', isDark)} />
    </Pressable>
  )
}

const styles = StyleSheet.create({ button: { width: size, height: size } })
