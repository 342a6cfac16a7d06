/*
 * Centres a small spinner in a padded area; the test ID goes to the spinner itself, not to the
 * area around it.
 */
import { StyleSheet, View } from 'react-native'
import { spacing } from '@/design-system/theme/spacing'
import LumoSpinner from './LumoSpinner'

/** A list's footer while its next page loads. */
export function FetchingMoreIndicator({ testID }: { testID?: string }) {
  return (
    <View style={styles.area}>
      <LumoSpinner size="small" testID={testID} />
    </View>
  )
}

const styles = StyleSheet.create({
  area: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: spacing(4) },
})
