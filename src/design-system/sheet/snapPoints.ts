/** A height in points, or a percentage of the available height ("50%"). */
export type SnapPoint = number | string

type ParsedSnapPoint = { type: 'height' | 'fraction'; value: number }

export function parseSnapPoint(point: SnapPoint): ParsedSnapPoint {
  if (typeof point === 'number') return { type: 'height', value: point }
  const value = parseFloat(point)
  return point.endsWith('%') ? { type: 'fraction', value: value / 100 } : { type: 'height', value }
}

/**
 * Returns the index of the nearest snap point of the same type (height or percentage). If there is none, a string maps
 * to the lowest and a number to the highest.
 */
export function nearestSnapPoint(point: SnapPoint, snapPoints: readonly SnapPoint[]): number {
  const target = parseSnapPoint(point)
  let nearest = -1
  let shortest = Infinity
  snapPoints.map(parseSnapPoint).forEach(({ type, value }, index) => {
    const distance = Math.abs(value - target.value)
    if (type !== target.type || distance >= shortest) return
    nearest = index
    shortest = distance
  })
  if (nearest >= 0) return nearest
  return typeof point === 'number' ? Math.max(0, snapPoints.length - 1) : 0
}
