/*
 * Stacks a section header and the given rows in a spaced View, which also receives the remaining
 * props. An undefined `showDivider` is passed on as it is, so the header's own default applies.
 */
import { StyleSheet, View, type ViewProps } from 'react-native'
import { spacing } from '@/design-system/theme/spacing'
import SettingsSectionHeader, { type SettingsSectionHeaderProps } from './SettingsSectionHeader'

export type SettingsSectionProps = ViewProps & SettingsSectionHeaderProps

export default function SettingsSection({
  title,
  showDivider,
  children,
  style,
  ...props
}: SettingsSectionProps) {
  return (
    <View {...props} style={[styles.section, style]}>
      <SettingsSectionHeader title={title} showDivider={showDivider} />
      {children}
    </View>
  )
}

const styles = StyleSheet.create({ section: { marginTop: spacing(1), paddingTop: spacing(2) } })
