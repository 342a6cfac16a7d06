import type { ReactNode } from 'react'
import { StyleSheet, type ViewStyle } from 'react-native'
import LumoScrollView from './LumoScrollView'

/** Holds what stands in the middle of a screen, and scrolls once large text needs more than the screen. */
export function CentredPage({ children, style }: { children?: ReactNode; style?: ViewStyle }) {
  return <LumoScrollView contentContainerStyle={{ ...styles.content, ...style }}>{children}</LumoScrollView>
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
})
