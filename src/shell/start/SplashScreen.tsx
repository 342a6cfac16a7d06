import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

/** The brand's colour, which no theme changes. */
export default function SplashScreen({ children }: { children?: ReactNode }) {
  return <View style={styles.fill}>{children}</View>
}

const styles = StyleSheet.create({ fill: { flex: 1, backgroundColor: '#533AFD' } })
