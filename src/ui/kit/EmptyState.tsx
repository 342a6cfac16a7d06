/*
 * Draws a dashed, tinted box with one centred line of subdued text, taking its colours from the
 * current theme.
 */
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'

/** Shown instead of an empty section within a screen. */
export function EmptyState({ text, testID }: { text: string; testID?: string }) {
  const { isDark } = useTheme()
  // These colours depend on the theme and are worked out on render, apart from the static styles.
  const frame = {
    borderColor: wispColor('color.border', isDark),
    backgroundColor: wispColor('color.background.offset', isDark),
  }
  return (
    <View testID={testID} style={[styles.box, frame]}>
      <LumoText typography="body.medium" color="color.text.subdued" style={styles.text}>
        {text}
      </LumoText>
    </View>
  )
}

/**
 * The box grows with its parent, and the minimum height keeps it visible when there is no spare
 * room.
 */
const styles = StyleSheet.create({
  box: {
    flex: 1,
    minHeight: spacing(21),
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderStyle: 'dashed',
    borderRadius: spacing(2),
  },
  text: { margin: spacing(4), textAlign: 'center' },
})
