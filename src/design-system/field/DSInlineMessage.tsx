/*
 * Draws the small line under a field: either a right-aligned character count or an error or
 * success message. The `type` of the props decides which, and TypeScript then allows only the data
 * belonging to that variant. Messages go through `LiveText`, whereas the count is plain text.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native'
import { LiveText } from '@/platform/liveRegion'
import { useSemanticColors } from '../theme/useTheme'
import { TYPOGRAPHY } from '../tokens2026/constants'
import { tabularFigures } from '../tokens2026/tabularFigures'

/**
 * The `type` field discriminates the union: `max` can be read only after checking for "count", and
 * `message` only once "count" is ruled out.
 */
type Content = { type: 'count'; count: number; max: number } | { type: 'error' | 'success'; message: string }

export type DSInlineMessageProps = Content & { style?: StyleProp<ViewStyle>; testID?: string }

/** The line under a field. */
export function DSInlineMessage(props: DSInlineMessageProps) {
  const { feedback, text } = useSemanticColors()
  const { style, testID = 'ds-inline-message' } = props
  if (props.type === 'count') {
    // Nothing is clamped here, so a count of 130 with a maximum of 120 shows as "130/120".
    return (
      <View testID={testID} style={[styles.line, styles.count, style]}>
        <Text style={[TYPOGRAPHY.labelSmall, tabularFigures, { color: text.secondary }]}>
          {`${props.count}/${props.max}`}
        </Text>
      </View>
    )
  }
  const tone = props.type === 'error' ? feedback.critical : feedback.positive
  return (
    <View testID={testID} style={[styles.line, style]}>
      <LiveText style={[TYPOGRAPHY.labelSmall, styles.message, { color: tone.tertiary }]}>
        {props.message}
      </LiveText>
    </View>
  )
}

const styles = StyleSheet.create({
  line: { width: '100%', flexDirection: 'row', alignItems: 'center' },
  count: { justifyContent: 'flex-end' },
  message: { flex: 1 },
})
