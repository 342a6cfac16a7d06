import { useState } from 'react'
import type { GestureResponderEvent, ViewProps } from 'react-native'
import type { LineChartPoint } from './LineChartData'
import { clamp, type Scale } from './lineChartScales'

type Options = {
  points: readonly LineChartPoint[]
  xScale: Scale
  chartWidth: number
  /** Called on every move, and with null when the finger lifts. */
  onInspect: (x: number | null) => void
}

export function findNearestXValue(points: readonly LineChartPoint[], position: number, xScale: Scale) {
  let nearest: number | null = null
  let shortest = Infinity
  for (const { x } of points) {
    const distance = Math.abs(xScale(x) - position)
    if (distance < shortest) [nearest, shortest] = [x, distance]
  }
  return nearest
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
