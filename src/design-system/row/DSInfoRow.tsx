/*
 * Shows a label and a value on one line, or one under the other, with optional accessories around
 * them. The text size decides whether the parts sit beside each other or are stacked, and
 * `InfoRowContainer` decides whether the row can be held. The accessibility label goes to one of
 * three places: the whole row if it can be held, the view around the texts in the double layout,
 * or the label's view in the single layout. A change to one of these must keep the value from
 * being read twice or not at all.
 */
import type { ReactNode } from 'react'
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { rowLabelProps } from '@/platform/accessibilityProps'
import { useSemanticColors } from '../theme/useTheme'
import { TYPOGRAPHY } from '../tokens2026/constants'
import { dsSizes } from '../tokens2026/dsSizes'
import { tabularFigures } from '../tokens2026/tabularFigures'
import { useRowDivider, useRowStacking } from './rowLayout'

export type DSInfoRowProps = {
  label: string
  /**
   * When it is undefined, no value text is rendered. An empty string still renders an empty text,
   * but is left out of the accessibility label.
   */
  value?: string
  /** "double" puts the value under its label. */
  layout?: 'single' | 'double'
  leadingAccessory?: ReactNode
  accessory?: ReactNode
  secondaryAccessory?: ReactNode
  /** Used by callers to copy the value. A plain tap does nothing. */
  onLongPress?: () => void
  /** Used only with `onLongPress`. */
  accessibilityHint?: string
  showDivider?: boolean
  style?: StyleProp<ViewStyle>
  testID?: string
}

/** A read-only row with a label and a value. */
export function DSInfoRow({
  label,
  value,
  layout = 'single',
  leadingAccessory,
  accessory,
  secondaryAccessory,
  onLongPress,
  accessibilityHint,
  showDivider = true,
  style,
  testID = 'ds-info-row',
}: DSInfoRowProps) {
  const { text } = useSemanticColors()
  const { stackAccessories } = useRowStacking()
  // False without a divider, which a style array ignores. The caller's `style` comes after it in
  // the row's style list, and so can override it.
  const divider = useRowDivider(showDivider)
  const isDouble = layout === 'double'
  // Both style sheets have the keys `row`, `group` and `trailing`, so the code below can pick from
  // either.
  const shape = isDouble ? double : single
  // Label "Fee" and value "$5" give "Fee, $5"; without a value it is just "Fee", with no comma
  // left over.
  const fullLabel = value ? `${label}, ${value}` : label

  // A pressable row has the full accessibility label itself.
  const group = onLongPress ? undefined : { accessible: true, ...rowLabelProps(fullLabel) }
  // In the single layout, label and value have no common view of their own, so the label's view
  // speaks for both. That works only if there is a value to add and no leading accessory, which
  // would become part of that element too. Otherwise the texts stay separate elements and are read
  // one by one.
  const isOneElement = !isDouble && group !== undefined && value !== undefined && !leadingAccessory
  // Hides both texts when the label's view already announces them. Otherwise it is false, and
  // spreading false adds no props.
  const hidden = isOneElement && hiddenTexts

  const leading = leadingAccessory && <View style={styles.fixed}>{leadingAccessory}</View>
  const labelText = (
    <Text {...hidden} style={[TYPOGRAPHY.bodyMedium, styles.shrinks, { color: text.secondary }]}>
      {label}
    </Text>
  )
  // The value is aligned right only at the end of a line. In the double layout it follows its
  // label's alignment, and in a stacked row it is set to the left, below the label.
  const valueText = value !== undefined && (
    <Text
      {...hidden}
      style={[
        TYPOGRAPHY.bodyMediumEmphasized,
        tabularFigures,
        { color: text.primary },
        !isDouble && (stackAccessories ? styles.left : styles.right),
      ]}
    >
      {value}
    </Text>
  )
  // Stays outside the view that carries the accessibility label, so that in a row that cannot be
  // held a button passed as an accessory remains an element of its own. At a large text size the
  // accessories may wrap in both layouts.
  const trailing = (accessory || secondaryAccessory) && (
    <View style={stackAccessories ? styles.wrapped : shape.trailing}>
      {accessory}
      {secondaryAccessory}
    </View>
  )

  return (
    <InfoRowContainer
      testID={testID}
      onLongPress={onLongPress}
      accessibilityLabel={fullLabel}
      accessibilityHint={accessibilityHint}
      style={[shape.row, stackAccessories ? styles.column : styles.line, divider, style]}
    >
      {isDouble ? (
        <>
          <View style={[double.group, stackAccessories ? styles.stretched : styles.grows]}>
            {leading}
            <View {...group} style={styles.grows}>
              {labelText}
              {valueText}
            </View>
          </View>
          {trailing}
        </>
      ) : (
        <>
          <View {...(isOneElement ? group : undefined)} style={single.group}>
            {leading}
            {labelText}
          </View>
          {stackAccessories ? (
            <>
              {valueText}
              {trailing}
            </>
          ) : (
            <View style={[single.group, styles.atEnd]}>
              {valueText}
              {trailing}
            </View>
          )}
        </>
      )}
    </InfoRowContainer>
  )
}

type InfoRowContainerProps = {
  children: ReactNode
  onLongPress?: () => void
  accessibilityLabel: string
  accessibilityHint?: string
  style: StyleProp<ViewStyle>
  testID: string
}

/**
 * Without `onLongPress` this is a plain view that ignores the label and the hint, because
 * `DSInfoRow` then labels a view inside it or leaves the texts to be read. With it, the
 * `Pressable` is one accessible element, which is why `group` is undefined in that case.
 */
function InfoRowContainer({
  children,
  onLongPress,
  accessibilityLabel,
  accessibilityHint,
  style,
  testID,
}: InfoRowContainerProps) {
  if (!onLongPress) {
    return (
      <View testID={testID} style={style}>
        {children}
      </View>
    )
  }
  return (
    <Pressable
      accessibilityRole="button"
      {...rowLabelProps(accessibilityLabel)}
      accessibilityHint={accessibilityHint}
      testID={testID}
      onLongPress={onLongPress}
      style={style}
    >
      {children}
    </Pressable>
  )
}

// Not `aria-hidden`: on web, screen readers read these texts instead of the label.
const hiddenTexts = {
  accessibilityElementsHidden: true,
  importantForAccessibility: 'no-hide-descendants',
} as const

const { padding } = dsSizes

const single = StyleSheet.create({
  row: { justifyContent: 'space-between', gap: padding.spacing3, paddingVertical: padding.spacing4 },
  group: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: padding.spacing3 },
  trailing: { flexDirection: 'row', alignItems: 'center', gap: padding.spacing3 },
})

const double = StyleSheet.create({
  row: { gap: padding.spacing4, paddingVertical: padding.spacing4 },
  group: { flexDirection: 'row', alignItems: 'center', gap: padding.spacing4 },
  trailing: { flexDirection: 'row', alignItems: 'center', flexShrink: 0, gap: padding.spacing4 },
})

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center' },
  column: { alignItems: 'flex-start' },
  wrapped: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: padding.spacing3 },
  stretched: { alignSelf: 'stretch' },
  grows: { flex: 1, minWidth: 0 },
  fixed: { flexShrink: 0 },
  shrinks: { flexShrink: 1 },
  atEnd: { justifyContent: 'flex-end' },
  // On web, a long e-mail address breaks only within these widths.
  right: { flexShrink: 1, minWidth: 0, textAlign: 'right' },
  left: { maxWidth: '100%', textAlign: 'left' },
})
