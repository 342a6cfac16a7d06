import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg'
import { useSurfaceColor } from '@/design-system/classic/Surface'
import { useGradientId } from './useGradientId'

type SurfaceFadeProps = {
  height: number
  /** The edge at which the fade is fully opaque. */
  edge: 'top' | 'bottom'
  /** The height of the fully opaque band at that edge. */
  solidHeight?: number
}

/** A gradient that fades out content as it scrolls under an edge. */
export function SurfaceFade({ height, edge, solidHeight = 0 }: SurfaceFadeProps) {
  const id = useGradientId(`surfaceFade-${edge}`)
  const color = useSurfaceColor()
  const [from, to] = edge === 'top' ? [1, 0] : [0, 1]
  const solid = solidHeight / height
  return (
    <Svg width="100%" height={height}>
      <Defs>
        <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
          <Stop offset={from * solid} stopColor={color} stopOpacity={from} />
          <Stop offset={1 - to * solid} stopColor={color} stopOpacity={to} />
        </LinearGradient>
      </Defs>
      <Rect width="100%" height={height} fill={`url(#${id})`} />
    </Svg>
  )
}
