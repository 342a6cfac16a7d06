import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native'
import { wispColor } from '@/design-system/classic/wispColor'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'

/** What lists of choices stand on inside a classic sheet. */
export function ChoiceList({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) {
  const { isDark } = useTheme()
  return (
    <View style={[styles.list, { backgroundColor: wispColor('color.background.surface', isDark) }, style]}>
      {children}
    </View>
  )
}

const styles = StyleSheet.create({ list: { paddingHorizontal: spacing(2) } })
