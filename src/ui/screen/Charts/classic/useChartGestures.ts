import { useState } from 'react'
import type { GestureResponderEvent, ViewProps } from 'react-native'
import { findNearestXValue, type PlotPoint } from '../plotPoints'
import { clamp, type Scale } from '../scales'

type Options = {
  points: readonly PlotPoint[]
  xScale: Scale
  chartWidth: number
  /** Called on every move, and with null when the finger lifts. */
  onInspect: (x: number | null) => void
}

/** A touch on the chart immediately inspects the nearest point of the main line, until the page starts to scroll. */
export function useChartGestures({ points, xScale, chartWidth, onInspect }: Options) {
  const [inspectedX, setInspectedX] = useState<number | null>(null)

  const inspect = ({ nativeEvent }: GestureResponderEvent) => {
    const nearest = findNearestXValue(points, clamp(nativeEvent.locationX, 0, chartWidth), xScale)
    if (nearest === null) return
    setInspectedX(nearest)
    onInspect(nearest)
  }
  const stop = () => {
    setInspectedX(null)
    onInspect(null)
  }
  const handlers: ViewProps = {
    onStartShouldSetResponder: () => true,
    onResponderGrant: inspect,
    onResponderMove: inspect,
    onResponderRelease: stop,
    onResponderTerminate: stop,
  }
  return { handlers, inspectedX }
}
