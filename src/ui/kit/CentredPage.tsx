import type { ReactNode } from 'react'
import { StyleSheet, type ViewStyle } from 'react-native'
import LumoScrollView from './LumoScrollView'

/** Centres its content on the screen, and scrolls when large text makes it overflow. */
export function CentredPage({ children, style }: { children?: ReactNode; style?: ViewStyle }) {
  return <LumoScrollView contentContainerStyle={{ ...styles.content, ...style }}>{children}</LumoScrollView>
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
})
