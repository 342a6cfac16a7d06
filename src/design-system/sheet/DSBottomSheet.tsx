/*
 * Draws a modal sheet with a header, a body and a fixed footer, opened and closed through a ref.
 * `useSlidingSheet` supplies the visibility and the motion state, and `Panel` turns that motion
 * into a drag gesture and animated styles for the sheet and its backdrop. The backdrop, the back
 * button and the accessibility escape all end in the same `dismiss`. The body is the part that
 * gives way when the content is too tall.
 */
import { type ReactElement, type ReactNode, type Ref, useImperativeHandle } from 'react'
import { Pressable, ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler'
import Animated from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { scrollRegionProps } from '@/platform/accessibilityProps'
import { DSButton } from '../button/DSButton'
import LumoModal from '../modal/LumoModal'
import { TITLE_MAX_FONT_SCALE } from '../row/rowLayout'
import { useSemanticColors } from '../theme/useTheme'
import { TYPOGRAPHY } from '../tokens2026/constants'
import { dsSizes } from '../tokens2026/dsSizes'
import { Grabber } from './Grabber'
import { type SheetMotion, useSheetMotion, useSlidingSheet } from './useSlidingSheet'

export type DSBottomSheetHeaderButton = {
  icon: ReactElement
  /**
   * Without a handler the slot stays empty, even though `icon` is given.
   */
  onPress?: () => void
  accessibilityLabel: string
}

export type DSBottomSheetFooterButton = {
  text: string
  /**
   * A secondary button without an action is not drawn; the main button is drawn either way.
   */
  action?: () => void
  enabled?: boolean
  isLoading?: boolean
}

export type DSBottomSheetHandle = { present: () => void; dismiss: () => void }

type PanelOptions = {
  title?: string
  children?: ReactNode
  /**
   * When false, content that is too tall for the sheet is clipped, not scrolled.
   */
  scrollable?: boolean
  leftButton?: DSBottomSheetHeaderButton
  rightButton?: DSBottomSheetHeaderButton
  footerButton: DSBottomSheetFooterButton
  secondaryFooterButton?: DSBottomSheetFooterButton
  disclaimerText?: string
}

export type DSBottomSheetProps = PanelOptions & {
  ref?: Ref<DSBottomSheetHandle>
  onPresent?: () => void
  onDismiss?: () => void
}

/** Owns its visibility state: the screen opens and closes it through the ref. */
export function DSBottomSheet({ ref, onPresent, onDismiss, ...panel }: DSBottomSheetProps) {
  const { height } = useWindowDimensions()
  const { isVisible, present, dismiss, motion } = useSlidingSheet({ height, onPresent, onDismiss })
  // Without a dependency list the handle is rebuilt after every render, so the ref calls the
  // latest `present` and `dismiss`.
  useImperativeHandle(ref, () => ({ present, dismiss }))
  // Hiding unmounts the modal with its content, so `children` lose their local state between two
  // presentations.
  if (!isVisible) return null

  // The modal's own animation is off because `Panel` moves the sheet and the backdrop itself; a
  // second animation would run on top of that.
  return (
    <LumoModal
      visible
      transparent
      statusBarTranslucent
      navigationBarTranslucent
      animationType="none"
      onRequestClose={dismiss}
    >
      <Panel {...panel} motion={motion} onClose={dismiss} />
    </LumoModal>
  )
}

/**
 * A separate component, so that the motion hook and the gesture exist just while the modal is
 * mounted. The sheet grows with its content up to 93% of `motion.height`: a height of 800 caps it
 * at 744.
 */
function Panel({
  motion,
  onClose,
  title,
  children,
  scrollable = false,
  leftButton,
  rightButton,
  footerButton,
  secondaryFooterButton,
  disclaimerText,
}: PanelOptions & { motion: SheetMotion; onClose: () => void }) {
  const { background, text } = useSemanticColors()
  // `drag` is attached to the grabber alone, so touches on the body still reach the scroll view
  // and the buttons. The hook also receives `onClose`, the same callback that a tap on the
  // backdrop runs.
  const { drag, sheetStyle, backdropStyle } = useSheetMotion(motion, onClose)
  return (
    <GestureHandlerRootView style={styles.fill}>
      <Animated.View
        style={[StyleSheet.absoluteFill, { backgroundColor: background.backdrop }, backdropStyle]}
      >
        <Pressable
          testID="ds-bottom-sheet-backdrop"
          accessible={false}
          tabIndex={-1}
          onPress={onClose}
          style={styles.fill}
        />
      </Animated.View>
      <Animated.View
        accessibilityViewIsModal
        onAccessibilityEscape={onClose}
        style={[
          styles.sheet,
          { maxHeight: motion.height * 0.93, backgroundColor: background.surface, shadowColor: text.primary },
          sheetStyle,
        ]}
      >
        <GestureDetector gesture={drag}>
          <Grabber />
        </GestureDetector>
        <View style={styles.header}>
          <HeaderSlot button={leftButton} />
          <Text
            accessibilityRole="header"
            numberOfLines={1}
            maxFontSizeMultiplier={TITLE_MAX_FONT_SCALE}
            style={[TYPOGRAPHY.headingHeading, styles.title, { color: text.primary }]}
          >
            {title}
          </Text>
          <HeaderSlot button={rightButton} />
        </View>
        {scrollable ? (
          <ScrollView {...scrollRegionProps} style={styles.scrollingBody}>
            {children}
          </ScrollView>
        ) : (
          <View style={styles.body}>{children}</View>
        )}
        <Footer
          button={footerButton}
          secondaryButton={secondaryFooterButton}
          disclaimerText={disclaimerText}
        />
      </Animated.View>
    </GestureHandlerRootView>
  )
}

/**
 * Both sides of the title use this slot, and it has the same size with or without a button. With a
 * left button alone, the right side still takes up 44, so the title does not shift.
 */
function HeaderSlot({ button }: { button: DSBottomSheetHeaderButton | undefined }) {
  const colors = useSemanticColors()
  // An empty slot keeps the title in the middle.
  if (!button?.onPress) return <View style={styles.slot} />
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={button.accessibilityLabel}
      hitSlop={padding.spacing3}
      onPress={button.onPress}
      style={[
        styles.slot,
        styles.circle,
        {
          borderColor: colors.stroke.default.primary,
          backgroundColor: colors.button.tertiary.background.default,
        },
      ]}
    >
      {button.icon}
    </Pressable>
  )
}

type FooterProps = {
  button: DSBottomSheetFooterButton
  secondaryButton: DSBottomSheetFooterButton | undefined
  disclaimerText: string | undefined
}

/**
 * Stays below the body at its full height, so the buttons remain visible however long the content
 * is. With a secondary button the two share the row equally; without one the main button is laid
 * out in a plain column.
 */
function Footer({ button, secondaryButton, disclaimerText }: FooterProps) {
  const { background, text } = useSemanticColors()
  const { bottom } = useSafeAreaInsets()
  // The device's bottom inset is added to the fixed padding, not compared with it: an inset of 34
  // gives 74 plus `spacing3`. The surface colour fills that whole area, down to the screen's edge.
  return (
    <View
      style={[
        styles.footer,
        { backgroundColor: background.surface, paddingBottom: 40 + bottom + padding.spacing3 },
      ]}
    >
      {disclaimerText ? (
        <Text style={[TYPOGRAPHY.labelSmall, styles.disclaimer, { color: text.primary }]}>
          {disclaimerText}
        </Text>
      ) : null}
      <View style={secondaryButton && styles.buttonRow}>
        {secondaryButton?.action && (
          <DSButton
            type="tertiary"
            size="large"
            label={secondaryButton.text}
            onPress={secondaryButton.action}
            enabled={secondaryButton.enabled}
            isLoading={secondaryButton.isLoading}
            style={styles.share}
            contentPaddingHorizontal={padding.spacing5}
          />
        )}
        <DSButton
          size="large"
          label={button.text}
          onPress={button.action}
          enabled={button.enabled}
          isLoading={button.isLoading}
          style={secondaryButton && styles.share}
          contentPaddingHorizontal={padding.spacing5}
        />
      </View>
    </View>
  )
}

/**
 * The components above read these constants while rendering, when the module has already loaded.
 * The style sheet below reads them during loading, so they must stay above it.
 */
const { padding, borderRadius } = dsSizes
/**
 * Sizes the empty slot and the round button alike; different sizes would push the title off
 * centre.
 */
const slotSize = 44
const cornerRadius = 38

/**
 * The header and footer have `flexShrink: 0` and both body styles have `flexShrink: 1`. At the
 * maximum height the body therefore loses the space, and neither the title nor the buttons are
 * squeezed.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  sheet: {
    position: 'absolute',
    bottom: 0,
    left: 0,
    right: 0,
    borderTopLeftRadius: cornerRadius,
    borderTopRightRadius: cornerRadius,
    shadowOffset: { width: 0, height: -2 },
    shadowOpacity: 0.08,
    shadowRadius: 12,
    elevation: 8,
  },
  header: {
    flexDirection: 'row',
    flexShrink: 0,
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: padding.spacing5,
    paddingBottom: padding.spacing5,
  },
  slot: { width: slotSize, height: slotSize },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: borderRadius.rounded,
  },
  title: { flex: 1, textAlign: 'center' },
  scrollingBody: { flexGrow: 1, flexShrink: 1 },
  body: { flexShrink: 1, overflow: 'hidden' },
  footer: { flexShrink: 0, paddingTop: padding.spacing6, paddingHorizontal: padding.spacing6 },
  disclaimer: { textAlign: 'center', marginBottom: padding.spacing5 },
  buttonRow: { flexDirection: 'row', gap: padding.spacing3 },
  share: { flex: 1 },
})
