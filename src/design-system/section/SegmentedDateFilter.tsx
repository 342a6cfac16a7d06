/*
 * Shows date ranges as a row of equally wide pills, with a last pill for those that do not fit and
 * an optional custom range beneath. An invisible layer draws the pills at their natural width and
 * reports the sizes to `usePillWidths`. Once these and the row's width are known,
 * `resolveLargestFittingPrefix` decides how many leading pills are shown; until then only the last
 * pill is. A selected range that was left out marks the last pill as selected and is passed on as
 * its value for screen readers.
 */
import { type ReactNode, useState } from 'react'
import { type PressableProps, StyleSheet, Text, View } from 'react-native'
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated'
import { labelAndValueProps, selectedButtonProps } from '@/platform/accessibilityProps'
import { message, useIntl } from '@wisp/intl'
import { CancelCircleFilledIcon, MoreIcon } from '../icons/icons'
import { LumoPressable } from '../modal/LumoPressable'
import { useSemanticColors } from '../theme/useTheme'
import { TYPOGRAPHY } from '../tokens2026/constants'
import { dsSizes } from '../tokens2026/dsSizes'
import { MOTION } from '../tokens2026/motion'
import { resolveLargestFittingPrefix } from './resolveLargestFittingPrefix'
import { usePillWidths } from './usePillWidths'

type ExtendedPillProps = { label: string; handlePress: () => void; handleDismiss: () => void }

export type SegmentedDateFilterProps = {
  /**
   * Order matters: pills are left out from the end, so the first items are the last to go. Ids
   * serve as React keys and must be unique; "extended" is taken by the custom range.
   */
  pinnedItems: readonly { id: string; label: string }[]
  /** An item's id, or "extended". */
  selectedPillId?: string
  onPinnedPress: (id: string) => void
  onMorePress?: () => void
  /** A custom date range, shown under the row. */
  extendedPill?: ExtendedPillProps | null
}

const messages = {
  more: message({
    id: 'tillbook_app.ui.segmentedDateFilter.calendarOption',
    defaultMessage: 'More date ranges',
  }),
  clear: message({
    id: 'tillbook_app.ui.segmentedDateFilter.clearFilter',
    defaultMessage: 'Clear date range',
  }),
  editHint: message({
    id: 'tillbook_app.ui.segmentedDateFilter.editHint',
    defaultMessage: 'Opens report settings',
  }),
}

const { padding, borderRadius } = dsSizes
/**
 * Used by both the row's style and the fitting sum, which would disagree about the free space if
 * the values differed.
 */
const gap = padding.spacing2
/**
 * Adds 6 above and 6 below the chip's minimum height of 32, for a touch height of at least 44.
 */
const pillHitSlop = { top: 6, bottom: 6 }

/** Shows as many pinned ranges as fit in one row at equal width; the rest is behind the last pill. */
export function SegmentedDateFilter({
  pinnedItems,
  selectedPillId,
  onPinnedPress,
  onMorePress,
  extendedPill,
}: SegmentedDateFilterProps) {
  const intl = useIntl()
  const [availableWidth, setAvailableWidth] = useState<number>()
  // `key` changes with the labels and the font scale. Set on the measuring layer, it remounts the
  // layer so that the pills report again, even those whose size stayed the same; otherwise the new
  // set of widths could remain incomplete.
  const { key, widths, reportPinnedWidth, reportMoreWidth } = usePillWidths(pinnedItems)
  // Stays 0 while a width is missing, so no pinned pill appears before it is known to fit.
  const fittedCount =
    widths && availableWidth !== undefined
      ? resolveLargestFittingPrefix({ availableWidth, gap, ...widths }).length
      : 0
  // Looks only among the pills left out. Before measuring ends that is the whole list, so the
  // choice is already named on the last pill; "extended" matches no pinned item and leaves it
  // unselected.
  const hiddenSelection = pinnedItems.slice(fittedCount).find(({ id }) => id === selectedPillId)

  // The measuring layer is absolutely positioned, transparent and hidden from screen readers, so
  // it neither takes space nor is announced. It uses the selected look, whose border is 2 instead
  // of 1, so a pill that fits still fits once chosen. `collapsable={false}` keeps the native views
  // from being flattened away, as their layout is what gets measured.
  return (
    <View style={styles.container}>
      <View
        key={key}
        aria-hidden
        importantForAccessibility="no-hide-descendants"
        style={styles.measuringLayer}
      >
        {pinnedItems.map(({ id, label }, index) => (
          <View
            key={id}
            testID={`segmented-date-filter-measure-${id}`}
            collapsable={false}
            onLayout={(event) => reportPinnedWidth(index, event)}
            style={[styles.chip, styles.active]}
          >
            <PillLabel isSelected>{label}</PillLabel>
          </View>
        ))}
        <View
          testID="segmented-date-filter-measure-more"
          collapsable={false}
          onLayout={reportMoreWidth}
          style={[styles.chip, styles.active]}
        >
          <MoreMark isSelected />
        </View>
      </View>

      <View
        testID="segmented-date-filter-row"
        onLayout={({ nativeEvent }) => setAvailableWidth(nativeEvent.layout.width)}
        style={styles.row}
      >
        {pinnedItems.slice(0, fittedCount).map(({ id, label }) => (
          <Pill
            key={id}
            isSelected={id === selectedPillId}
            accessibilityLabel={label}
            onPress={() => onPinnedPress(id)}
          >
            <PillLabel isSelected={id === selectedPillId}>{label}</PillLabel>
          </Pill>
        ))}
        <Pill
          isSelected={hiddenSelection !== undefined}
          {...labelAndValueProps(intl.formatMessage(messages.more), hiddenSelection?.label)}
          onPress={onMorePress}
        >
          <MoreMark isSelected={hiddenSelection !== undefined} />
        </Pill>
      </View>

      {extendedPill && <ExtendedPill {...extendedPill} isSelected={selectedPillId === 'extended'} />}
    </View>
  )
}

type PillProps = Pick<PressableProps, 'accessibilityLabel' | 'onPress'> & {
  isSelected: boolean
  children: ReactNode
}

/**
 * `equalCell` makes the pills split the row evenly whatever their labels, which is what the
 * fitting sum assumes. The caller's props are spread first, so the button role and selected state
 * set here win.
 */
function Pill({ isSelected, children, ...props }: PillProps) {
  const { background, stroke } = useSemanticColors()
  return (
    <LumoPressable
      {...props}
      accessibilityRole="button"
      {...selectedButtonProps(isSelected)}
      clipAndroidRipple
      hitSlop={pillHitSlop}
      style={[
        styles.chip,
        styles.equalCell,
        {
          backgroundColor: background.surface,
          borderColor: isSelected ? stroke.default.active : stroke.default.primary,
        },
        isSelected && styles.active,
      ]}
    >
      {children}
    </LumoPressable>
  )
}

/**
 * Serves the measuring layer as well as the visible pills; a change of font here reaches both, so
 * the measured widths keep matching.
 */
function PillLabel({ isSelected, children }: { isSelected: boolean; children: string }) {
  const { text } = useSemanticColors()
  return (
    <Text
      numberOfLines={1}
      style={[
        TYPOGRAPHY.bodySmallEmphasized,
        styles.label,
        { color: isSelected ? text.active : text.primary },
      ]}
    >
      {children}
    </Text>
  )
}

function MoreMark({ isSelected }: { isSelected: boolean }) {
  const { text } = useSemanticColors()
  return (
    <MoreIcon width={padding.spacing4 + padding.spacing1} fill={isSelected ? text.active : text.primary} />
  )
}

/**
 * The exit animation plays after `extendedPill` becomes null, because Reanimated keeps the view on
 * screen until it ends.
 */
const arrive = FadeIn.duration(MOTION.standard.duration)
const leave = FadeOut.duration(MOTION.standard.duration)

/**
 * Two buttons share one pill. The first covers the whole surface and opens the range; the clear
 * button comes later, so it lies on top and takes its own presses. The visible label is drawn last
 * but lets touches through to the surface, and it is hidden from screen readers because the
 * surface already carries the same text.
 */
function ExtendedPill({
  label,
  handlePress,
  handleDismiss,
  isSelected,
}: ExtendedPillProps & { isSelected: boolean }) {
  const intl = useIntl()
  const { background, stroke, text } = useSemanticColors()
  return (
    <Animated.View
      entering={arrive}
      exiting={leave}
      style={[
        styles.extendedPill,
        {
          backgroundColor: background.surface,
          borderColor: isSelected ? stroke.default.active : stroke.default.primary,
        },
        isSelected && styles.active,
      ]}
    >
      {/* A sibling behind the clear button, not its parent: buttons cannot be nested. */}
      <LumoPressable
        accessibilityRole="button"
        accessibilityLabel={label}
        accessibilityHint={intl.formatMessage(messages.editHint)}
        {...selectedButtonProps(isSelected)}
        clipAndroidRipple
        onPress={handlePress}
        style={styles.extendedPillSurface}
      />
      <LumoPressable
        accessibilityRole="button"
        accessibilityLabel={intl.formatMessage(messages.clear)}
        hitSlop={padding.spacing3}
        onPress={handleDismiss}
      >
        <CancelCircleFilledIcon width={padding.spacing4} fill={isSelected ? text.active : text.secondary} />
      </LumoPressable>
      <View style={styles.extendedLabel} aria-hidden importantForAccessibility="no-hide-descendants">
        <PillLabel isSelected={isSelected}>{label}</PillLabel>
      </View>
    </Animated.View>
  )
}

/**
 * The zero basis and `minWidth: 0` of `equalCell` keep a long label from widening its cell.
 * `pointerEvents: 'none'` stops the invisible measuring layer from catching touches.
 */
const styles = StyleSheet.create({
  container: { gap: padding.spacing3, position: 'relative' },
  measuringLayer: {
    position: 'absolute',
    flexDirection: 'row',
    alignItems: 'flex-start',
    opacity: 0,
    pointerEvents: 'none',
  },
  row: { flexDirection: 'row', gap },
  chip: {
    minHeight: 32,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: borderRadius.rounded,
    paddingHorizontal: padding.spacing4 - padding.spacing1,
    paddingVertical: padding.spacing2,
    overflow: 'hidden',
  },
  active: { borderWidth: 2 },
  equalCell: { flexGrow: 1, flexShrink: 1, flexBasis: 0, minWidth: 0 },
  label: { flexShrink: 1 },
  extendedPill: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: padding.spacing3,
    minHeight: 36,
    maxWidth: '100%',
    borderWidth: 1,
    borderRadius: borderRadius.rounded,
    paddingHorizontal: padding.spacing4,
    paddingVertical: padding.spacing2,
    overflow: 'hidden',
  },
  extendedPillSurface: { ...StyleSheet.absoluteFill, borderRadius: borderRadius.rounded },
  extendedLabel: { flexShrink: 1, pointerEvents: 'none' },
})
