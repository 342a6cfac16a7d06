/*
 * Draws a pressable list row with up to three stacked texts, a trailing text and a hairline along
 * the bottom edge. The texts that are present are joined into one label for the whole row, so a
 * screen reader meets a single button. Press feedback comes from the render callback, which dims
 * the inner view, separator included.
 */
import { type PressableProps, StyleSheet, Text, View } from 'react-native'
import { rowLabelProps } from '@/platform/accessibilityProps'
import { LumoPressable } from '../modal/LumoPressable'
import { useSemanticColors } from '../theme/useTheme'
import { TYPOGRAPHY } from '../tokens2026/constants'
import { dsSizes } from '../tokens2026/dsSizes'
import { tabularFigures } from '../tokens2026/tabularFigures'

export type FlatListRowProps = {
  primaryText: string
  /**
   * For this and the other optional texts an empty string counts as absent, both on screen and in
   * the spoken label.
   */
  secondaryText?: string
  tertiaryText?: string
  trailingText?: string
  onPress?: PressableProps['onPress']
  testID?: string
  /** The separator's inset, applied on both sides. */
  separatorLeftInset?: number
}

const { padding } = dsSizes

/**
 * The default inset is twice the row's horizontal padding, so the hairline starts and ends one
 * padding step further in than the row's content.
 */
export function FlatListRow({
  primaryText,
  secondaryText,
  tertiaryText,
  trailingText,
  onPress,
  testID,
  separatorLeftInset = padding.spacing6 + padding.spacing6,
}: FlatListRowProps) {
  const { stroke, text } = useSemanticColors()
  // `filter(Boolean)` drops missing texts before joining, so "Coffee" with only a trailing "4.50"
  // reads "Coffee, 4.50" without stray commas. The separator is positioned absolutely, so it adds
  // no height to the row.
  return (
    <LumoPressable
      accessibilityRole="button"
      {...rowLabelProps([primaryText, secondaryText, tertiaryText, trailingText].filter(Boolean).join(', '))}
      testID={testID}
      onPress={onPress}
      style={styles.target}
    >
      {({ pressed }) => (
        <View style={[styles.row, pressed && styles.pressed]}>
          <View style={styles.texts}>
            <Text
              numberOfLines={2}
              style={[TYPOGRAPHY.bodyMediumEmphasized, styles.shrinks, { color: text.primary }]}
            >
              {primaryText}
            </Text>
            {secondaryText ? (
              <Text numberOfLines={1} style={[TYPOGRAPHY.bodyMedium, styles.detail, { color: text.primary }]}>
                {secondaryText}
              </Text>
            ) : null}
            {tertiaryText ? (
              <Text
                numberOfLines={1}
                style={[TYPOGRAPHY.bodyMedium, styles.detail, { color: text.secondary }]}
              >
                {tertiaryText}
              </Text>
            ) : null}
          </View>
          {trailingText ? (
            <Text
              numberOfLines={1}
              style={[TYPOGRAPHY.rowSecondaryLabel, tabularFigures, { color: text.primary }]}
            >
              {trailingText}
            </Text>
          ) : null}
          <View
            style={[
              styles.separator,
              {
                left: separatorLeftInset,
                right: separatorLeftInset,
                backgroundColor: stroke.default.primary,
              },
            ]}
          />
        </View>
      )}
    </LumoPressable>
  )
}

/**
 * `minHeight` rather than a fixed height lets the row grow with a two-line title or larger text.
 * `texts` takes the width that the trailing text leaves over. The negative `outlineOffset` draws
 * the outline inside the row's edges.
 */
const styles = StyleSheet.create({
  target: { outlineOffset: -2 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: padding.spacing7 + padding.spacing6,
    paddingHorizontal: padding.spacing6,
    paddingVertical: padding.spacing5,
  },
  pressed: { opacity: 0.6 },
  texts: { flex: 1, paddingRight: padding.spacing5 },
  shrinks: { flexShrink: 1 },
  detail: { flexShrink: 1, marginTop: 2 },
  separator: { position: 'absolute', bottom: 0, height: StyleSheet.hairlineWidth },
})
