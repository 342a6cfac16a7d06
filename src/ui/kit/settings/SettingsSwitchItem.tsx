/*
 * Lays out a label and a LumoSwitch side by side, and gives the label's text to the switch as
 * well, since the visible text is a separate element. The row holds no state: `value` and
 * `onValueChange` go straight to the switch, so the parent owns the setting.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import LumoSwitch from '../LumoSwitch'

export type SettingsSwitchItemProps = {
  label: string
  value?: boolean
  onValueChange?: (value: boolean) => void
  disabled?: boolean
  switchTestID?: string
  style?: StyleProp<ViewStyle>
}

/** Only the switch can be pressed. */
export default function SettingsSwitchItem({
  label,
  value,
  onValueChange,
  disabled,
  switchTestID,
  style,
}: SettingsSwitchItemProps) {
  return (
    <View style={[styles.row, style]}>
      <LumoText typography="label.large.emphasized" color="color.text" style={styles.label}>
        {label}
      </LumoText>
      <LumoSwitch
        accessibilityLabel={label}
        value={value}
        onValueChange={onValueChange}
        disabled={disabled}
        testID={switchTestID}
      />
    </View>
  )
}

/**
 * `minHeight` is a floor, so a label that wraps can still make the row taller.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(1.5),
    minHeight: spacing(6),
    paddingHorizontal: spacing(2),
    paddingVertical: spacing(1),
  },
  label: { flex: 1 },
})
