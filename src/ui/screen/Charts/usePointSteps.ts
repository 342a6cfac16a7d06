import { useState } from 'react'
import { steppableProps } from '@/platform/accessibilityProps'
import type { PlotPoint } from './plotPoints'

export type PointReader = {
  label: string
  /** The text of the point at this x, or of the whole period. */
  describe: (x: number | null) => string
}

/** Lets a screen reader step from the whole period through each point of the chart, and back to the whole. */
export function usePointSteps(points: readonly PlotPoint[], reader: PointReader | undefined): object {
  const [position, setPosition] = useState(0)
  if (!reader) return { 'aria-hidden': true }
  const count = points.length + 1
  return steppableProps(reader.label, reader.describe(points[position - 1]?.x ?? null), (by) =>
    setPosition((current) => (current + by + count) % count),
  )
}
