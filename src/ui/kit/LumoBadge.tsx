/*
 * Renders a small bordered label whose type selects a feedback tone; the tone completes the names
 * of the border, background and text colours. Other view props go to the outer view, where the
 * caller's style is applied last.
 */
import { StyleSheet, View, type ViewProps } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { useTheme } from '@/design-system/theme/useTheme'

export type LumoBadgeType = 'neutral' | 'info' | 'positive' | 'warning' | 'negative' | 'urgent'

/** The badge that a feature hands to a row. */
export type BadgeSpec = { label: string; type: LumoBadgeType }

export type LumoBadgeProps = ViewProps & BadgeSpec

/**
 * The last part of the colour names: `positive` maps to `success`, so its border uses
 * `color.border.feedback.success`.
 */
const feedback = {
  neutral: 'neutral',
  info: 'info',
  positive: 'success',
  warning: 'attention',
  negative: 'critical',
  urgent: 'critical.emphasized',
} as const

export default function LumoBadge({ label, type, style, ...props }: LumoBadgeProps) {
  const { isDark } = useTheme()
  // A type outside the union can still arrive at run time. It has no tone, and the badge then
  // renders nothing.
  const tone: string | undefined = feedback[type]
  if (!tone) return null
  const frame = {
    borderColor: wispColor(`color.border.feedback.${tone}`, isDark),
    backgroundColor: wispColor(`color.background.feedback.${tone}`, isDark),
  }
  return (
    <View {...props} style={[styles.badge, frame, style]}>
      <LumoText
        typography="label.small.emphasized"
        style={{ color: wispColor(`color.text.onFeedback.${tone}`, isDark) }}
      >
        {label}
      </LumoText>
    </View>
  )
}

const styles = StyleSheet.create({
  badge: {
    flexGrow: 0,
    flexShrink: 0,
    paddingHorizontal: 6,
    paddingVertical: 1,
    borderWidth: 1,
    borderRadius: 4,
  },
})
