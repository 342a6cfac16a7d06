/*
 * Draws the label and description above a field, leaving out whichever is missing.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { useSemanticColors } from '../theme/useTheme'
import { TYPOGRAPHY } from '../tokens2026/constants'

export type DSFieldHeaderProps = { label?: string; description?: string; style?: StyleProp<ViewStyle> }

export function DSFieldHeader({ label, description, style }: DSFieldHeaderProps) {
  const { text } = useSemanticColors()
  // Returning null rather than an empty View matters in the fields' containers: they put a gap
  // between children, so an empty header would still push the field down.
  if (!label && !description) return null
  return (
    <View style={[styles.header, style]}>
      {label ? (
        <Text style={[TYPOGRAPHY.labelMediumEmphasized, { color: text.primary }]}>{label}</Text>
      ) : null}
      {description ? (
        <Text style={[TYPOGRAPHY.labelSmall, { color: text.secondary }]}>{description}</Text>
      ) : null}
    </View>
  )
}

const styles = StyleSheet.create({ header: { alignItems: 'flex-start' } })
