/*
 * Colours the platform switch by value, disabled state and theme. The caller's remaining props are
 * spread last, so a `thumbColor` or `trackColor` passed in replaces the computed one.
 */
import { Platform, Switch, type SwitchProps } from 'react-native'
import { withAlpha } from '@/design-system/classic/colorValues'
import { wispColor } from '@/design-system/classic/wispColor'
import { useTheme } from '@/design-system/theme/useTheme'

export default function LumoSwitch({ value = false, disabled = false, ...props }: SwitchProps) {
  const { isDark } = useTheme()
  const on = wispColor('color.icon.action.primary', isDark)
  const off = wispColor('color.icon', isDark)
  const offTrack = wispColor('color.icon.onFeedback.neutral', isDark)
  const thumb = value ? on : off
  // Disabling fades the colours but keeps on and off distinct: the thumb drops to 0.4 opacity, the
  // track of a switch that is on from 0.5 to 0.2.
  const thumbColor = disabled ? withAlpha(thumb, 0.4) : thumb
  return (
    <Switch
      thumbColor={thumbColor}
      trackColor={{
        true: withAlpha(on, disabled ? 0.2 : 0.5),
        false: disabled ? withAlpha(offTrack, 0.4) : offTrack,
      }}
      // On web, the thumb colour of a switch that is on comes from a separate prop.
      {...(Platform.OS === 'web' && { activeThumbColor: thumbColor })}
      value={value}
      disabled={disabled}
      {...props}
    />
  )
}
