/*
 * Shows a section's title, marked as a header for screen readers, above a divider. The divider is
 * on unless `showDivider` is false, so a section that says nothing about it gets one.
 */
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import HorizontalDivider from '../HorizontalDivider'

export type SettingsSectionHeaderProps = { title?: string; showDivider?: boolean }

export default function SettingsSectionHeader({ title, showDivider = true }: SettingsSectionHeaderProps) {
  return (
    <View style={styles.header}>
      <LumoText accessibilityRole="header" typography="body.medium" color="color.text">
        {title}
      </LumoText>
      {showDivider && <HorizontalDivider />}
    </View>
  )
}

const styles = StyleSheet.create({ header: { marginHorizontal: spacing(2), gap: spacing(1) } })
