/*
 * Draws a single settings line, a label with an optional accessory at its end, and builds a switch
 * line on top of it.
 */
import type { ReactNode } from 'react'
import { Pressable, StyleSheet, Switch, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'

type SettingsRowProps = { label: string; onPress?: () => void; accessory?: ReactNode }

export function SettingsRow({ label, onPress, accessory }: SettingsRowProps) {
  const { isDark } = useTheme()
  const content = (
    <>
      <LumoText typography="body.medium" color="color.text.emphasized" style={styles.label}>
        {label}
      </LumoText>
      {accessory}
    </>
  )
  // The border colour depends on the theme, so it is added at render time and cannot live in the
  // static sheet.
  const style = [styles.row, { borderColor: wispColor('color.border', isDark) }]
  // Without onPress the row is a plain View, so it is not announced as a button and leaves touches
  // to its accessory, such as the Switch below.
  if (!onPress) return <View style={style}>{content}</View>
  return (
    <Pressable accessibilityRole="button" onPress={onPress} style={style}>
      {content}
    </Pressable>
  )
}

type SettingsSwitchProps = { label: string; value: boolean; onChange: (value: boolean) => void }

export function SettingsSwitch({ label, value, onChange }: SettingsSwitchProps) {
  // The visible label is a separate text element, so the Switch needs the name as its own
  // accessibility label.
  const control = <Switch accessibilityLabel={label} value={value} onValueChange={onChange} />
  return <SettingsRow label={label} accessory={control} />
}

/**
 * The label's flex takes the free width and pushes the accessory to the far edge. minHeight lets a
 * wrapped label grow the row.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(1),
    paddingHorizontal: spacing(2),
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  label: { flex: 1 },
})
