/*
 * Draws a wrapping row of pills that report presses by id and, while active, can show a clear
 * button at their left end. That button is laid over the pill as a sibling, not nested in it, so
 * touch and screen readers meet two separate controls. The sizes near the end tie the parts
 * together: the label's padding leaves room for the icon, and the larger touch area is cancelled
 * out of the row's spacing.
 */
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { CancelCircleFilledIcon } from '@/design-system/icons/icons'
import { LumoPressable } from '@/design-system/modal/LumoPressable'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { selectedButtonProps } from '@/platform/accessibilityProps'

export type FilterPill = {
  id: string
  label: string
  /** The accessibility label of the pill's clear button. */
  clearLabel?: string
  /**
   * Decides the text and border colours, the selected state for accessibility and whether a clear
   * button can appear.
   */
  active: boolean
}

type DSFilterPillsProps = {
  pills: readonly FilterPill[]
  onPillPress: (id: string) => void
  /** When set, active pills show a clear button. */
  onClearPill?: (id: string) => void
  testIDPrefix: string
  /**
   * "homeDatePill" changes the gap between pills and the label's text style, and adds a background
   * while a pill is pressed.
   */
  variant?: 'default' | 'homeDatePill'
  style?: StyleProp<ViewStyle>
}

export function DSFilterPills({ pills, testIDPrefix, style, ...pillProps }: DSFilterPillsProps) {
  // The default is resolved here because both the row and the pills need it. `variant` is passed
  // to `Pill` after the spread, so the resolved value replaces an undefined one.
  const { variant = 'default' } = pillProps
  return (
    <View style={[styles.container, style]}>
      <View
        testID={`${testIDPrefix}-pill-row`}
        style={[styles.row, variant === 'homeDatePill' && styles.denseRow]}
      >
        {pills.map((pill) => (
          <Pill key={pill.id} {...pillProps} pill={pill} variant={variant} testID={`${testIDPrefix}-pill`} />
        ))}
      </View>
    </View>
  )
}

type PillProps = Pick<DSFilterPillsProps, 'onPillPress' | 'onClearPill' | 'variant'> & {
  pill: FilterPill
  testID: string
}

function Pill({ pill, onPillPress, onClearPill, variant, testID }: PillProps) {
  const { background, button, stroke, text } = useSemanticColors()
  const { id, label, clearLabel, active } = pill
  // Controls both the button and the extra left padding, which must appear together or the icon
  // would cover the start of the label.
  const canClear = active && onClearPill !== undefined
  const isHomePill = variant === 'homeDatePill'
  // The border is an overlay and not part of the pressable's box, so going from 1 to 2 when the
  // pill becomes active doesn't move the label. The clear button stays outside the surface, whose
  // hidden overflow would cut off the touch area above and below the pill.
  return (
    <View testID={`${testID}-${id}`} style={styles.box}>
      <View
        testID={`${testID}-surface-${id}`}
        style={[styles.surface, { backgroundColor: background.surface }]}
      >
        <LumoPressable
          accessibilityRole="button"
          accessibilityLabel={label}
          {...selectedButtonProps(active)}
          clipAndroidRipple
          onPress={() => onPillPress(id)}
          style={({ pressed }) => [
            styles.body,
            canClear && styles.clearableBody,
            isHomePill && pressed && { backgroundColor: button.tertiary.background.pressed },
          ]}
        >
          <Text
            numberOfLines={1}
            ellipsizeMode="tail"
            style={[
              isHomePill ? TYPOGRAPHY.bodyMediumEmphasized : TYPOGRAPHY.bodySmallEmphasized,
              styles.label,
              { color: active ? text.active : text.primary },
            ]}
          >
            {label}
          </Text>
        </LumoPressable>
        <View
          testID={`${testID}-border-${id}`}
          style={[
            styles.border,
            active
              ? { borderWidth: 2, borderColor: stroke.default.active }
              : { borderWidth: 1, borderColor: stroke.default.primary },
          ]}
        />
      </View>
      {canClear && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={clearLabel}
          onPress={() => onClearPill(id)}
          style={({ pressed }) => [styles.clear, pressed && styles.pressed]}
        >
          <CancelCircleFilledIcon width={clearIconSize} height={clearIconSize} fill={text.active} />
        </Pressable>
      )}
    </View>
  )
}

const { padding, borderRadius } = dsSizes
const pillHeight = padding.spacing8 + padding.spacing2
/**
 * Must not be less than `pillHeight`, or `overhang` turns negative and can't serve as padding. As
 * an example, a button of 44 on a pill of 36 would reach 4 beyond it at the top and at the bottom.
 */
const clearSize = padding.spacing7 + padding.spacing6
/**
 * Also part of `clearableBody`, whose left padding is the usual padding plus this width and a gap,
 * so the label starts just after the icon.
 */
const clearIconSize = padding.spacing4 + padding.spacing2 + padding.spacing1
/** Gives the clear button a full-size touch target without adding space between rows of pills. */
const overhang = (clearSize - pillHeight) / 2

/**
 * `box` adds `overhang` as vertical padding and takes it away again as a negative margin. The
 * clear button starts at the box's top left corner, which puts its centre at the pill's
 * mid-height, and its `paddingLeft` places the icon where the label of an inactive pill begins.
 * The `maxWidth` limits and the shrinking label make a long label end in an ellipsis instead of
 * running past the row.
 */
const styles = StyleSheet.create({
  container: { paddingBottom: padding.spacing5 },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: padding.spacing3 },
  denseRow: { gap: padding.spacing2 },
  box: { alignSelf: 'flex-start', maxWidth: '100%', paddingVertical: overhang, marginVertical: -overhang },
  surface: {
    flexDirection: 'row',
    minHeight: pillHeight,
    maxWidth: '100%',
    borderRadius: borderRadius.rounded,
    overflow: 'hidden',
  },
  body: {
    flexDirection: 'row',
    flexShrink: 1,
    alignItems: 'center',
    minWidth: 0,
    minHeight: pillHeight,
    paddingHorizontal: padding.spacing4,
    paddingVertical: padding.spacing2,
  },
  clearableBody: { paddingLeft: padding.spacing4 + clearIconSize + padding.spacing3 },
  label: { flexShrink: 1 },
  border: { ...StyleSheet.absoluteFill, borderRadius: borderRadius.rounded, pointerEvents: 'none' },
  clear: {
    position: 'absolute',
    left: 0,
    top: 0,
    width: clearSize,
    height: clearSize,
    paddingLeft: padding.spacing4,
    alignItems: 'flex-start',
    justifyContent: 'center',
  },
  pressed: { opacity: 0.7 },
})
