/*
 * Shows `value` as a formatted day and opens the date picker when that day is pressed. The
 * component keeps no copy of the date: a picked day goes out through `onChange`, and the row
 * changes only when the parent passes a new `value`. The same `timeZone` goes to the formatter and
 * to the picker hook, so the text and the picker agree on the day.
 */
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { fieldLabel } from '@/design-system/field/fieldLabel'
import { spacing } from '@/design-system/theme/spacing'
import LumoPressableText from '@/ui/kit/LumoPressableText'
import { browserTimeZone, useIntl } from '@wisp/intl'
import { useAnchoredDatePicker } from './useAnchoredDatePicker'

export type LumoDatePickerProps = {
  value: Date
  onChange: (date: Date) => void
  minimumDate?: Date
  maximumDate?: Date
  label?: string
  disabled?: boolean
  testID?: string
  /** Shows and returns calendar days in this time zone instead of the device's. */
  timeZone?: string
}

/** A form row with a label and a pressable date. */
export function LumoDatePicker({
  value,
  onChange,
  minimumDate,
  maximumDate,
  label,
  disabled,
  testID,
  timeZone,
}: LumoDatePickerProps) {
  const intl = useIntl()
  const { anchor, pickDate } = useAnchoredDatePicker(timeZone)
  // Without `timeZone`, use the device's zone rather than the account's, to match the picker.
  const dateOptions = { style: 'medium-year-month-day', timeZone: timeZone ?? browserTimeZone } as const
  const date = intl.formatDateTime(value, dateOptions)

  const press = async () => {
    const picked = await pickDate({ initialDate: value, minimumDate, maximumDate })
    // A dismissed picker gives null, and `onChange` is then not called.
    if (picked) onChange(picked)
  }

  // `collapsable={false}` keeps the wrapper as a real native view on Android, so that the anchor
  // ref has something to measure.
  return (
    <View style={styles.row}>
      {label ? (
        <LumoText typography="body.small" color="color.text.subdued" style={styles.label}>
          {label}
        </LumoText>
      ) : null}
      <View ref={anchor} collapsable={false} style={styles.date}>
        <LumoPressableText
          accessibilityLabel={fieldLabel([label, date])}
          typography="body.small.emphasized"
          color="color.text.action.primary"
          disabled={disabled}
          testID={testID}
          onPress={() => void press()}
        >
          {date}
        </LumoPressableText>
      </View>
    </View>
  )
}

export default LumoDatePicker

/**
 * Without a label the date is the only child, which `space-between` would put at the start; the
 * auto margin keeps it at the end.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing(1.5) },
  label: { flexShrink: 1 },
  date: { marginLeft: 'auto', alignItems: 'flex-end' },
})
