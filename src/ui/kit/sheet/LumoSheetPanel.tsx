/*
 * Builds an open bottom sheet: a dimmed backdrop and, above it, a panel with handle, header, body
 * and footer. `useSheetMotion` supplies the drag gesture and the animated styles of both layers;
 * it receives the same `onClose` that the backdrop, the close button and the accessibility escape
 * call. A pinned footer leaves the layout flow, so its measured height comes back through state
 * and is added to the panel's bottom padding to keep its place free.
 */
import { type ReactNode, useRef, useState } from 'react'
import {
  ScrollView,
  type ScrollViewProps,
  StyleSheet,
  View,
  type StyleProp,
  type TextStyle,
} from 'react-native'
import { GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler'
import Animated from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { wispColor } from '@/design-system/classic/wispColor'
import { type SheetMotion, useSheetMotion } from '@/design-system/sheet/useSlidingSheet'
import { spacing } from '@/design-system/theme/spacing'
import { getThemeStyles, useThemeStyles } from '@/design-system/theme/useThemeStyles'
import { scrollRegionProps } from '@/platform/accessibilityProps'
import { SheetFooter, type SheetFooterButton } from './SheetFooter'
import { SheetHeader } from './SheetHeader'

export type SheetPanelOptions = {
  title?: string
  children?: ReactNode
  /**
   * Puts the children into a ScrollView. Leave it off for children that scroll by themselves: a
   * FlatList inside a ScrollView of the same direction loses its virtualization.
   */
  scrollable?: boolean
  footerButtons?: readonly SheetFooterButton[]
  /** Replaces the footer buttons. */
  footerContent?: ReactNode
  /** "none" leaves out the title as well. */
  closeButtonStyle?: 'icon' | 'circular' | 'none'
  titleStyle?: StyleProp<TextStyle>
  footerBorder?: boolean
  minHeight?: number
  /**
   * Defaults to 90% of `motion.height`: 720 for a height of 800.
   */
  maxHeight?: number
  /** Pins `footerContent` to the bottom while the body changes its height. */
  animateContentHeight?: boolean
  /**
   * Has an effect only together with `scrollable`, as does `keyboardShouldPersistTaps`; the plain
   * body receives neither.
   */
  autoScrollToEndOnContentGrowth?: boolean
  keyboardShouldPersistTaps?: ScrollViewProps['keyboardShouldPersistTaps']
}

type LumoSheetPanelProps = SheetPanelOptions & {
  motion: SheetMotion
  onClose: () => void
}

const noButtons: readonly SheetFooterButton[] = []

/** The content of an open sheet: the backdrop and the panel. */
export function LumoSheetPanel({
  motion,
  onClose,
  title,
  children,
  scrollable = false,
  footerButtons = noButtons,
  footerContent,
  closeButtonStyle = 'icon',
  titleStyle,
  footerBorder = true,
  minHeight,
  maxHeight = 0.9 * motion.height,
  animateContentHeight = false,
  autoScrollToEndOnContentGrowth = false,
  keyboardShouldPersistTaps,
}: LumoSheetPanelProps) {
  const theme = useThemeStyles(themes)
  const { drag, sheetStyle, backdropStyle } = useSheetMotion(motion, onClose)
  // Stays 0 until the footer's first layout. SheetFooter reports a height for custom content but
  // not for buttons.
  const [footerHeight, setFooterHeight] = useState(0)
  // Both conditions count. Content that is not pinned already takes up room in the flow, and
  // padding for its height as well would leave a gap of the same size below it.
  const isFooterPinned = animateContentHeight && Boolean(footerContent)
  // Serves as the panel's bottom padding and as the pinned footer's distance from the edge. With a
  // value of 42 and a footer 60 high, the footer covers 42 to 102 from the bottom and the padding
  // is 102, so the body ends where the footer begins.
  const bottom = useSafeAreaInsets().bottom + spacing(1)

  // Later children lie on top: first the dimming, then the layer that closes on touch, then the
  // panel, so a touch on the panel does not land on the closing layer. The drag gesture sits on
  // the handle area alone, which leaves vertical swipes in the body to its scroll view.
  // `collapsable={false}` keeps Android from flattening that View away, as the gesture detector
  // needs a native view to attach to.
  return (
    <GestureHandlerRootView style={styles.fill}>
      <Animated.View style={[StyleSheet.absoluteFill, styles.backdrop, backdropStyle]} />
      {/* Not a button: screen reader and keyboard users close the sheet with its close button or by going back. */}
      <View
        testID="lumo-bottom-sheet-backdrop"
        accessible={false}
        onStartShouldSetResponder={() => true}
        onResponderRelease={onClose}
        style={StyleSheet.absoluteFill}
      />
      <Animated.View
        accessibilityViewIsModal
        onAccessibilityEscape={onClose}
        style={[
          styles.sheet,
          theme.sheet,
          { minHeight, maxHeight, paddingBottom: bottom + (isFooterPinned ? footerHeight : 0) },
          sheetStyle,
        ]}
      >
        <GestureDetector gesture={drag}>
          <View
            collapsable={false}
            style={[styles.handleArea, closeButtonStyle === 'circular' && styles.compactHandleArea]}
          >
            <View style={[styles.handle, theme.handle]} />
          </View>
        </GestureDetector>
        {closeButtonStyle !== 'none' && (
          <SheetHeader
            title={title}
            titleStyle={titleStyle}
            isCircular={closeButtonStyle === 'circular'}
            onClose={onClose}
          />
        )}
        <View style={styles.body}>
          {scrollable ? (
            <ScrollingBody
              scrollsToEnd={autoScrollToEndOnContentGrowth}
              keyboardShouldPersistTaps={keyboardShouldPersistTaps}
              style={theme.surface}
            >
              {children}
            </ScrollingBody>
          ) : (
            <View style={[styles.plainBody, theme.surface]}>{children}</View>
          )}
        </View>
        <SheetFooter
          content={footerContent}
          buttons={footerButtons}
          hasBorder={footerBorder}
          pinnedAt={isFooterPinned ? bottom : undefined}
          onLayout={({ nativeEvent }) => setFooterHeight(nativeEvent.layout.height)}
        />
      </Animated.View>
    </GestureHandlerRootView>
  )
}

/**
 * Can follow its content to the end as it grows. `ref` and `onContentSizeChange` come after the
 * spread props, because the following depends on both.
 */
function ScrollingBody({ scrollsToEnd, ...props }: ScrollViewProps & { scrollsToEnd: boolean }) {
  const scroller = useRef<ScrollView>(null)
  // A ref rather than state, since a new height needs no render. 0 means that nothing has been
  // measured yet.
  const lastHeight = useRef(0)
  return (
    <ScrollView
      {...scrollRegionProps}
      {...props}
      ref={scroller}
      onContentSizeChange={(_width, height) => {
        // The first measurement does not count as growth, so the body opens at its top. Heights of
        // 300, 420 and 380 in turn scroll once, at 420. The height is stored even when it shrinks,
        // so the next growth is measured from the latest size.
        const hasGrown = lastHeight.current !== 0 && height > lastHeight.current
        lastHeight.current = height
        if (scrollsToEnd && hasGrown) {
          // The body may be unmounted by the time the frame comes, hence the optional call.
          requestAnimationFrame(() => scroller.current?.scrollToEnd({ animated: true }))
        }
      }}
    />
  )
}

const themes = getThemeStyles((isDark) => ({
  surface: { backgroundColor: wispColor('color.background.surface', isDark) },
  sheet: {
    backgroundColor: wispColor('color.background.surface', isDark),
    shadowColor: wispColor('color.hue.gray.0', isDark),
  },
  handle: { backgroundColor: wispColor('color.border', isDark) },
}))

/**
 * `body` grows to fill a panel held open by `minHeight` and shrinks once `maxHeight` is reached.
 * The handle area, header and footer do not shrink, so they stay whole while the body gives way.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  backdrop: { backgroundColor: 'rgba(0, 0, 0, 0.5)' },
  sheet: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    borderTopLeftRadius: 15,
    borderTopRightRadius: 15,
    shadowOffset: { width: 0, height: -2 },
    shadowOpacity: 0.25,
    shadowRadius: 3.84,
    elevation: 5,
  },
  handleArea: {
    flexShrink: 0,
    alignItems: 'center',
    paddingTop: spacing(1.5),
    paddingBottom: spacing(2),
  },
  compactHandleArea: { height: 16, paddingTop: 5, paddingBottom: 0 },
  handle: { width: 36, height: 4, borderRadius: 2 },
  body: { flexGrow: 1, flexShrink: 1, overflow: 'hidden' },
  plainBody: { flexShrink: 1, paddingBottom: spacing(2) },
})
