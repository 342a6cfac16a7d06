/*
 * Draws a percentage as a filled track and reports it to screen readers as a progress bar. The
 * value is expected to lie between 0 and 100; it is rounded only for the reader, while the fill
 * keeps its fraction.
 */
import { type ColorValue, StyleSheet, View } from 'react-native'

type UsageBarProps = { label: string; percentage: number; color: ColorValue; trackColor: ColorValue }

/** How much of a limit is spent. */
export const UsageBar = ({ label, percentage, color, trackColor }: UsageBarProps) => (
  <View
    accessible
    role="progressbar"
    aria-label={label}
    aria-valuemin={0}
    aria-valuemax={100}
    aria-valuenow={Math.round(percentage)}
    style={[styles.track, { backgroundColor: trackColor }]}
  >
    <View
      testID="spend-utilization-progress-bar"
      style={[styles.fill, { width: `${percentage}%`, backgroundColor: color }]}
    />
  </View>
)

/**
 * Clipping keeps the fill inside the rounded ends of the track.
 */
const styles = StyleSheet.create({
  track: { height: 6, borderRadius: 3, overflow: 'hidden' },
  fill: { height: '100%', borderRadius: 3 },
})
