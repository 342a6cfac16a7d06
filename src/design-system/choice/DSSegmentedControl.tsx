/*
 * Draws a row of equally wide tabs, one for each option, and highlights the one whose key is
 * selected. It keeps no selection of its own: a press reports the key, and the highlight moves
 * once the caller passes it back as `selectedKey`.
 */
import { Pressable, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { useSemanticColors } from '../theme/useTheme'
import { TYPOGRAPHY } from '../tokens2026/constants'
import { dsSizes } from '../tokens2026/dsSizes'

export type DSSegmentedControlProps<Key extends string> = {
  /**
   * Keys must be unique, since they identify the segments for React and decide which one is
   * selected; a duplicate would highlight two.
   */
  options: readonly { key: Key; label: string }[]
  /**
   * With undefined, or a key that no option has, no segment is highlighted.
   */
  selectedKey: Key | undefined
  /**
   * Also called for the segment that is already selected, so the handler must cope with a repeated
   * key.
   */
  onSelect: (key: Key) => void
  style?: StyleProp<ViewStyle>
  testID?: string
}

/**
 * `Key` is inferred as the union of the option keys, so the handler gets that union and not a
 * plain string.
 */
export function DSSegmentedControl<Key extends string>({
  options,
  selectedKey,
  onSelect,
  style,
  testID = 'ds-segmented-control',
}: DSSegmentedControlProps<Key>) {
  const colors = useSemanticColors()
  const surface = {
    borderColor: colors.stroke.default.primary,
    backgroundColor: colors.background.surface,
  }
  return (
    <View accessibilityRole="tablist" testID={testID} style={[styles.container, surface, style]}>
      {options.map(({ key, label }) => {
        const isSelected = key === selectedKey
        return (
          <Pressable
            key={key}
            accessibilityRole="tab"
            accessibilityLabel={label}
            aria-selected={isSelected}
            onPress={() => onSelect(key)}
            style={[styles.tab, isSelected && { backgroundColor: colors.background.fill }]}
          >
            <Text
              // The segments share a fixed width: larger text would be cut off.
              maxFontSizeMultiplier={1.5}
              style={[styles.label, { color: isSelected ? colors.text.active : colors.text.primary }]}
            >
              {label}
            </Text>
          </Pressable>
        )
      })}
    </View>
  )
}

const { padding, borderRadius } = dsSizes

/**
 * `flex: 1` with a `minWidth` of 0 lets a long label shrink instead of widening its tab at the
 * cost of the others.
 */
const styles = StyleSheet.create({
  container: {
    flexDirection: 'row',
    alignItems: 'stretch',
    borderWidth: 1,
    borderRadius: borderRadius.rounded,
    padding: padding.spacing2,
  },
  tab: {
    flex: 1,
    minWidth: 0,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: borderRadius.rounded,
    paddingHorizontal: padding.spacing4,
    paddingVertical: padding.spacing3,
  },
  label: {
    ...TYPOGRAPHY.labelMediumEmphasized550,
    textAlign: 'center',
    flexShrink: 1,
    // Inter renders slightly low in its line box.
    transform: [{ translateY: -1 }],
  },
})
