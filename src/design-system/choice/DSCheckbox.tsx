/*
 * Draws a checkbox whose state belongs to the caller: a press reports the opposite of `selected`,
 * and the box changes only when the new value comes back as a prop. Without a handler it is a
 * plain indicator, as in a checkbox row.
 */
import { Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { CheckIcon } from '../icons/icons'
import { useSemanticColors } from '../theme/useTheme'
import { dsSizes } from '../tokens2026/dsSizes'

export type DSCheckboxProps = {
  selected?: boolean
  onValueChange?: (selected: boolean) => void
  disabled?: boolean
  style?: StyleProp<ViewStyle>
  /**
   * Has no fallback, so a box that stands alone needs one; in a row, the row carries the name.
   */
  accessibilityLabel?: string
  testID?: string
}

const { padding } = dsSizes

export function DSCheckbox({
  selected = false,
  onValueChange,
  disabled = false,
  style,
  accessibilityLabel,
  testID = 'ds-checkbox',
}: DSCheckboxProps) {
  const { button, stroke } = useSemanticColors()
  // A box without a handler takes no presses and is announced as disabled, but only `disabled`
  // itself fades it.
  const isInteractive = !disabled && onValueChange !== undefined
  return (
    <Pressable
      accessibilityRole="checkbox"
      accessibilityLabel={accessibilityLabel}
      aria-checked={selected}
      aria-disabled={!isInteractive}
      disabled={!isInteractive}
      hitSlop={padding.spacing3}
      testID={testID}
      onPress={() => onValueChange?.(!selected)}
      style={({ pressed }) => [
        styles.box,
        selected
          ? { backgroundColor: button.primary.background.default }
          : { borderWidth: 1, borderColor: stroke.default.primary },
        pressed && isInteractive && styles.pressed,
        disabled && styles.disabled,
        style,
      ]}
    >
      {selected && <CheckIcon width={markSize} height={markSize} fill={button.primary.text.default} />}
    </Pressable>
  )
}

const size = padding.spacing5 + padding.spacing2 + padding.spacing1
/**
 * Read only while rendering, when the whole module has been evaluated, so it can stand below the
 * component.
 */
const markSize = padding.spacing3 + padding.spacing2 + padding.spacing1

const styles = StyleSheet.create({
  box: {
    width: size,
    height: size,
    borderRadius: padding.spacing3 - padding.spacing1 - padding.spacing1 / 4,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pressed: { opacity: 0.7 },
  disabled: { opacity: 0.4 },
})
