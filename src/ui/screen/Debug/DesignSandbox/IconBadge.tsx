/*
 * Centres its children on a round background of fixed size, coloured from the current theme.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSemanticColors } from '@/design-system/theme/useTheme'

export function IconBadge({ children }: { children: ReactNode }) {
  const { background } = useSemanticColors()
  return <View style={[styles.badge, { backgroundColor: background.fill }]}>{children}</View>
}

/**
 * Using half the size as the radius turns the square into a circle: 36 / 2 = 18.
 */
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
