/*
 * Draws an account as a pressable row with its icon, its name and an optional icon at the end. The
 * outer View takes the full width and the caller's `style`, the middle one carries the optional
 * border, and the pressable inside holds the content. Nothing is stored here: which account is
 * selected comes from the parent.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import type { IconComponent } from '@/design-system/icons/createIcon'
import { LumoPressable } from '@/design-system/modal/LumoPressable'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import { selectedButtonProps } from '@/platform/accessibilityProps'
import { MerchantIcon } from '@/ui/headers/MerchantIcon'
import { settingsMessages } from '@/ui/headers/settingsMessages'
import { useIntl } from '@wisp/intl'

export type SettingsMerchantItemProps = {
  /**
   * Anything with these fields fits. `token` is not read here but reaches MerchantIcon with the
   * rest of the account.
   */
  account: { token: string; nickname?: string | null; icon?: string | null }
  /** Usually a check mark for the selected account. */
  accessoryIcon?: IconComponent
  /** For a row that is one of several choices: tells screen readers what the check mark shows. */
  isSelected?: boolean
  /**
   * Frames the row: the border brings its own outer margin, and the inner padding shrinks from
   * `spacing(2)` to `spacing(1)` to make up for part of it.
   */
  showBorder?: boolean
  /**
   * May be left out, and a press then does nothing. It is called without the press event.
   */
  onPress?: () => void
  style?: StyleProp<ViewStyle>
}

export default function SettingsMerchantItem({
  account,
  accessoryIcon: AccessoryIcon,
  isSelected,
  showBorder = false,
  onPress,
  style,
}: SettingsMerchantItemProps) {
  const { isDark } = useTheme()
  const intl = useIntl()
  // The name falls back with `||` rather than `??`, so an empty nickname gets the translated text
  // for unnamed accounts just as null and undefined do.
  return (
    <View style={[styles.container, style]}>
      <View style={showBorder && [styles.border, { borderColor: wispColor('color.border', isDark) }]}>
        <LumoPressable
          accessibilityRole="button"
          {...(isSelected !== undefined && selectedButtonProps(isSelected))}
          ios_pressedColor="color.background.action.secondary.pressed"
          onPress={() => onPress?.()}
          style={[styles.row, showBorder && styles.narrow]}
        >
          <MerchantIcon account={account} size={28} />
          <LumoText typography="body.medium.emphasized" color="color.text" style={styles.name}>
            {account.nickname || intl.formatMessage(settingsMessages.unnamedAccount)}
          </LumoText>
          {AccessoryIcon && <AccessoryIcon width={16} height={16} fill={wispColor('color.icon', isDark)} />}
        </LumoPressable>
      </View>
    </View>
  )
}

/**
 * The border's `overflow: 'hidden'` clips the row, and with it the pressed colour, to the rounded
 * corners. `name` takes the free width, which pushes the accessory icon to the end.
 */
const styles = StyleSheet.create({
  container: { width: '100%' },
  border: { marginHorizontal: spacing(2), borderWidth: 1, borderRadius: 8, overflow: 'hidden' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing(1.5),
    paddingHorizontal: spacing(2),
    paddingVertical: spacing(1.5),
  },
  narrow: { paddingHorizontal: spacing(1) },
  name: { flex: 1 },
})
