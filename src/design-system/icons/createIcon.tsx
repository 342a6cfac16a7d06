import type { ComponentType } from 'react'
import Svg, { Path } from 'react-native-svg'

export type IconProps = {
  width?: number
  height?: number
  /** The stroke colour. */
  fill?: string
  testID?: string
}

export type IconComponent = ComponentType<IconProps>

const strokeWidth = 1.75

/**
 * An icon on a 24 by 24 grid with a uniform stroke. Icons are hidden from screen readers: the control that contains one
 * carries the label.
 */
export function lineIcon(line: string, solid?: string): IconComponent {
  return function LineIcon({ width = 24, height = width, fill = 'black', testID }) {
    return (
      <Svg width={width} height={height} viewBox="0 0 24 24" fill="none" aria-hidden testID={testID}>
        <Path d={line} stroke={fill} strokeWidth={strokeWidth} strokeLinecap="round" strokeLinejoin="round" />
        {solid && <Path d={solid} fill={fill} />}
      </Svg>
    )
  }
}

/** A full disc with its mark cut out, so that it works on any background. */
export function discIcon(mark: string): IconComponent {
  const disc = `M12 21a9 9 0 1 0 0-18 9 9 0 0 0 0 18Z${mark}`
  return function DiscIcon({ width = 24, height = width, fill = 'black', testID }) {
    return (
      <Svg width={width} height={height} viewBox="0 0 24 24" fill="none" aria-hidden testID={testID}>
        <Path d={disc} fill={fill} fillRule="evenodd" />
      </Svg>
    )
  }
}
