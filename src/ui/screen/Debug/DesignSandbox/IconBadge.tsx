import { StyleSheet, View } from 'react-native'
import type { IconComponent } from '@/design-system/icons/icons'
import { useSemanticColors } from '@/design-system/theme/useSemanticColors'

export function IconBadge({ icon: Icon }: { icon: IconComponent }) {
  const { background, icons } = useSemanticColors()
  return (
    <View style={[styles.badge, { backgroundColor: background.fill }]}>
      <Icon width={20} fill={icons.primary} />
    </View>
  )
}

const size = 36

const styles = StyleSheet.create({
  badge: {
    width: size,
    height: size,
    borderRadius: size / 2,
    alignItems: 'center',
    justifyContent: 'center',
  },
})
