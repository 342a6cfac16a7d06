/*
 * Slides a panel up from below the screen and shows the offer's page in it, under a title and a
 * close button. One shared value drives the slide: it starts at the height of the window and runs
 * to 0 after mounting, and the animated style follows it without further React renders. The close
 * button and the screen reader's escape gesture both call onClose directly, so the parent decides
 * when the panel goes away.
 */
import { useEffect } from 'react'
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native'
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { wispShadow } from '@/design-system/classic/wispTokens'
import { CancelIcon } from '@/design-system/icons/icons'
import { TITLE_MAX_FONT_SCALE } from '@/design-system/row/rowLayout'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { useIntl } from '@wisp/intl'
import { offerMessages as messages } from './offerMessages'
import { OfferPage } from './OfferPage'

/**
 * Starts fast and slows to a stop within 0.3 seconds.
 */
const rise = { duration: 300, easing: Easing.out(Easing.cubic) }

/** The offer's page, over most of the screen. */
export function OfferPanel({ url, onClose }: { url: string; onClose: () => void }) {
  const intl = useIntl()
  const { isDark } = useTheme()
  const { height } = useWindowDimensions()
  // Added to the panel's padding, so the page ends above the system's area at the bottom edge.
  const { bottom } = useSafeAreaInsets()
  // Only the first height counts, since a shared value keeps its initial value across renders. In
  // a window 800 high the panel starts 800 lower, fully out of sight.
  const offset = useSharedValue(height)
  // The shared value stays the same object, so the panel rises once and not on later renders.
  useEffect(() => offset.set(withTiming(0, rise)), [offset])
  // Reanimated evaluates this on the UI thread, so the slide does not depend on JavaScript being
  // free while the page starts.
  const place = useAnimatedStyle(() => ({ transform: [{ translateY: offset.get() }] }))
  const border = wispColor('color.border', isDark)

  // The top margin leaves a tenth of the window to the backdrop, 80 in a window 800 high. The
  // slide is a transform, which does not affect layout, so the page has its final size from the
  // start.
  return (
    <View style={[styles.fill, { backgroundColor: wispColor('color.background.backdrop', isDark) }]}>
      <Animated.View
        accessibilityViewIsModal
        onAccessibilityEscape={onClose}
        style={[
          styles.panel,
          {
            marginTop: height * 0.1,
            paddingBottom: bottom + spacing(1),
            backgroundColor: wispColor('color.background.surface', isDark),
          },
          place,
        ]}
      >
        <View style={[styles.handle, { backgroundColor: border }]} />
        <View style={styles.header}>
          <LumoText
            accessibilityRole="header"
            typography="heading.medium"
            maxFontSizeMultiplier={TITLE_MAX_FONT_SCALE}
            style={styles.title}
            color="color.text"
          >
            {intl.formatMessage(messages.webviewTitle)}
          </LumoText>
          <Pressable
            accessibilityRole="button"
            accessibilityLabel={intl.formatMessage(messages.close)}
            onPress={onClose}
            style={({ pressed }) => [styles.close, { borderColor: border }, pressed && styles.pressed]}
          >
            <CancelIcon width={16} fill={wispColor('color.icon', isDark)} />
          </Pressable>
        </View>
        <OfferPage url={url} />
      </Animated.View>
    </View>
  )
}

/**
 * The close button is positioned absolutely, so it does not push the title off centre. The header
 * has a minimum height and not a fixed one, which lets it grow with large text.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  panel: {
    flex: 1,
    borderTopLeftRadius: 15,
    borderTopRightRadius: 15,
    boxShadow: wispShadow('shadow.medium'),
  },
  handle: { alignSelf: 'center', width: 36, height: 4, borderRadius: 2, marginVertical: spacing(1) },
  header: { minHeight: 48, alignItems: 'center', justifyContent: 'center' },
  // Keeps the title clear of the close button.
  title: { marginHorizontal: 64, textAlign: 'center' },
  close: {
    position: 'absolute',
    right: spacing(2),
    width: 44,
    height: 44,
    borderRadius: 22,
    borderWidth: 1,
    alignItems: 'center',
    justifyContent: 'center',
  },
  pressed: { opacity: 0.7 },
})
