import { useState } from 'react'
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { fieldLabel } from '@/design-system/field/fieldLabel'
import { CalendarIcon } from '@/design-system/icons/icons'
import { LumoPressable } from '@/design-system/modal/LumoPressable'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { browserTimeZone, useIntl } from '@wisp/intl'
import { useAnchoredDatePicker } from './useAnchoredDatePicker'

export type LumoDatePickerButtonProps = {
  value: Date
  onChange: (date: Date) => void
  minimumDate?: Date
  maximumDate?: Date
  disabled?: boolean
  testID?: string
  /** Shown instead of the date until the date counts as chosen. */
  placeholder?: string
  /** Whether the date counts as chosen from the start. Defaults to true unless there is a placeholder. */
  hasInitialValue?: boolean
  /** Called once, when the first press's picker closes. The date then counts as chosen even if none was picked. */
  onSelectionChange?: (isChosen: true) => void
  style?: StyleProp<ViewStyle>
  accessibilityLabel?: string
  /** Moves the icon to the far end. */
  endAlignIcon?: boolean
  /** Shows and returns calendar days in this time zone instead of the device's. */
  timeZone?: string
}

export function LumoDatePickerButton({
  value,
  onChange,
  minimumDate,
  maximumDate,
  disabled = false,
  testID,
  placeholder,
  hasInitialValue,
  onSelectionChange,
  style,
  accessibilityLabel,
  endAlignIcon = false,
  timeZone,
}: LumoDatePickerButtonProps) {
  const intl = useIntl()
  const { isDark } = useTheme()
  const { anchor, pickDate } = useAnchoredDatePicker(timeZone)
  const [showsValue, setShowsValue] = useState(hasInitialValue ?? placeholder === undefined)
  // Without `timeZone`, use the device's zone rather than the account's, to match the picker.
  const dateOptions = { style: 'medium-year?-month-day', timeZone: timeZone ?? browserTimeZone } as const
  const date = showsValue ? intl.formatDateTime(value, dateOptions) : undefined

  const press = async () => {
    const isFirst = !showsValue
    setShowsValue(true)
    const picked = await pickDate({ initialDate: value, minimumDate, maximumDate })
    if (picked) onChange(picked)
    if (isFirst) onSelectionChange?.(true)
  }

  return (
    <LumoPressable
      ref={anchor}
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel ?? fieldLabel([placeholder, date])}
      clipAndroidRipple
      disabled={disabled}
      testID={testID}
      onPress={() => void press()}
      style={[
        styles.button,
        {
          borderColor: wispColor('color.border', isDark),
          backgroundColor: wispColor('color.background.surface', isDark),
        },
        style,
      ]}
    >
      <LumoText
        typography="body.medium"
        color="color.text"
        numberOfLines={1}
        style={endAlignIcon ? styles.wideText : styles.text}
      >
        {date ?? placeholder}
      </LumoText>
      <CalendarIcon width={16} height={16} fill={wispColor('color.icon', isDark)} />
    </LumoPressable>
  )
}

export default LumoDatePickerButton

const styles = StyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(1),
    paddingHorizontal: spacing(1.5),
    paddingVertical: spacing(1.25),
    borderWidth: 1,
    borderRadius: dsSizes.borderRadius.medium,
  },
  text: { flexShrink: 1 },
  wideText: { flex: 1 },
})
