/*
 * Introduces Tap to Pay with a picture above a panel that holds the texts and the enable button.
 * useEnableTapToPay carries the flow: its handler runs on the press, its isLoading drives the
 * button, and its locationDialog props go unchanged to LocationAccessDialog. The panel's height is
 * capped by the window and its texts scroll, so the button stays in view when the texts are long
 * or enlarged.
 */
import { useEffect } from 'react'
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'
import Animated, { FadeIn } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useAnalytics } from '@/analytics/useAnalytics'
import LumoText from '@/design-system/classic/LumoText'
import { Surface } from '@/design-system/classic/Surface'
import { wispColor } from '@/design-system/classic/wispColor'
import { ConvertIcon, LocationIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { useFlow } from '@/navigation/useFlow'
import { scrollRegionProps } from '@/platform/accessibilityProps'
import LumoButton from '@/ui/kit/LumoButton'
import { useIntl } from '@wisp/intl'
import { LocationAccessDialog } from './LocationAccessDialog'
import { OnboardingCloseButton } from './onboarding/OnboardingCloseButton'
import { onboardingMessages as messages } from './onboarding/onboardingMessages'
import { Picture } from './onboarding/pictures'
import { TapToPayBadge } from './onboarding/TapToPayBadge'
import { useEnableTapToPay } from './onboarding/useEnableTapToPay'

/**
 * The largest share of the window height that the panel may take. In a window 800 high the panel
 * stops at 480, and the picture fills what is left.
 */
const panelShare = 0.6

export function TapToPayOnboarding() {
  const intl = useIntl()
  const { track } = useAnalytics()
  const { isDark } = useTheme()
  const { bottom } = useSafeAreaInsets()
  const { height } = useWindowDimensions()
  const { isLoading, handleEnableTapToPay, locationDialog } = useEnableTapToPay()

  // Reports the opening after the first render. The effect runs again if track changes identity,
  // so one event per opening relies on track staying the same between renders.
  useEffect(() => {
    void track('tap_to_pay_onboarding.onboarding_opened', { source: 'detail' })
  }, [track])

  // useFlow is called inside this JSX. As a hook it has to run on every render, so an early return
  // must not be added above.
  return (
    <Surface fill>
      <OnboardingCloseButton onPress={useFlow().close} />
      <Animated.View entering={FadeIn.duration(100)} style={styles.hero}>
        <Picture name="hero" />
      </Animated.View>
      <View
        style={[
          styles.panel,
          { backgroundColor: wispColor('color.background.offset', isDark) },
          { maxHeight: height * panelShare, paddingBottom: bottom + spacing(2) },
        ]}
      >
        <ScrollView
          {...scrollRegionProps}
          bounces={false}
          showsVerticalScrollIndicator={false}
          style={styles.texts}
          contentContainerStyle={styles.content}
        >
          <LumoText
            accessibilityRole="header"
            typography="heading.xlarge"
            color="color.text"
            maxFontSizeMultiplier={2}
          >
            {intl.formatMessage(messages.title)}
          </LumoText>
          <TapToPayBadge icon={LocationIcon} text={intl.formatMessage(messages.badge1)} />
          <TapToPayBadge icon={ConvertIcon} text={intl.formatMessage(messages.badge2)} />
        </ScrollView>
        <LumoButton
          type="primary"
          size="large"
          label={intl.formatMessage(messages.enable)}
          maxFontSizeMultiplier={1.5}
          isLoading={isLoading}
          onPress={() => void handleEnableTapToPay()}
        />
      </View>
      <LocationAccessDialog {...locationDialog} />
    </Surface>
  )
}

/**
 * The texts do not grow but may shrink: short texts leave the panel at its natural height, and
 * long ones scroll within the cap instead of pushing the button out. The hero's flex gives the
 * picture the space above the panel.
 */
const styles = StyleSheet.create({
  hero: { flex: 1, padding: spacing(2) },
  panel: {
    gap: spacing(3),
    paddingHorizontal: spacing(3),
    paddingTop: spacing(3),
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
  },
  texts: { flexGrow: 0, flexShrink: 1 },
  content: { gap: spacing(2) },
})
