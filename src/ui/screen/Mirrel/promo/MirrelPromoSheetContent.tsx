/*
 * Draws the promotion's bottom sheet: texts and a video in the scrolling body, and a footer that
 * offers the waitlist. The caller opens it through the ref and owns the state of the request. The
 * one state kept here is whether the sheet is on screen, which comes from the sheet's callbacks
 * and drives the video. The footer shows a button until access is requested, then a confirmation
 * that cannot be pressed.
 */
import { type Ref, useState } from 'react'
import { Pressable, StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { CheckIcon } from '@/design-system/icons/icons'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import LumoBottomSheet, { type LumoBottomSheetHandle } from '@/ui/kit/LumoBottomSheet'
import LumoSpinner from '@/ui/kit/LumoSpinner'
import { useIntl } from '@wisp/intl'
import { mirrelPromoMessages as messages } from './mirrelPromoMessages'
import { MirrelPromoVideo } from './MirrelPromoVideo'

type Props = {
  ref: Ref<LumoBottomSheetHandle>
  /**
   * Wins over `isLoading`: once true, the footer shows the confirmation and no spinner.
   */
  accessRequested: boolean
  /**
   * While true, the button is disabled and a spinner replaces its text. The accessibility label
   * stays, so a screen reader can still name it.
   */
  isLoading: boolean
  onPresent: () => void
  onDismiss: () => void
  onJoinWaitlist: () => void
}

/**
 * Takes out what the sheet itself uses and spreads the rest into the footer, so a new prop goes to
 * the footer unless it is named here.
 */
export function MirrelPromoSheetContent({ ref, onPresent, onDismiss, ...footer }: Props) {
  const intl = useIntl()
  // Starts false because mounting the sheet does not open it, and the video must not run unseen.
  const [isPresented, setIsPresented] = useState(false)
  return (
    <LumoBottomSheet
      ref={ref}
      scrollable
      closeButtonStyle="none"
      footerBorder={false}
      footerContent={<Footer {...footer} />}
      onPresent={() => {
        setIsPresented(true)
        onPresent()
      }}
      onDismiss={() => {
        // Ends the repeats: with false, MirrelPromoVideo drops its listener and the timer for the
        // next run.
        setIsPresented(false)
        // Runs after a successful request too, so the caller decides whether closing counts as a
        // refusal.
        onDismiss()
      }}
    >
      <View style={styles.body}>
        <View style={styles.texts}>
          <LumoText
            accessibilityRole="header"
            typography="heading.large"
            color="color.text.emphasized"
            style={styles.title}
          >
            {intl.formatMessage(messages.title)}
          </LumoText>
          <LumoText typography="body.medium" color="color.text.emphasized" style={styles.subtitle}>
            {intl.formatMessage(messages.subtitle)}
          </LumoText>
        </View>
        <MirrelPromoVideo isPresented={isPresented} />
      </View>
    </LumoBottomSheet>
  )
}

type FooterProps = Pick<Props, 'accessRequested' | 'isLoading' | 'onJoinWaitlist'>

/**
 * The note is a polite live region, so on Android a screen reader reads out the confirmation that
 * replaces it, after it has finished speaking.
 */
function Footer({ accessRequested, isLoading, onJoinWaitlist }: FooterProps) {
  const intl = useIntl()
  // Needed for the button's background, which is resolved by hand because it depends on the press.
  const { isDark } = useTheme()
  return (
    <View style={styles.footer}>
      <LumoText
        accessibilityLiveRegion="polite"
        typography="label.small"
        color="color.text.emphasized"
        style={styles.note}
      >
        {intl.formatMessage(accessRequested ? messages.waitlistConfirmation : messages.waitlistDescription)}
      </LumoText>
      {accessRequested ? (
        <View style={[styles.pill, styles.requested]}>
          <CheckIcon width={16} height={16} fill={requestedColor} />
          <LumoText typography="label.large.emphasized" style={[styles.pillText, { color: requestedColor }]}>
            {intl.formatMessage(messages.accessRequested)}
          </LumoText>
        </View>
      ) : (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={intl.formatMessage(messages.joinWaitlist)}
          aria-busy={isLoading}
          aria-disabled={isLoading}
          disabled={isLoading}
          onPress={onJoinWaitlist}
          style={({ pressed }) => [
            styles.pill,
            {
              backgroundColor: wispColor(
                pressed ? 'color.background.action.primary.pressed' : 'color.background.action.primary',
                isDark,
              ),
            },
          ]}
        >
          {isLoading ? (
            <LumoSpinner size="small" variant="primaryLight" />
          ) : (
            <LumoText
              typography="label.large.emphasized"
              color="color.text.onAction.primary"
              style={styles.pillText}
            >
              {intl.formatMessage(messages.joinWaitlist)}
            </LumoText>
          )}
        </Pressable>
      )}
    </View>
  )
}

/** The same in both themes, on the pill's fixed background. */
const requestedColor = wispColor('color.text.emphasized', false)

/**
 * The pill's radius of 32 is more than half its minimum height of 52, so its ends stay fully round
 * until it grows past 64. It can grow because long text shrinks and wraps.
 */
const styles = StyleSheet.create({
  body: { gap: 20, paddingHorizontal: spacing(2), paddingBottom: spacing(2.5) },
  texts: { gap: 12 },
  title: { fontSize: 23, lineHeight: 30, letterSpacing: -0.46, fontWeight: '600' },
  subtitle: { fontSize: 15, lineHeight: 22, fontWeight: '400' },
  footer: { alignItems: 'center', gap: 16, paddingHorizontal: spacing(2), paddingTop: spacing(1) },
  note: { fontSize: 13, lineHeight: 18, fontWeight: '500', textAlign: 'center' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing(1),
    alignSelf: 'stretch',
    minHeight: 52,
    borderRadius: 32,
    paddingHorizontal: spacing(2),
    paddingVertical: spacing(1),
  },
  pillText: { flexShrink: 1, textAlign: 'center', fontSize: 15, lineHeight: 22, fontWeight: '500' },
  requested: { backgroundColor: '#ecf1f6' },
})
