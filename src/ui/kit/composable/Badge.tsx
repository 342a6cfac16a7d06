/*
 * Draws a small tinted tag whose parts agree on their colour without being passed it. The
 * container styles its own box from the variant and puts that variant into a context, which the
 * icon and the text read to look up their foreground. Box and foreground colours come from the
 * same themed table, so a new variant needs an entry in both halves of it.
 */
import { createContext, type ReactNode, useContext } from 'react'
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import type { IconComponent } from '@/design-system/icons/createIcon'
import { spacing } from '@/design-system/theme/spacing'
import { getThemeStyles, useThemeStyles } from '@/design-system/theme/useThemeStyles'

export type BadgeVariant = 'default' | 'new' | 'info' | 'warning' | 'positive' | 'negative' | 'urgent'

/**
 * The default lets an icon or text drawn outside a `Badge` fall back to the neutral foreground.
 */
const BadgeContext = createContext<BadgeVariant>('default')

type BadgeProps = {
  variant?: BadgeVariant
  style?: StyleProp<ViewStyle>
  testID?: string
  children?: ReactNode
}

/** A tinted tag composed of a `BadgeIcon` and a `BadgeText`, which take its colour. */
export function Badge({ variant = 'default', style, testID, children }: BadgeProps) {
  const { boxes } = useThemeStyles(themes)
  return (
    <BadgeContext value={variant}>
      <View testID={testID} style={[styles.badge, boxes[variant], style]}>
        {children}
      </View>
    </BadgeContext>
  )
}

export function BadgeText({ children, style }: { children?: ReactNode; style?: StyleProp<TextStyle> }) {
  const color = useForeground()
  return (
    <LumoText
      typography="label.small.emphasized"
      color="color.text"
      numberOfLines={1}
      style={[styles.text, { color }, style]}
    >
      {children}
    </LumoText>
  )
}

export function BadgeIcon({ icon: Icon }: { icon: IconComponent }) {
  return <Icon width={spacing(1.5)} height={spacing(1.5)} fill={useForeground()} />
}

/**
 * Must be called inside a component, as it reads both the theme and the nearest `Badge`.
 */
function useForeground(): string {
  const { foregrounds } = useThemeStyles(themes)
  const variant = useContext(BadgeContext)
  return foregrounds[variant] ?? foregrounds.default
}

/**
 * `urgent` has no entry here because it is a solid tag rather than a tint; its styles are written
 * out by hand below.
 */
const ramps = {
  default: 'color.neutral',
  new: 'color.brand',
  info: 'color.feedback.info',
  warning: 'color.feedback.attention',
  positive: 'color.feedback.success',
  negative: 'color.feedback.critical',
} as const

const themes = getThemeStyles((isDark) => {
  // Builds one value per ramp, so each tinted variant uses the same steps. For `warning`, the ramp
  // `color.feedback.attention` gives a `.25` background, a `.100` border and a `.600` foreground.
  const ofEach = <T,>(pick: (ramp: (typeof ramps)[keyof typeof ramps]) => T) => ({
    default: pick(ramps.default),
    new: pick(ramps.new),
    info: pick(ramps.info),
    warning: pick(ramps.warning),
    positive: pick(ramps.positive),
    negative: pick(ramps.negative),
  })
  return {
    boxes: {
      ...ofEach((ramp) => ({
        borderWidth: 1,
        backgroundColor: wispColor(`${ramp}.25`, isDark),
        borderColor: wispColor(`${ramp}.100`, isDark),
      })),
      urgent: { backgroundColor: wispColor('color.feedback.critical.500', isDark) },
    },
    foregrounds: {
      ...ofEach((ramp) => wispColor(`${ramp}.600`, isDark)),
      urgent: wispColor('color.neutral.0', isDark),
    },
  }
})

const styles = StyleSheet.create({
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(0.5),
    paddingHorizontal: spacing(1),
    paddingVertical: spacing(0.25),
    borderRadius: spacing(0.75),
  },
  text: { lineHeight: 20 },
})
