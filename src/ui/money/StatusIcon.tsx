/*
 * Draws a check or a cancel sign on a tinted disc, with colors resolved for the current light or
 * dark theme. The variant is a plain string, so an unforeseen one such as "pending" ends up as an
 * error, not as a success.
 */
import { StyleSheet, View } from 'react-native'
import { wispColor } from '@/design-system/classic/wispColor'
import { CancelIcon, CheckIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'

export type StatusIconProps = {
  /** Any value other than "success" shows the error icon. */
  variant: string
  /** The icon's size; the disc adds 2.5 spacing steps on each side. */
  size?: number
}

export function StatusIcon({ variant, size = spacing(3) }: StatusIconProps) {
  const { isDark } = useTheme()
  const isSuccess = variant === 'success'
  const Glyph = isSuccess ? CheckIcon : CancelIcon
  const disc = isSuccess ? 'color.hue.green.25' : 'color.feedback.critical.25'
  const sign = isSuccess ? 'color.hue.green.500' : 'color.hue.red.500'
  return (
    <View style={[styles.disc, { backgroundColor: wispColor(disc, isDark) }]}>
      <Glyph width={size} height={size} fill={wispColor(sign, isDark)} />
    </View>
  )
}

/**
 * A radius far beyond half the side is capped there, so the disc is round at whatever icon size.
 */
const styles = StyleSheet.create({
  disc: { padding: spacing(2.5), borderRadius: 9999 },
})
