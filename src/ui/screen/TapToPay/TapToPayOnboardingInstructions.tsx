/*
 * Explains how to take a payment in one scrolling page built from the sections table, where an
 * entry becomes a heading, a picture and its paragraphs. The done button ends the scroll content,
 * so on a page longer than the screen it is reached by going past the steps. It leads to the
 * completion page, which marks the onboarding as complete; the close button dismisses this screen
 * without that.
 */
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import LumoText from '@/design-system/classic/LumoText'
import { Surface } from '@/design-system/classic/Surface'
import { spacing } from '@/design-system/theme/spacing'
import { useFlow } from '@/navigation/useFlow'
import { useRouterSafeDismiss } from '@/navigation/useRouterSafeDismiss'
import { scrollRegionProps } from '@/platform/accessibilityProps'
import LumoButton from '@/ui/kit/LumoButton'
import { useIntl } from '@wisp/intl'
import { OnboardingCloseButton } from './onboarding/OnboardingCloseButton'
import { instructionMessages as messages, onboardingMessages } from './onboarding/onboardingMessages'
import { Picture } from './onboarding/pictures'

/**
 * The order here is the order on screen. The picture name is also the React key, so two sections
 * cannot share a picture, and a message may appear once within a section because its id is the key
 * there. The const assertion keeps the picture names as literal types instead of string.
 */
const sections = [
  { title: messages.introTitle, texts: [messages.introDescription], picture: 'device', height: 300 },
  {
    title: messages.cardsTitle,
    texts: [messages.cardsStep1, messages.cardsStep2, messages.cardsStep3, messages.cardsStep4],
    picture: 'contactless',
    height: 400,
  },
  {
    title: messages.walletTitle,
    texts: [messages.walletStep1, messages.walletStep2, messages.walletStep3, messages.walletStep4],
    picture: 'wallet',
    height: 400,
  },
  { title: messages.pinTitle, texts: [messages.pinDescription], picture: 'pin', height: 500 },
] as const

/** How to take a contactless payment, for phones without a guide of their own. */
export function TapToPayOnboardingInstructions() {
  const intl = useIntl()
  // The bottom inset goes into the padding of the scroll content and not around the list, so
  // content can pass beneath the system's bottom area while the button can still be scrolled clear
  // of it.
  const { bottom } = useSafeAreaInsets()
  const flow = useFlow()
  return (
    <Surface fill>
      <OnboardingCloseButton onPress={useRouterSafeDismiss()} />
      <ScrollView
        {...scrollRegionProps}
        contentContainerStyle={[styles.content, { paddingBottom: bottom + spacing(2) }]}
      >
        {sections.map(({ title, texts, picture, height }) => (
          <View key={picture} style={styles.section}>
            <LumoText accessibilityRole="header" typography="heading.large" color="color.text">
              {intl.formatMessage(title)}
            </LumoText>
            <Picture name={picture} height={height} />
            {texts.map((text) => (
              <LumoText key={text.id} typography="body.medium" color="color.text">
                {intl.formatMessage(text)}
              </LumoText>
            ))}
          </View>
        ))}
        <LumoButton
          type="primary"
          size="large"
          label={intl.formatMessage(onboardingMessages.done)}
          onPress={() => flow.showResult('/tapToPayOnboarding/complete')}
        />
      </ScrollView>
    </Surface>
  )
}

/**
 * The gap between sections is wider than the one inside a section, which keeps a picture with its
 * own texts.
 */
const styles = StyleSheet.create({
  content: { paddingHorizontal: spacing(3), gap: spacing(5) },
  section: { gap: spacing(2) },
})
