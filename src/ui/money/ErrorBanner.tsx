/*
 * Shows a message on a tinted band in one of two severities. `type` decides the colours, the glyph
 * and the icon's test ID together. The text is a polite live region, so a changed message is
 * announced without interrupting speech.
 */
import type { ReactNode } from 'react'
import { StyleSheet, type TextStyle, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { CancelCircleFilledIcon, WarningCircleIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'

export type ErrorBannerProps = {
  /** May hold a part that can be pressed. */
  message: ReactNode
  /**
   * Becomes part of colour names and is the key into `glyphs`, so another severity needs both.
   */
  type: 'critical' | 'attention'
  showIcon?: boolean
  textAlign?: TextStyle['textAlign']
}

const glyphs = { critical: CancelCircleFilledIcon, attention: WarningCircleIcon }

export function ErrorBanner({ message, type, showIcon = false, textAlign }: ErrorBannerProps) {
  const { isDark } = useTheme()
  // `as const` keeps the exact colour names as the type; without it this would widen to `string`.
  const color = `color.text.feedback.${type}.emphasized` as const
  const Glyph = glyphs[type]
  return (
    <View
      style={[
        styles.banner,
        { backgroundColor: wispColor(`color.feedback.${type}.25`, isDark) },
        !showIcon && styles.centered,
      ]}
    >
      {showIcon && (
        <View testID={`icon-${type}`} style={styles.glyph}>
          <Glyph width={spacing(2)} height={spacing(2)} fill={wispColor(color, isDark)} />
        </View>
      )}
      <LumoText
        accessibilityLiveRegion="polite"
        typography="label.medium"
        color={color}
        style={[styles.message, { textAlign }]}
      >
        {message}
      </LumoText>
    </View>
  )
}

/**
 * The glyph's box sits at the top of the row, so beside a message of several lines the icon stays
 * at the first.
 */
const styles = StyleSheet.create({
  banner: {
    alignSelf: 'stretch',
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: spacing(1),
    paddingHorizontal: spacing(1.5),
    paddingVertical: spacing(1),
    borderRadius: spacing(0.75),
  },
  centered: { justifyContent: 'center' },
  glyph: { height: spacing(2.5), justifyContent: 'center' },
  message: { flex: 1 },
})
