/*
 * Draws a component name as secondary-coloured text. The label style follows the typography preset
 * in the array, so its monospace family replaces the preset's font.
 */
import { StyleSheet, Text } from 'react-native'
import { monospace } from '@/design-system/classic/monospace'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { TYPOGRAPHY } from '@/design-system/tokens2026/constants'

/** Names the file of the component shown below it. */
export function DesignSandboxComponentLabel({ name }: { name: string }) {
  const { text } = useSemanticColors()
  return (
    <Text style={[TYPOGRAPHY.labelMediumEmphasized, styles.label, { color: text.secondary }]}>{name}</Text>
  )
}

const styles = StyleSheet.create({ label: { fontFamily: monospace } })
