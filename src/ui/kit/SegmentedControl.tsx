/*
 * Draws a row of options with the selected one raised on a surface colour. The parent owns the
 * selection: a tap only calls `onSelect`, and the highlight moves when a new `selectedKey` comes
 * back. The row stacking flag switches the segments from equal widths to widths that follow their
 * labels.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { wispShadow } from '@/design-system/classic/wispTokens'
import { LumoPressable } from '@/design-system/modal/LumoPressable'
import { useRowStacking } from '@/design-system/row/rowLayout'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'

/**
 * `Key` is inferred from the caller's options, so `onSelect` hands back the caller's own union of
 * keys and not a plain string.
 */
export type SegmentedControlProps<Key extends string> = {
  /**
   * Keys must be unique: they identify the segments to React and decide which one is highlighted.
   */
  options: readonly { key: Key; label: string }[]
  selectedKey: Key
  /** Also called for a tap on the selected segment. */
  onSelect: (key: Key) => void
  style?: StyleProp<ViewStyle>
}

export function SegmentedControl<Key extends string>({
  options,
  selectedKey,
  onSelect,
  style,
}: SegmentedControlProps<Key>) {
  const { isDark } = useTheme()
  // When false, each of three segments takes a third of the width left after padding and gaps.
  // When true, a segment starts at its label's width and grows to fill its row.
  const { stackAccessories: isTextLarge } = useRowStacking()
  // The shadow is static but the background depends on the theme, so the two are joined here. The
  // pair goes last in the segment's style list to win over the base styles.
  const selected = [styles.selected, { backgroundColor: wispColor('color.background.surface', isDark) }]
  return (
    <View
      accessibilityRole="tablist"
      style={[styles.control, { backgroundColor: wispColor('color.neutral.25', isDark) }, style]}
    >
      {options.map(({ key, label }) => {
        const isSelected = key === selectedKey
        return (
          <LumoPressable
            key={key}
            accessibilityRole="tab"
            aria-selected={isSelected}
            ios_pressedColor="color.background.offset"
            onPress={() => onSelect(key)}
            style={[styles.segment, isTextLarge ? styles.fitted : styles.equal, isSelected && selected]}
          >
            <LumoText
              typography="label.medium.emphasized"
              color={isSelected ? 'color.text' : 'color.neutral.500'}
              style={styles.label}
            >
              {label}
            </LumoText>
          </LumoPressable>
        )
      })}
    </View>
  )
}

const styles = StyleSheet.create({
  control: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: spacing(0.25),
    padding: spacing(0.5),
    borderRadius: spacing(1),
  },
  segment: {
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: spacing(1),
    borderRadius: spacing(0.75),
  },
  equal: { flex: 1 },
  // Large labels would overlap in equal segments, so they wrap onto more rows.
  fitted: { flexGrow: 1, paddingHorizontal: spacing(1) },
  selected: { boxShadow: wispShadow('shadow.small') },
  label: { textAlign: 'center' },
})
