/*
 * Renders small text inset at the sides; typography and colour are fixed, while a caller's `style`
 * comes last and can override the inset.
 */
import { StyleSheet } from 'react-native'
import LumoText, { type LumoTextProps } from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'

export default function SettingsDescription({
  style,
  ...props
}: Omit<LumoTextProps, 'typography' | 'color'>) {
  return <LumoText {...props} typography="body.small" color="color.text" style={[styles.inset, style]} />
}

const styles = StyleSheet.create({ inset: { marginHorizontal: spacing(2) } })
