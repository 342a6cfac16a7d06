import { StyleSheet, View } from 'react-native'
import { spacing } from '@/design-system/theme/spacing'
import LumoSpinner from './LumoSpinner'

/** The foot of a list whose next page is on its way. */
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
