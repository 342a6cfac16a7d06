/*
 * Shows a floating panel beside an anchor, inside a modal. The panel is mounted only while
 * `expanded` is true, so each opening starts invisible and unplaced. Its first layout gives its
 * size, the anchor is then measured, and only with both known is it positioned and faded in.
 * Closing runs the other way: the fade ends first, then the parent is asked to set `expanded` to
 * false.
 */
import { type ReactNode, useRef, useState } from 'react'
import { Pressable, ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native'
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { scheduleOnRN } from 'react-native-worklets'
import { useIntl } from '@wisp/intl'
import LumoModal from '../modal/LumoModal'
import { useMeasuredTop } from '../modal/useMeasuredTop'
import { useSemanticColors } from '../theme/useTheme'
import { SHADOW_PILL } from '../tokens2026/constants'
import { dsSizes } from '../tokens2026/dsSizes'
import { MOTION } from '../tokens2026/motion'
import { menuMessages } from './menuMessages'
import { placeDropDown } from './placeDropDown'

type DropDownProps = {
  expanded: boolean
  /** From the anchor's left edge. */
  offset?: number
  /**
   * Called once the panel has faded out; the panel stays mounted until the parent clears
   * `expanded`.
   */
  onDismissRequest: () => void
  anchor: ReactNode
  children?: ReactNode
}

type Place = { left: number; top: number }

/**
 * Stands in for the phone's native menu, which the app has none of: as small as its content, next to its anchor, with
 * submenus. `LumoPopoverMenu` is the app's own design: a card as wide as the screen.
 */
export function DropDown({ expanded, offset = 0, onDismissRequest, anchor, children }: DropDownProps) {
  // The view around the anchor has `collapsable={false}`, because Android may otherwise drop a
  // plain wrapper and leave nothing to measure.
  const anchorView = useRef<View>(null)
  // Read outside the panel's own modal, so it belongs to the window that holds the anchor. It is
  // added to the measured y to give a position in the modal.
  const measuredTop = useMeasuredTop()
  return (
    <>
      <View ref={anchorView} collapsable={false}>
        {anchor}
      </View>
      {expanded && (
        <DropDownPanel
          onDismissRequest={onDismissRequest}
          measureAnchor={(report) =>
            anchorView.current?.measureInWindow((x, y, width, height) =>
              report({ x: x + offset, y: y + measuredTop, width, height }),
            )
          }
        >
          {children}
        </DropDownPanel>
      )}
    </>
  )
}

type Frame = { x: number; y: number; width: number; height: number }

type DropDownPanelProps = {
  onDismissRequest: () => void
  /**
   * Answers through a callback because native measuring is asynchronous.
   */
  measureAnchor: (report: (frame: Frame) => void) => void
  children: ReactNode
}

function DropDownPanel({ onDismissRequest, measureAnchor, children }: DropDownPanelProps) {
  const intl = useIntl()
  const { background, stroke } = useSemanticColors()
  const window = useWindowDimensions()
  const insets = useSafeAreaInsets()
  // A placeholder: the panel sits in the corner for its first layout, hidden because `presence` is
  // still 0.
  const [place, setPlace] = useState<Place>({ left: 0, top: 0 })
  // Runs from 0 (hidden) to 1 (shown) and drives both opacity and scale. Halfway, at 0.5, opacity
  // is 0.5 and scale is 0.96 + 0.02 = 0.98.
  const presence = useSharedValue(0)
  const appearance = useAnimatedStyle(() => ({
    opacity: presence.get(),
    transform: [{ scale: 0.96 + 0.04 * presence.get() }],
  }))

  const leave = () =>
    presence.set(
      withTiming(0, MOTION.quick, (finished) => {
        // The callback runs on the UI thread, so the request is scheduled back on the React Native
        // one. A second `leave` replaces the running animation, which then ends with `finished`
        // false, so the dismissal is not requested twice.
        if (finished) scheduleOnRN(onDismissRequest)
      }),
    )

  // `visible` is constant because mounting controls the modal, and its own animation is off in
  // favour of `presence`. The backdrop precedes the panel and so lies beneath it; screen readers
  // skip it and leave by the escape gesture.
  return (
    <LumoModal
      accessibilityLabel={intl.formatMessage(menuMessages.name)}
      visible
      transparent
      statusBarTranslucent
      animationType="none"
      onRequestClose={leave}
    >
      <Pressable
        testID="drop-down-backdrop"
        accessible={false}
        tabIndex={-1}
        onPress={leave}
        style={StyleSheet.absoluteFill}
      />
      <Animated.View
        accessibilityRole="menu"
        accessibilityViewIsModal
        onAccessibilityEscape={leave}
        onLayout={({ nativeEvent: { layout } }) =>
          measureAnchor((frame) => {
            // Runs on each layout, so a panel whose content changes size is placed afresh.
            setPlace(placeDropDown(frame, layout, window, insets))
            presence.set(withTiming(1, MOTION.standard))
          })
        }
        style={[
          styles.panel,
          place,
          {
            maxWidth: window.width - 2 * dsSizes.padding.spacing5,
            maxHeight: window.height - insets.top - insets.bottom - 2 * dsSizes.padding.spacing3,
            backgroundColor: background.cardFill,
            borderColor: stroke.default.primary,
          },
          appearance,
        ]}
      >
        <ScrollView>{children}</ScrollView>
      </Animated.View>
    </LumoModal>
  )
}

/**
 * `left` and `top` from `place` need the absolute position. Content beyond the height limit set in
 * the render scrolls, and `overflow` clips it to the rounded corners.
 */
const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    minWidth: 180,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: dsSizes.borderRadius.medium,
    overflow: 'hidden',
    ...SHADOW_PILL,
  },
})
