/*
 * Draws one option of a select list as a pressable row with its icon, texts, trailing value and a
 * check mark when selected. The row keeps no selection of its own: a press reports the item's id
 * through `onSelect`, and the parent decides what `isSelected` is next. In the large layout the
 * trailing value moves below the texts and the line limits are lifted.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { CheckCircleIcon } from '@/design-system/icons/icons'
import { LumoPressable } from '@/design-system/modal/LumoPressable'
import { useRowStacking } from '@/design-system/row/rowLayout'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { tabularFigures } from '@/design-system/tokens2026/tabularFigures'
import { selectedButtonProps } from '@/platform/accessibilityProps'
import { IconWell } from './IconWell'
import type { SelectItem } from './SelectGroup'

type SelectBottomSheetRowProps = {
  item: SelectItem
  isSelected: boolean
  /**
   * The last row goes without the hairline that separates it from a following row.
   */
  isLast: boolean
  onSelect: (id: string) => void
  /**
   * Comes last in the style list, so it overrides the row's own styles, the disabled opacity
   * included.
   */
  style?: StyleProp<ViewStyle>
}

export function SelectBottomSheetRow({
  item,
  isSelected,
  isLast,
  onSelect,
  style,
}: SelectBottomSheetRowProps) {
  const { isDark } = useTheme()
  const { id, title, subtitle, trailing, icon, showIconWell, disabled = false } = item
  const isLarge = useRowStacking().stackAccessories
  const numberOfLines = isLarge ? undefined : 1
  const hasTexts = title !== undefined || subtitle !== undefined
  // Stacking needs a column of texts to stack in. A row with just an icon and a `trailing` of
  // "5.00" keeps the value at its end even in the large layout.
  const isStacked = isLarge && hasTexts
  // Built once and placed in one of two spots below: in the text column if stacked, otherwise
  // beside it. An empty string becomes null here, so that no bare string ends up directly in a
  // View, which React Native does not allow.
  const amount = trailing ? (
    <LumoText typography="body.medium" color="color.text" style={tabularFigures}>
      {trailing}
    </LumoText>
  ) : null
  return (
    <LumoPressable
      accessibilityRole="button"
      aria-disabled={disabled}
      {...selectedButtonProps(isSelected)}
      disabled={disabled}
      ios_pressedColor="color.background.form.pressed"
      onPress={() => onSelect(id)}
      style={[
        styles.row,
        !isLast && {
          borderBottomWidth: StyleSheet.hairlineWidth,
          borderBottomColor: wispColor('color.border', isDark),
        },
        disabled && styles.disabled,
        style,
      ]}
    >
      {icon && (showIconWell ? <IconWell>{icon}</IconWell> : icon)}
      {hasTexts && (
        <View style={styles.texts}>
          {title !== undefined && (
            <LumoText typography="body.medium.emphasized" color="color.text" numberOfLines={numberOfLines}>
              {title}
            </LumoText>
          )}
          {subtitle ? (
            <LumoText
              typography="body.medium"
              color="color.text.subdued"
              numberOfLines={isLarge ? undefined : 2}
            >
              {subtitle}
            </LumoText>
          ) : null}
          {isStacked && amount}
        </View>
      )}
      {!isStacked && amount}
      {isSelected && <CheckCircleIcon width={16} height={16} fill={wispColor('color.icon', isDark)} />}
    </LumoPressable>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing(1.5),
    paddingVertical: spacing(2.5),
    paddingHorizontal: spacing(2),
  },
  disabled: { opacity: 0.4 },
  texts: { flex: 1 },
})
