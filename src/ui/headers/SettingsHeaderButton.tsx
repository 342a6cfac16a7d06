/*
 * Shows the current account's icon as a header button with two destinations, settings and the
 * account switcher. The label, accessibility actions and margin are built once in a shared set of
 * props, which then goes to one of two hosts. Internal users get a gesture detector with an extra
 * double tap for the feature flags; other users get a plain pressable. Screen reader actions
 * bypass the gestures and call the same navigation functions.
 */
import type { AccessibilityActionEvent, StyleProp, ViewProps, ViewStyle } from 'react-native'
import { Gesture, GestureDetector } from 'react-native-gesture-handler'
import Animated from 'react-native-reanimated'
import { LumoPressable } from '@/design-system/modal/LumoPressable'
import { spacing } from '@/design-system/theme/spacing'
import { router } from '@/navigation/router'
import { getActivateAction, labelAndValueProps } from '@/platform/accessibilityProps'
import { useIsInternal } from '@/session/records/useIsInternal'
import { useIntl } from '@wisp/intl'
import { MerchantIcon, type MerchantIconProps } from './MerchantIcon'
import { settingsMessages } from './settingsMessages'

type SettingsHeaderButtonProps = Pick<MerchantIconProps, 'size'> & {
  /**
   * The nickname may be missing, in which case the button keeps its label and has no accessibility
   * value.
   */
  account?: (MerchantIconProps['account'] & { nickname?: string | null | undefined }) | null | undefined
  iconBackgroundColor?: string
  variant?: 'default' | 'search'
  style?: StyleProp<ViewStyle>
}

const openSettings = () => router.push('/(signedIn)/settings')
const openAccounts = () => router.push('/(signedIn)/settings/accountSwitcher')
const openFlags = () => router.push('/(signedIn)/settings/debug/featureFlags')

/** The current business's icon. A tap opens the settings; a long press opens the account switcher. */
export function SettingsHeaderButton({
  account,
  size = 28,
  iconBackgroundColor,
  variant = 'default',
  style,
}: SettingsHeaderButtonProps) {
  const intl = useIntl()
  const isInternal = useIsInternal()
  const icon = <MerchantIcon size={size} account={account} backgroundColor={iconBackgroundColor} />
  const shared: ViewProps = {
    testID: 'settings-header-button',
    accessible: true,
    accessibilityRole: 'button',
    ...labelAndValueProps(
      intl.formatMessage(settingsMessages.accountAndSettings),
      account?.nickname ?? undefined,
    ),
    accessibilityActions: [
      ...getActivateAction(),
      { name: 'longpress', label: intl.formatMessage(settingsMessages.switchAccount) },
    ],
    onAccessibilityTap: openSettings,
    // Two actions are offered, so whatever is not 'activate' is taken as the long press. A third
    // action would need its own branch here, or it would open the account switcher.
    onAccessibilityAction: ({ nativeEvent }: AccessibilityActionEvent) => {
      if (nativeEvent.actionName === 'activate') openSettings()
      else openAccounts()
    },
    style: [{ marginEnd: spacing(variant === 'search' ? 2 : 3) }, style],
  }

  if (isInternal) {
    // The gestures are exclusive in the order listed, so a single tap opens the settings only once
    // the double tap has failed.
    return (
      <GestureDetector gesture={internalGesture}>
        <Animated.View {...shared}>{icon}</Animated.View>
      </GestureDetector>
    )
  }
  // The hit slop widens small icons to a 44 point target: size 28 gives (44 - 28) / 2 = 8 on each
  // side, and sizes above 44 give 0 instead of a negative inset.
  return (
    <LumoPressable
      {...shared}
      clipAndroidRipple
      hitSlop={Math.max(0, (44 - size) / 2)}
      onPress={openSettings}
      onLongPress={openAccounts}
    >
      {icon}
    </LumoPressable>
  )
}

/** For internal users: a double tap opens the feature flags. */
const internalGesture = Gesture.Exclusive(
  Gesture.Tap().numberOfTaps(2).runOnJS(true).onEnd(openFlags),
  Gesture.Tap().runOnJS(true).onEnd(openSettings),
  Gesture.LongPress().runOnJS(true).onStart(openAccounts),
)
