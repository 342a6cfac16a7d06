import type { ReactNode } from 'react'
import { StyleSheet, type ViewStyle } from 'react-native'
import LumoScrollView, { type LumoScrollViewProps } from './LumoScrollView'

export type PullToRefresh = Pick<LumoScrollViewProps, 'refreshing' | 'onRefresh'>

/** Centres its content on the screen, and scrolls when large text makes it overflow. */
export function CentredPage({
  children,
  style,
  ...refresh
}: { children?: ReactNode; style?: ViewStyle } & PullToRefresh) {
  return (
    <LumoScrollView {...refresh} contentContainerStyle={{ ...styles.content, ...style }}>
      {children}
    </LumoScrollView>
  )
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
})
