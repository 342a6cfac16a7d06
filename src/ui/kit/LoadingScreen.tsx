/*
 * Centres a spinner in the space that the parent gives it; the padding keeps room around the
 * spinner where the parent sets no height.
 */
import { StyleSheet, View } from 'react-native'
import { spacing } from '@/design-system/theme/spacing'
import LumoSpinner, { type LumoSpinnerProps } from './LumoSpinner'

export function LoadingScreen({ size }: Pick<LumoSpinnerProps, 'size'>) {
  return (
    <View style={styles.area} testID="loading-screen">
      <LumoSpinner size={size} />
    </View>
  )
}

const styles = StyleSheet.create({
  area: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: spacing(2),
    paddingVertical: spacing(8),
  },
})
