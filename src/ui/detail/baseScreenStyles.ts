import { StyleSheet } from 'react-native'

const centered = { alignItems: 'center', justifyContent: 'center' } as const

/** The same in light and dark: the screen adds its background. */
export const baseScreenStyles = StyleSheet.create({
  fullScreen: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  centeredFullScreen: { flex: 1, width: '100%', height: '100%', ...centered },
  centeredInScreen: { ...StyleSheet.absoluteFill, ...centered },
})
