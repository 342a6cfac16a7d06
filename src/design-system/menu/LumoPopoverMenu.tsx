/*
 * Shows a trigger that opens a card of actions in a modal, with the open state held here or by the
 * parent. Opening first gets the keyboard out of the way, then measures the trigger and places the
 * card from an estimated height, all before the card exists. Rows can be pressed or slid onto, and
 * both ways end in the same selection function. That function closes the menu at once and runs the
 * item's handler after a delay, with one timer reference shared by selecting, closing and
 * unmounting.
 */
import { impactAsync, ImpactFeedbackStyle } from 'expo-haptics'
import { type ReactNode, useEffect, useRef, useState } from 'react'
import {
  type LayoutChangeEvent,
  Pressable,
  ScrollView,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native'
import { GestureDetector, GestureHandlerRootView } from 'react-native-gesture-handler'
import Animated from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useIntl } from '@wisp/intl'
import { useFontScale, useIsScreenReaderOn } from '@/platform/accessibility'
import { rowLabelProps } from '@/platform/accessibilityProps'
import { runWithoutKeyboard } from '@/platform/withoutKeyboard'
import { wispColor } from '../classic/wispColor'
import LumoModal from '../modal/LumoModal'
import { useMeasuredTop } from '../modal/useMeasuredTop'
import { useTheme } from '../theme/useTheme'
import { type MenuItem, selectionDelay } from './MenuItem'
import { MenuItemRow } from './MenuItemRow'
import { menuMessages } from './menuMessages'
import { estimateMenuHeight } from './menuRowMetrics'
import { type MenuFrame, type MenuPlacement, placeMenu } from './placeMenu'
import { useCloseOnLeaving } from './useCloseOnLeaving'
import { useMenuPanGesture } from './useMenuPanGesture'
import { usePopoverAnimation } from './usePopoverAnimation'

export type LumoPopoverMenuProps = {
  items: readonly MenuItem[]
  /** Renders the trigger's content. */
  children: (open: boolean) => ReactNode
  triggerStyle?: StyleProp<ViewStyle>
  /** How far the menu overlaps the trigger's bottom edge. */
  anchorOffset?: number
  /** When set, the menu is controlled by the parent. */
  open?: boolean
  /**
   * Called with the requested state; a controlling parent has to pass it back through `open` for
   * anything to change.
   */
  onOpenChange?: (open: boolean) => void
  /** Required when the trigger has no text. */
  accessibilityLabel?: string
  testID?: string
  onLayout?: (event: LayoutChangeEvent) => void
}

export function LumoPopoverMenu({
  items,
  children,
  triggerStyle,
  anchorOffset = 0,
  open,
  onOpenChange,
  accessibilityLabel,
  testID,
  onLayout,
}: LumoPopoverMenuProps) {
  const intl = useIntl()
  const window = useWindowDimensions()
  const insets = useSafeAreaInsets()
  const trigger = useRef<View>(null)
  const measuredTop = useMeasuredTop()
  // The pending choice's timer; while it is set, further choices are ignored.
  const selection = useRef<ReturnType<typeof setTimeout>>(undefined)
  const [isOpenByItself, setOpenByItself] = useState(false)
  // Zeros stand until the first measurement, which fills the frame before it asks to open.
  const [frame, setFrame] = useState<MenuFrame>({ y: 0, left: 0, width: 0, maxHeight: 0 })
  const [placement, setPlacement] = useState<MenuPlacement>('down')
  // An estimate from the row count and font scale, because the card is not laid out yet when its
  // place has to be chosen.
  const height = estimateMenuHeight(items.length, useFontScale())
  const animation = usePopoverAnimation(placement, height)
  // With `??`, an `open` of false still counts as controlled; only a missing value falls back to
  // the local state.
  const isOpen = open ?? isOpenByItself

  const changeOpen = (next: boolean) => {
    onOpenChange?.(next)
    if (open === undefined) setOpenByItself(next)
  }

  // Touches nothing but the ref, so a copy from an earlier render works just as well. With no
  // timer pending it does nothing.
  const cancelSelection = () => {
    clearTimeout(selection.current)
    selection.current = undefined
  }

  // Drops a pending choice even when the menu is already closed, but reports the closing only if
  // it was open.
  const closeAtOnce = () => {
    cancelSelection()
    if (!isOpen) return
    changeOpen(false)
    animation.reset()
  }

  // The menu stays open until `exit` calls back. Touching the backdrop starts this, and lifting
  // the finger calls `closeAtOnce`, so a quick tap does not wait for the animation.
  const closeAnimated = () => {
    if (isOpen) animation.exit(closeAtOnce)
  }

  // `measuredTop` turns the measured y into one from the top of the modal. With y 100, a status
  // bar of 24, a trigger 40 high and a gap of 16, the card's top is 180.
  const measureAndOpen = () => {
    trigger.current?.measureInWindow((_x, y, _width, triggerHeight) => {
      const placed = placeMenu(height, {
        trigger: { y: y + measuredTop, height: triggerHeight },
        window,
        insets,
        anchorOffset,
      })
      // Frame and placement are stored before the menu is opened, so the card does not appear with
      // the previous position.
      setFrame(placed.frame)
      setPlacement(placed.placement)
      changeOpen(true)
      // Takes the new placement as an argument, because the state set above is not visible to this
      // render's `animation`.
      animation.squeeze(placed.placement)
      // Haptics are optional: a rejected promise is swallowed and does not surface as an unhandled
      // rejection.
      impactAsync(ImpactFeedbackStyle.Medium).catch(() => undefined)
    })
  }

  // Serves row presses and the slide gesture alike. An index without an item is ignored, and a
  // disabled item leaves the menu open.
  const select = (index: number) => {
    const item = items[index]
    // In a browser, a short slide within one row also fires a press on it; select only once.
    if (!item || item.disabled || selection.current) return
    // Must come before the timer is set, because `closeAtOnce` cancels any pending selection and
    // would cancel this one too.
    closeAtOnce()
    selection.current = setTimeout(() => {
      selection.current = undefined
      item.onPress()
    }, selectionDelay)
  }

  useCloseOnLeaving(isOpen, closeAtOnce)
  // Unmounting drops a choice that has not run yet, unlike `NativeMenu` in DSMenu.tsx, which lets
  // it run.
  useEffect(() => cancelSelection, [])

  // Without an `accessibilityLabel` the trigger takes a default name. The modal needs its own
  // `GestureHandlerRootView`, since on Android its content lies outside the app's root view and
  // gestures would not work there.
  return (
    <>
      <Pressable
        ref={trigger}
        accessible
        accessibilityRole="button"
        {...(accessibilityLabel
          ? { accessibilityLabel }
          : rowLabelProps(intl.formatMessage(menuMessages.open)))}
        aria-expanded={isOpen}
        collapsable={false}
        testID={testID}
        style={triggerStyle}
        onLayout={onLayout}
        onPress={isOpen ? closeAtOnce : () => runWithoutKeyboard(measureAndOpen)}
      >
        {children(isOpen)}
      </Pressable>
      <LumoModal
        accessibilityLabel={accessibilityLabel ?? intl.formatMessage(menuMessages.name)}
        transparent
        statusBarTranslucent
        animationType="none"
        visible={isOpen}
        onRequestClose={closeAnimated}
        onShow={animation.enter}
      >
        <GestureHandlerRootView style={styles.fill}>
          <View
            testID="lumo-popover-menu-backdrop"
            accessible={false}
            style={styles.fill}
            onStartShouldSetResponder={() => true}
            onResponderGrant={closeAnimated}
            onResponderRelease={closeAtOnce}
          />
          <MenuCard
            items={items}
            frame={frame}
            animatedStyle={animation.style}
            onSelect={select}
            onEscape={closeAnimated}
          />
        </GestureHandlerRootView>
      </LumoModal>
    </>
  )
}

type MenuCardProps = {
  items: readonly MenuItem[]
  frame: MenuFrame
  animatedStyle: ReturnType<typeof usePopoverAnimation>['style']
  onSelect: (index: number) => void
  onEscape: () => void
}

function MenuCard({ items, frame, animatedStyle, onSelect, onEscape }: MenuCardProps) {
  const { isDark } = useTheme()
  const isScreenReaderEnabled = useIsScreenReaderOn()
  // The real content height, reported by the scroll view; until then it is 0, so the card starts
  // as not scrolling.
  const [height, setHeight] = useState(0)
  // Scrolling and sliding both use a vertical drag, so only one is on at a time. With a
  // `maxHeight` of 608, content of 700 scrolls and turns the slide off, while content of 500
  // leaves it on.
  const scrolls = height > frame.maxHeight
  // Rows report their layout to `handleRowLayout`, which lets the gesture match a finger's
  // position to a row, and they read `highlightedIndex` to show which one that is.
  const { gesture, highlightedIndex, handleRowLayout } = useMenuPanGesture({
    items,
    onSelectItem: onSelect,
    isScreenReaderEnabled,
    enabled: !scrolls,
  })

  // `collapsable={false}` on the view around the rows keeps a native view for the gesture detector
  // to attach to.
  return (
    <Animated.View
      testID="lumo-popover-menu-container"
      accessibilityRole="menu"
      accessibilityViewIsModal
      onAccessibilityEscape={onEscape}
      style={[
        styles.card,
        {
          top: frame.y,
          left: frame.left,
          width: frame.width,
          maxHeight: frame.maxHeight,
          backgroundColor: wispColor('color.background.surface', isDark),
          borderColor: wispColor('color.border', isDark),
        },
        isDark ? shadows.dark : shadows.light,
        animatedStyle,
      ]}
    >
      <ScrollView scrollEnabled={scrolls} onContentSizeChange={(_, content) => setHeight(content)}>
        <GestureDetector gesture={gesture}>
          <View collapsable={false}>
            {items.map((item, index) => (
              <MenuItemRow
                key={item.id}
                item={item}
                index={index}
                isLast={index === items.length - 1}
                highlightedIndex={highlightedIndex}
                onSelect={onSelect}
                onRowLayout={handleRowLayout}
              />
            ))}
          </View>
        </GestureDetector>
      </ScrollView>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  card: {
    position: 'absolute',
    borderWidth: 1,
    borderRadius: 16,
    overflow: 'hidden',
  },
})

const shadow = { shadowOffset: { width: 0, height: 6 }, shadowRadius: 18 }

/**
 * The colours are resolved once at load, which works because each entry is tied to one scheme; the
 * card's own colours are looked up on render. `elevation` draws the shadow on Android, where
 * `shadowOffset`, `shadowRadius` and `shadowOpacity` have no effect.
 */
const shadows = StyleSheet.create({
  light: {
    ...shadow,
    shadowColor: wispColor('color.hue.gray.900', false),
    shadowOpacity: 0.25,
    elevation: 12,
  },
  dark: { ...shadow, shadowColor: wispColor('color.hue.gray.0', true), shadowOpacity: 0.15, elevation: 8 },
})
