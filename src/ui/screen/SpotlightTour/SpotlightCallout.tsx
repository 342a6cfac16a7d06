/*
 * Draws one card of the tour, either the welcome or a numbered step, and reads it out to screen
 * readers. The card's kind and step index select the texts, the button's label and the dots. The
 * same component serves for measuring and for showing: `onLayout` reports its size, and only the
 * drawn one takes focus and speaks. Advancing and closing are left to the caller's callbacks.
 */
import { useEffect, useRef } from 'react'
import { Pressable, ScrollView, StyleSheet, Text, View, type ViewProps } from 'react-native'
import { DSButton } from '@/design-system/button/DSButton'
import { CancelIcon } from '@/design-system/icons/icons'
import { TITLE_MAX_FONT_SCALE } from '@/design-system/row/rowLayout'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { scrollRegionProps } from '@/platform/accessibilityProps'
import { announce } from '@/platform/screenReader'
import { useIntl } from '@wisp/intl'
import type { PlacedPopover } from './spotlightGeometry'
import { messages } from './spotlightMessages'
import { getSpotlightStep, spotlightSteps, spotlightWelcome } from './spotlightSteps'
import { focusSpotlightView, type SpotlightCard } from './SpotlightTourController'

type Props = Pick<ViewProps, 'style' | 'onLayout'> & {
  card: SpotlightCard
  /** False while it is only being measured. */
  isDrawn: boolean
  /**
   * Without it the card is drawn with no arrow. Its offset is the arrow's centre, measured from
   * the card's left edge.
   */
  arrow?: PlacedPopover['arrow']
  onAdvance: () => void
  onClose: () => void
}

/** The tour's card: its texts, its buttons and the arrow to the target. */
export function SpotlightCallout({ card, isDrawn, arrow, onAdvance, onClose, style, onLayout }: Props) {
  const intl = useIntl()
  const { background, icons, stroke, text } = useSemanticColors()
  const { kind, stepIndex, generation } = card
  // The step index picks the texts only for a step; a welcome card does not look one up.
  const texts = kind === 'welcome' ? spotlightWelcome : getSpotlightStep(stepIndex)
  const title = intl.formatMessage(texts.title)
  const body = intl.formatMessage(texts.body)
  const total = spotlightSteps.length
  // Indexes start at 0, so with four steps the button says done at index 3.
  const stepButton = stepIndex === total - 1 ? messages.done : messages.next

  // The spoken position starts at 1: index 0 of four steps is announced as step 1 of 4.
  const announcement =
    kind === 'welcome'
      ? intl.formatMessage(messages.welcomeAnnouncement, { title, body })
      : intl.formatMessage(messages.stepAnnouncement, { title, body, current: stepIndex + 1, total })
  const heading = useRef<View>(null)
  // `generation` is a dependency although the effect does not read it, so a new generation is
  // focused and announced again even if its texts are the same.
  useEffect(() => {
    if (!isDrawn) return
    // In this order: moving the focus would interrupt the announcement.
    focusSpotlightView(heading)
    announce(announcement)
  }, [isDrawn, generation, announcement])

  // Shared by the card and the arrow's coloured border, so that the two look like one shape.
  const color = background.cardFill
  // The arrow is a view without content whose borders form a triangle, placed just outside the
  // card's edge: an offset of 40 gives a left of 40 - 16 / 2 = 32. The row of dots is rendered
  // even when empty, on the welcome card, because `space-between` needs it to keep the button on
  // the right. The close button comes last and so lies above the title's area.
  return (
    <View onLayout={onLayout} style={[styles.callout, { backgroundColor: color }, style]}>
      {arrow && (
        <View
          style={[
            styles.arrow,
            { left: arrow.offset - arrowWidth / 2 },
            arrow.side === 'top'
              ? { top: -arrowHeight, borderBottomWidth: arrowHeight, borderBottomColor: color }
              : { bottom: -arrowHeight, borderTopWidth: arrowHeight, borderTopColor: color },
          ]}
        />
      )}
      <View ref={heading} accessible role="heading" style={styles.title}>
        <Text
          maxFontSizeMultiplier={TITLE_MAX_FONT_SCALE}
          style={[TYPOGRAPHY.headingSemiBold, { color: text.primary }]}
        >
          {title}
        </Text>
      </View>
      <ScrollView {...scrollRegionProps} style={styles.body}>
        <Text style={[TYPOGRAPHY.bodyMedium, { color: text.primary }]}>{body}</Text>
      </ScrollView>
      <View style={styles.footer}>
        <View style={styles.dots}>
          {kind === 'step' &&
            spotlightSteps.map(({ key }, index) => (
              <View
                key={key}
                style={[styles.dot, { backgroundColor: index === stepIndex ? icons.active : icons.disabled }]}
              />
            ))}
        </View>
        <DSButton
          size="medium"
          label={intl.formatMessage(kind === 'welcome' ? messages.start : stepButton)}
          onPress={onAdvance}
          style={styles.button}
        />
      </View>
      <Pressable
        role="button"
        accessibilityLabel={intl.formatMessage(messages.close)}
        hitSlop={closeSlop}
        onPress={onClose}
        style={({ pressed }) => [
          styles.close,
          { backgroundColor: stroke.default.primary, opacity: pressed ? 0.7 : 1 },
        ]}
      >
        <CancelIcon width={12} height={12} fill={icons.primary} />
      </Pressable>
    </View>
  )
}

const { padding, borderRadius } = dsSizes
/**
 * The full base of the triangle. Each transparent side border takes half of it, 8, while the
 * height is the coloured border's width.
 */
const arrowWidth = 16
const arrowHeight = 7
const closeSize = 20
/**
 * Enlarges the touch area of the 20-point button to 20 + 14 + 14 = 48 high and 20 + 12 + 12 = 44
 * wide, without changing how it looks.
 */
const closeSlop = { top: 14, bottom: 14, left: 12, right: 12 }

/**
 * The title's right margin keeps long titles clear of the close button. Only the body may shrink
 * within the column, so when the card's height is limited the text scrolls while the title and the
 * footer stay visible. These styles use the constants above as the module loads, so they must come
 * after them.
 */
const styles = StyleSheet.create({
  callout: {
    borderRadius: borderRadius.large,
    padding: padding.spacing5,
    boxShadow: '0px 5px 15px #0000001F',
  },
  arrow: {
    position: 'absolute',
    borderLeftWidth: arrowWidth / 2,
    borderRightWidth: arrowWidth / 2,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
  },
  // It takes focus only to be read first; it is no control and needs no ring.
  title: {
    marginBottom: padding.spacing3,
    marginRight: closeSize + padding.spacing3,
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
  body: { flexGrow: 0, flexShrink: 1, marginBottom: padding.spacing5 },
  footer: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  dots: { flexDirection: 'row', gap: padding.spacing2 },
  dot: { width: 6, height: 6, borderRadius: 3 },
  button: { flexShrink: 1 },
  close: {
    position: 'absolute',
    top: padding.spacing5,
    right: padding.spacing5,
    width: closeSize,
    height: closeSize,
    borderRadius: closeSize / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
