import type { ReactNode } from 'react'
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native'
import { Surface } from '@/design-system/classic/Surface'
import { spacing } from '@/design-system/theme/spacing'

/** The container for a list of choices in a classic sheet. */
export function ChoiceList({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) {
  return <Surface style={[styles.list, style]}>{children}</Surface>
}

const styles = StyleSheet.create({ list: { paddingHorizontal: spacing(2) } })
