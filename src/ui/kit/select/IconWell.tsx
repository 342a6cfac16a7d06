/*
 * Centres an icon in a rounded Surface, with 10 points of padding between the icon and each edge
 * of the tile.
 */
import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { Surface } from '@/design-system/classic/Surface'

/** The background tile for an icon. */
export function IconWell({ children }: { children: ReactNode }) {
  return <Surface style={styles.well}>{children}</Surface>
}

const styles = StyleSheet.create({
  well: { alignItems: 'center', justifyContent: 'center', padding: 10, borderRadius: 10 },
})
