/*
 * Renders one pressable choice: a label, an optional subtitle and a checkbox or radio mark. The
 * row does not keep the selection itself. isSelected decides both the mark and the checked state
 * given to assistive technology, and a press just calls onPress, so the parent has to update the
 * selection and render again.
 */
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { CheckIcon } from '@/design-system/icons/icons'
import { LumoPressable } from '@/design-system/modal/LumoPressable'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { rowLabelProps } from '@/platform/accessibilityProps'

type ChoiceRowProps = {
  /**
   * Picks the mark as well as the accessibility role, so what is seen and what is announced agree.
   */
  role: 'checkbox' | 'radio'
  label: string
  /**
   * An empty string counts as no subtitle: it gives neither a second line nor an accessibility
   * hint.
   */
  subtitle?: string
  isSelected: boolean
  /** The test ID of the mark, which is rendered only while the row is selected. */
  markTestID?: string
  hasDivider: boolean
  /**
   * Also called when the row is already selected, so the handler of a radio has to cope with a
   * repeated choice.
   */
  onPress: () => void
}

export function ChoiceRow({
  role,
  label,
  subtitle,
  isSelected,
  markTestID,
  hasDivider,
  onPress,
}: ChoiceRowProps) {
  const { isDark } = useTheme()
  return (
    <LumoPressable
      accessibilityRole={role}
      {...rowLabelProps(label)}
      accessibilityHint={subtitle || undefined}
      aria-checked={isSelected}
      onPress={onPress}
      style={[
        styles.row,
        hasDivider && { borderBottomWidth: 1, borderBottomColor: wispColor('color.border', isDark) },
      ]}
    >
      <View style={styles.texts}>
        <LumoText typography="body.large" color="color.text">
          {label}
        </LumoText>
        {subtitle ? (
          <LumoText typography="label.small" color="color.text.subdued">
            {subtitle}
          </LumoText>
        ) : null}
      </View>
      {role === 'checkbox' ? (
        <Checkbox isChecked={isSelected} testID={markTestID} />
      ) : (
        <Radio isSelected={isSelected} testID={markTestID} />
      )}
    </LumoPressable>
  )
}

function Checkbox({ isChecked, testID }: { isChecked: boolean; testID?: string }) {
  const { isDark } = useTheme()
  // Both states share the mark and box styles, so the label does not shift when the selection
  // changes.
  if (!isChecked) {
    return <View style={[styles.mark, styles.box, { borderColor: wispColor('color.border', isDark) }]} />
  }
  const checked = {
    borderColor: wispColor('color.border.action.primary', isDark),
    backgroundColor: wispColor('color.background.action.primary', isDark),
  }
  // Borders of 2 on each side leave 16 of the mark's 20, which is room for the icon's 14.
  return (
    <View testID={testID} style={[styles.mark, styles.box, checked]}>
      <CheckIcon width={14} height={14} fill={wispColor('color.text.onAction.primary', isDark)} />
    </View>
  )
}

function Radio({ isSelected, testID }: { isSelected: boolean; testID?: string }) {
  const { isDark } = useTheme()
  // The ring is drawn in both states and changes only its colour; the dot inside is added on
  // selection.
  const ring = wispColor(isSelected ? 'color.border.action.primary' : 'color.border', isDark)
  return (
    <View style={[styles.mark, styles.ring, { borderColor: ring }]}>
      {isSelected && (
        <View
          testID={testID}
          style={[styles.dot, { backgroundColor: wispColor('color.background.action.primary', isDark) }]}
        />
      )}
    </View>
  )
}

/**
 * A radius of half the size makes a circle: 10 for the ring of 20, 5 for the dot of 10. Change
 * size and radius together.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing(1.5), paddingVertical: 16 },
  texts: { flex: 1, gap: spacing(0.25) },
  mark: { width: 20, height: 20, borderWidth: 2, alignItems: 'center', justifyContent: 'center' },
  box: { borderRadius: 4 },
  ring: { borderRadius: 10 },
  dot: { width: 10, height: 10, borderRadius: 5 },
})
