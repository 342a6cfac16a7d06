/*
 * Centres a large spinner above a line of text. It has no button and no timer, so the caller must
 * replace it when the request succeeds or fails.
 */
import { StyleSheet } from 'react-native'
import { SafeAreaView } from 'react-native-safe-area-context'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import LumoSpinner from '@/ui/kit/LumoSpinner'

/** The page of a flow while its request is in flight. */
export function ProgressScreen({ text }: { text: string }) {
  // The polite live region lets Android's screen reader announce a changed text without
  // interrupting speech.
  return (
    <SafeAreaView style={styles.area}>
      <LumoSpinner size="large" />
      <LumoText
        accessibilityLiveRegion="polite"
        typography="body.large"
        color="color.text.subdued"
        style={styles.text}
      >
        {text}
      </LumoText>
    </SafeAreaView>
  )
}

const styles = StyleSheet.create({
  area: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: spacing(2), padding: spacing(3) },
  text: { textAlign: 'center' },
})
