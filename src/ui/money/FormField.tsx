/*
 * Lays out a form field: a label, a row with the content and something trailing, and an error
 * below. With `onPress` the whole row is a button, without it a plain view in the same style. An
 * error fades in and is announced politely.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { LumoPressable } from '@/design-system/modal/LumoPressable'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { AnimatedLayout } from '@/ui/kit/AnimatedLayout'

export type FormFieldProps = {
  /**
   * An empty string counts as no label, and likewise for `error`.
   */
  label?: string
  /** A text input, a value, the current choice of a picker. */
  children?: ReactNode
  /**
   * Keeps its own width at the end of the row, as the content takes up the rest. It lies inside
   * the button when there is one.
   */
  trailing?: ReactNode
  error?: string
  transparent?: boolean
  /**
   * Without it `disabled` has no effect.
   */
  onPress?: () => void
  /** Only blocks presses: the field looks the same. */
  disabled?: boolean
}

export function FormField({
  label,
  children,
  trailing,
  error,
  transparent = false,
  onPress,
  disabled = false,
}: FormFieldProps) {
  const { isDark } = useTheme()
  const rowStyle = [
    styles.row,
    transparent ? styles.transparent : { backgroundColor: wispColor('color.background.offset', isDark) },
  ]
  // Shared by both branches below. If `onPress` appears or goes away, the wrapper changes its type
  // and React mounts the children anew, so a text input would lose its focus.
  const content = (
    <>
      <View style={styles.content}>{children}</View>
      {trailing}
    </>
  )
  return (
    <View style={styles.field}>
      {label ? (
        <LumoText typography="heading.small" color="color.text">
          {label}
        </LumoText>
      ) : null}
      <View style={styles.group}>
        {onPress ? (
          <LumoPressable
            accessibilityRole="button"
            disabled={disabled}
            ios_pressedColor={
              transparent ? 'color.background.action.secondary.pressed' : 'color.background.form.pressed'
            }
            onPress={() => onPress()}
            style={rowStyle}
          >
            {content}
          </LumoPressable>
        ) : (
          <View style={rowStyle}>{content}</View>
        )}
        {error ? (
          <AnimatedLayout fade>
            <LumoText
              accessibilityLiveRegion="polite"
              typography="label.small"
              color="color.text.feedback.critical"
            >
              {error}
            </LumoText>
          </AnimatedLayout>
        ) : null}
      </View>
    </View>
  )
}

/**
 * In `transparent`, `paddingHorizontal` wins over the row's `padding`: the sides drop to 0 and the
 * vertical padding stays.
 */
const styles = StyleSheet.create({
  field: { gap: spacing(2) },
  group: { gap: spacing(1) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing(1.5),
    padding: spacing(1.5),
    borderRadius: spacing(0.75),
  },
  transparent: { backgroundColor: 'transparent', paddingHorizontal: 0 },
  content: { flex: 1 },
})
