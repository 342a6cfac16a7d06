/*
 * Draws one option as a bordered box, with a pressable header and, while selected, extra content
 * below it. It keeps no selection of its own: the parent passes `selected` and changes it in
 * response to `onPress`.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { LumoPressable } from '@/design-system/modal/LumoPressable'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { selectedButtonProps } from '@/platform/accessibilityProps'

type BubbleProps = {
  title: ReactNode
  description: ReactNode
  /**
   * When false, the whole box is dimmed and the header takes no presses. Controls in
   * `selectedComponent` are not disabled by it, so the parent has to do that.
   */
  enabled: boolean
  selected: boolean
  /** Only blocks presses: the bubble looks the same. */
  interactionDisabled: boolean
  /**
   * Called without the press event, and also when the bubble is already selected.
   */
  onPress: () => void
  /** Shown while selected. Its controls are outside the button, so that a screen reader can reach them. */
  selectedComponent?: ReactNode
}

/** One of the ways to take a payment. */
export function Bubble({
  title,
  description,
  enabled,
  selected,
  interactionDisabled,
  onPress,
  selectedComponent,
}: BubbleProps) {
  const { isDark } = useTheme()
  // Besides the details below, the border color is what sets a selected bubble apart visually.
  const borderColor = wispColor(selected ? 'color.border.action.primary' : 'color.border', isDark)
  return (
    <View style={[styles.bubble, { borderColor }, !enabled && styles.disabled]}>
      <LumoPressable
        accessibilityRole="button"
        {...selectedButtonProps(selected)}
        disabled={!enabled || interactionDisabled}
        ios_pressedColor="color.background.action.secondary.pressed"
        onPress={() => onPress()}
        style={styles.button}
      >
        <LumoText typography="body.large.emphasized" color="color.text">
          {title}
        </LumoText>
        <LumoText typography="body.small" color="color.text.subdued">
          {description}
        </LumoText>
      </LumoPressable>
      {selected && selectedComponent ? <View style={styles.details}>{selectedComponent}</View> : null}
    </View>
  )
}

/**
 * `overflow: 'hidden'` clips the header's pressed color to the rounded corners.
 */
const styles = StyleSheet.create({
  bubble: { borderWidth: 1, borderRadius: 12, overflow: 'hidden' },
  disabled: { opacity: 0.4 },
  button: { padding: spacing(2), gap: spacing(0.25) },
  details: { paddingHorizontal: spacing(2), paddingBottom: spacing(2), gap: spacing(1.5) },
})
