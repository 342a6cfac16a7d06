import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { wispColor } from '@/design-system/classic/wispColor'
import { useTheme } from '@/design-system/theme/useTheme'

/** The tile that a glyph sits on. */
export function IconWell({ children }: { children: ReactNode }) {
  const { isDark } = useTheme()
  return (
    <View style={[styles.well, { backgroundColor: wispColor('color.background.surface', isDark) }]}>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  well: { alignItems: 'center', justifyContent: 'center', padding: 10, borderRadius: 10 },
})
