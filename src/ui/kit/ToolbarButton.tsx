/*
 * A square icon button that fades while pressed or disabled, and also shrinks slightly while
 * pressed.
 */
import { Pressable, StyleSheet } from 'react-native'
import { wispColor } from '@/design-system/classic/wispColor'
import type { IconComponent } from '@/design-system/icons/createIcon'
import { useTheme } from '@/design-system/theme/useTheme'

type ToolbarButtonProps = {
  Icon: IconComponent
  /**
   * Not drawn: it is the accessibility label of a button that shows only an icon.
   */
  label: string
  onPress: () => void
  disabled?: boolean
  testID?: string
}

/** An icon button in the bar above or below a web page. */
export function ToolbarButton({ Icon, label, onPress, disabled = false, testID }: ToolbarButtonProps) {
  const { isDark } = useTheme()
  return (
    <Pressable
      testID={testID}
      accessibilityRole="button"
      accessibilityLabel={label}
      disabled={disabled}
      hitSlop={8}
      onPress={() => onPress()}
      style={({ pressed }) => [
        styles.button,
        (pressed || disabled) && styles.faded,
        pressed && styles.pressed,
      ]}
    >
      <Icon width={22} fill={wispColor('color.icon', isDark)} />
    </Pressable>
  )
}

/**
 * The 44 point square and the hit slop of 8 on each side give a touch area of 60 by 60, so buttons
 * less than 16 points apart have overlapping areas.
 */
const styles = StyleSheet.create({
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  faded: { opacity: 0.5 },
  pressed: { transform: [{ scale: 0.96 }] },
})
