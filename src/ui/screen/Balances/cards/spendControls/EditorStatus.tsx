/*
 * Fills the area of an editor with a spinner while its data loads, or with an error message whose
 * action calls onRetry. It keeps no state: the caller decides when to swap it for the form.
 */
import { StyleSheet, View } from 'react-native'
import { Spinner2026 } from '@/design-system/button/Spinner2026'
import { useSemanticColors } from '@/design-system/theme/useTheme'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import { MessageScreen } from '@/ui/kit/MessageScreen'

type Props = { status: 'loading' | 'error'; loadingLabel: string; errorTitle: string; onRetry: () => void }

/** Stands in for an editor's form until the card's controls are there. */
export function EditorStatus({ status, loadingLabel, errorTitle, onRetry }: Props) {
  const { icons } = useSemanticColors()
  return (
    <View style={styles.area}>
      {status === 'loading' ? (
        <Spinner2026 size={24} color={icons.primary} accessibilityLabel={loadingLabel} />
      ) : (
        <MessageScreen type="error" title={errorTitle} onActionPressed={onRetry} />
      )}
    </View>
  )
}

/**
 * Grows to fill the space it is given, and the minimum height keeps the content from collapsing
 * where there is none to fill.
 */
const styles = StyleSheet.create({
  area: {
    flexGrow: 1,
    minHeight: 280,
    justifyContent: 'center',
    alignItems: 'center',
    padding: dsSizes.padding.spacing6,
  },
})
