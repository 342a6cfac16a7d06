/*
 * Draws one tour card above the app: the dimming with its cutout, the callout and a button over
 * the highlighted target. Drawing takes several passes, because the overlay must first learn its
 * own frame and the callout's height, and the card must have a measured target. Only then does it
 * become visible, take input and report the card's generation, which stops the controller's
 * watchdog. Targets are measured in window coordinates, so they are shifted by the overlay's
 * origin before anything is placed.
 */
import { useEffect, useRef, useState } from 'react'
import {
  type GestureResponderEvent,
  type LayoutChangeEvent,
  Pressable,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import Svg, { Path } from 'react-native-svg'
import { useTheme } from '@/design-system/theme/useTheme'
import { dsPrimitiveColors } from '@/design-system/tokens2026/dsPrimitiveColors'
import { decorativeProps } from '@/platform/accessibilityProps'
import { onBackPress } from '@/platform/backButton'
import { isEqualByValue } from '@/utils/isEqualByValue'
import { useIntl } from '@wisp/intl'
import { SpotlightCallout } from './SpotlightCallout'
import {
  isPointInSpotlightCutout,
  type PlacedPopover,
  placeSpotlightPopover,
  type Point,
  type Rect,
  roundedRectPath,
  SCREEN_MARGIN,
  type Size,
  toOverlayRect,
} from './spotlightGeometry'
import { messages } from './spotlightMessages'
import { getSpotlightStep, SPOTLIGHT_TARGET_REGISTRATIONS, spotlightSteps } from './spotlightSteps'
import type { SpotlightCard } from './SpotlightTourController'

type Props = {
  card: SpotlightCard
  onAdvance: (action: 'button' | 'target') => void
  onPresented: (generation: number) => void
  onClose: () => void
}

/**
 * The origin is in window coordinates, while the size also serves as the viewport for placement.
 */
type HostFrame = Size & { origin: Point }

const calloutWidth = 280

/** Dims the screen around the card's target. Until it can draw the card, it is invisible and lets touches through. */
export function SpotlightTourOverlay({ card, onAdvance, onPresented, onClose }: Props) {
  const { isDark } = useTheme()
  const safeArea = useSafeAreaInsets()
  const { host, frame, onHostLayout } = useHostFrame()
  // Kept from card to card, so that the dimming does not flicker while the next card is measured.
  const [calloutHeight, setCalloutHeight] = useState(0)

  const { target, generation } = card
  // A height of 0 means that the callout has not been laid out yet. It is rendered invisibly until
  // then, since its height is needed to place it.
  const isDrawn = frame !== null && target !== null && calloutHeight > 0
  // The target is a dependency because a card that is measured again keeps its generation, yet the
  // controller is back in "drawing" and needs another report. Without it, the watchdog would end
  // the tour.
  useEffect(() => {
    if (isDrawn) onPresented(generation)
  }, [isDrawn, generation, target, onPresented])

  // The back button closes the tour only while a card is visible. An invisible overlay registers
  // no handler, so it does not take the press from the screen below.
  useEffect(() => {
    if (!isDrawn) return
    return onBackPress(() => {
      onClose()
      return true
    })
  }, [isDrawn, onClose])

  const { cutoutPadding, cornerRadius, tooltipPlacement } =
    SPOTLIGHT_TARGET_REGISTRATIONS[getSpotlightStep(card.stepIndex).targetKey]
  // Without a placement the callout stands in the centre: the welcome card, or a target that is off screen or too large.
  const placed =
    isDrawn && card.kind === 'step'
      ? placeSpotlightPopover({
          viewport: frame,
          safeArea,
          highlightRect: toOverlayRect(target.highlightRect, frame.origin),
          popover: { width: calloutWidth, height: calloutHeight },
          preferredPlacement: tooltipPlacement,
          cutoutPadding,
          cornerRadius,
        })
      : null
  // The margin moves a centred callout to the middle of the safe area. Centring halves it: with
  // insets of 50 above and 30 below, a margin of 20 shifts the callout down by 10. A placed
  // callout has its own coordinates and needs none.
  const room = frame && {
    maxWidth: frame.width - safeArea.left - safeArea.right - 2 * SCREEN_MARGIN,
    maxHeight: frame.height - safeArea.top - safeArea.bottom - 2 * SCREEN_MARGIN,
    marginTop: placed ? 0 : safeArea.top - safeArea.bottom,
  }

  // The dimming is a single path with an even-odd fill, so the area inside both the screen
  // rectangle and the cutout stays clear. The target button comes last and therefore lies above
  // the callout and the dimming.
  return (
    <View
      ref={host}
      testID="spotlight-overlay"
      onLayout={onHostLayout}
      accessibilityViewIsModal={isDrawn}
      onAccessibilityEscape={onClose}
      {...(!isDrawn && decorativeProps)}
      style={[styles.overlay, !isDrawn && styles.hidden]}
    >
      {frame && (
        <Svg aria-hidden width={frame.width} height={frame.height} style={styles.dimming}>
          <Path
            fillRule="evenodd"
            fill={dsPrimitiveColors.core.black}
            fillOpacity={isDark ? 0.75 : 0.5}
            d={`M0 0H${frame.width}V${frame.height}H0z${placed ? roundedRectPath(placed.cutout, cornerRadius) : ''}`}
          />
        </Svg>
      )}
      <SpotlightCallout
        card={card}
        isDrawn={isDrawn}
        arrow={placed?.arrow}
        onAdvance={() => onAdvance('button')}
        onClose={onClose}
        onLayout={({ nativeEvent }) => setCalloutHeight(nativeEvent.layout.height)}
        style={[styles.callout, room, placed && frame && anchor(placed, frame)]}
      />
      {placed && (
        <TargetButton
          cutout={placed.cutout}
          cornerRadius={cornerRadius}
          isLast={card.stepIndex === spotlightSteps.length - 1}
          onPress={() => onAdvance('target')}
        />
      )}
    </View>
  )
}

/** By the edge that faces the target, which does not depend on a height that is still being measured. */
function anchor({ popover, arrow }: PlacedPopover, frame: Size): ViewStyle {
  // With a frame 800 high and a popover at y 300 that is 200 high, the bottom offset is 300. If
  // the callout then grows, its lower edge stays at 500 and it extends upwards, away from the
  // target.
  const edge =
    arrow.side === 'top' ? { top: popover.y } : { bottom: frame.height - popover.y - popover.height }
  return { position: 'absolute', left: popover.x, ...edge }
}

/** The overlay's size, and its position in the window, where targets are measured. */
function useHostFrame() {
  const host = useRef<View>(null)
  const [frame, setFrame] = useState<HostFrame | null>(null)
  // Numbers the layouts, so that a late answer from measureInWindow can be recognised. A ref is
  // enough, as the number is never rendered.
  const latestLayout = useRef(0)

  const onHostLayout = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    const { width, height } = layout
    // An empty layout keeps the previous frame, because nothing can be placed in it.
    if (width <= 0 || height <= 0) return
    latestLayout.current += 1
    const sequence = latestLayout.current
    const keep = (x: number, y: number) => {
      if (sequence !== latestLayout.current) return
      const next = { origin: { x, y }, width, height }
      // Returning the current object when nothing has changed spares a render.
      setFrame((current) => (isEqualByValue(current, next) ? current : next))
    }
    if (host.current) host.current.measureInWindow(keep)
    else keep(layout.x, layout.y)
  }
  return { host, frame, onHostLayout }
}

type TargetButtonProps = { cutout: Rect; cornerRadius: number; isLast: boolean; onPress: () => void }

function TargetButton({ cutout, cornerRadius, isLast, onPress }: TargetButtonProps) {
  const intl = useIntl()
  const { x, y, width, height } = cutout
  const handlePress = ({ nativeEvent: { locationX, locationY } }: GestureResponderEvent) => {
    // A press from a keyboard or a screen reader has no location.
    const hasLocation = locationX !== undefined
    // The press location is relative to the button and the cutout is relative to the overlay: a
    // press at (1, 1) on a cutout at (20, 100) becomes (21, 101). Without a location the sum is
    // NaN, but the check below then skips the point.
    const point = { x: x + locationX, y: y + locationY }
    // The button covers a rectangle, so a press in a corner outside the rounded cutout must not
    // advance the tour.
    if (!hasLocation || isPointInSpotlightCutout(cutout, cornerRadius, point)) onPress()
  }
  return (
    <Pressable
      role="button"
      accessibilityLabel={intl.formatMessage(isLast ? messages.finishTarget : messages.nextTarget)}
      onPress={handlePress}
      style={[styles.target, { left: x, top: y, width, height, borderRadius: cornerRadius }]}
    />
  )
}

/**
 * The hidden style uses opacity so that the callout is still laid out and can report its height.
 * The overlay's centring applies to the callout until an anchor positions it absolutely.
 */
const styles = StyleSheet.create({
  overlay: { ...StyleSheet.absoluteFill, zIndex: 10_000, alignItems: 'center', justifyContent: 'center' },
  hidden: { opacity: 0, pointerEvents: 'none' },
  dimming: { position: 'absolute', top: 0, left: 0 },
  callout: { width: calloutWidth },
  target: { position: 'absolute' },
})
