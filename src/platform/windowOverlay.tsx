/*
 * Lays its children over the app in a TopWindow.
 */
import { useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { onBackPress } from './backButton'
import { TopWindow } from './topWindow'
import type { WindowOverlayProps } from './windowOverlay.types'

/** Not a native modal, which would block all touches whatever `blocksTouches` says. */
export function WindowOverlay({ blocksTouches, children }: WindowOverlayProps) {
  // The handler returns true whatever blocksTouches says. It is registered once per mount, and
  // what onBackPress returns becomes the effect's cleanup.
  useEffect(() => onBackPress(() => true), [])
  return (
    <TopWindow>
      <View style={[styles.layer, !blocksTouches && styles.passing]}>{children}</View>
    </TopWindow>
  )
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 10_000 },
  passing: { pointerEvents: 'none' },
})
