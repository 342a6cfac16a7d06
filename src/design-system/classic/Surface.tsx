import type { ComponentProps } from 'react'
import { StyleSheet, View } from 'react-native'
import { useTheme } from '../theme/useTheme'
import { wispColor } from './wispColor'
import type { WispColorToken } from './wispColors'

type SurfaceProps = ComponentProps<typeof View> & {
  /** Takes all the space of its parent, as the root of a screen does. */
  fill?: boolean
  color?: WispColorToken
}

/** A view with the page's background colour. */
export function Surface({ fill, color = 'color.background.surface', style, ...props }: SurfaceProps) {
  const backgroundColor = wispColor(color, useTheme().isDark)
  return <View {...props} style={[fill && styles.fill, { backgroundColor }, style]} />
}

/** The same colour for anything that is not a plain view: an animated view, a pressable, a navigator's options. */
export const useSurfaceColor = () => wispColor('color.background.surface', useTheme().isDark)

const styles = StyleSheet.create({ fill: { flex: 1 } })
