import { StyleSheet, View } from 'react-native'
import { ChevronRightIcon } from '../icons/icons'
import { useSemanticColors } from '../theme/useSemanticColors'

/** A chevron fills half of its grid: drawn at twice the size, it fills this square and keeps a visible stroke. */
export function TitleChevron({ size }: { size: number }) {
  const { icons } = useSemanticColors()
  return (
    <View style={[styles.square, { width: size, height: size }]}>
      <ChevronRightIcon width={2 * size} fill={icons.secondary} />
    </View>
  )
}

const styles = StyleSheet.create({ square: { alignItems: 'center', justifyContent: 'center' } })
