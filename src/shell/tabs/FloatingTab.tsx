import type { BottomTabNavigationOptions } from 'expo-router/js-tabs'
import { Platform, StyleSheet, Text, View } from 'react-native'
import { LumoPressable } from '@/design-system/modal/LumoPressable'
import { useTheme } from '@/design-system/theme/useTheme'
import { NOTIFICATION_BADGE_COLOR, TAB_BAR, TYPE, TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { useSpotlightTarget } from '@/ui/screen/SpotlightTour/useSpotlightTarget'
import { getLabelMaxScale } from './tabBarGeometry'

const iconSize = 22

export type FloatingTabProps = {
  name: string
  options: BottomTabNavigationOptions
  isFocused: boolean
  /** Whether there is room for it. */
  hasLabel: boolean
  width: number
  onPressIn: () => void
  onPressOut: () => void
  onPress: () => void
  onLongPress: () => void
}

export function FloatingTab({ name, ...props }: FloatingTabProps) {
  if (name === 'search') return <SearchTab name={name} {...props} />
  return <Tab name={name} target={{ testID: `floating-tab-${name}` }} {...props} />
}

/** A target of the guided tour. */
function SearchTab(props: FloatingTabProps) {
  return <Tab target={useSpotlightTarget('global_search')} {...props} />
}

function getLabel({ tabBarLabel, title }: BottomTabNavigationOptions, name: string): string | null {
  if (typeof tabBarLabel === 'string') return tabBarLabel
  return tabBarLabel ? null : (title ?? name)
}

type TabProps = FloatingTabProps & {
  target: Partial<ReturnType<typeof useSpotlightTarget>>
}

function Tab({ name, options, isFocused, hasLabel, width, target, ...handlers }: TabProps) {
  const { theme } = useTheme()
  const color = isFocused ? TYPE[theme].defaultActive : TYPE[theme].defaultPrimary
  const label = getLabel(options, name)
  // The options are a new object after every navigation; the icon's function is not.
  const { tabBarIcon } = options
  return (
    <LumoPressable
      {...target}
      {...handlers}
      clipAndroidRipple
      role="tab"
      aria-selected={isFocused}
      accessibilityLabel={options.tabBarAccessibilityLabel}
      {...(label !== null && {
        accessibilityShowsLargeContentViewer: true,
        accessibilityLargeContentTitle: label,
      })}
      style={[styles.tab, { width }]}
    >
      <View>
        {tabBarIcon?.({ focused: isFocused, color, size: iconSize })}
        {name === 'notifications' && <View style={styles.badge} />}
      </View>
      {hasLabel && label !== null && (
        <Text
          adjustsFontSizeToFit
          minimumFontScale={0.8}
          testID={`floating-tab-${name}-label`}
          aria-hidden
          numberOfLines={1}
          maxFontSizeMultiplier={getLabelMaxScale(width)}
          style={[TYPOGRAPHY.tabBarLabel, styles.label, { color }]}
        >
          {label}
        </Text>
      )}
    </LumoPressable>
  )
}

const styles = StyleSheet.create({
  tab: {
    height: TAB_BAR.TAB_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    gap: TAB_BAR.ICON_LABEL_GAP,
    // It also clips the ripple. Fully round corners would cut off the ends of a wide label.
    borderRadius: dsSizes.borderRadius.medium,
    // A drag over the bar must neither select its labels nor scroll the page.
    ...Platform.select({ web: { userSelect: 'none', touchAction: 'none' } as object }),
  },
  // Text is clipped to its box, and the last letter overhangs it slightly.
  label: { paddingHorizontal: 1 },
  badge: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 8,
    height: 8,
    borderRadius: 4,
    backgroundColor: NOTIFICATION_BADGE_COLOR,
  },
})
