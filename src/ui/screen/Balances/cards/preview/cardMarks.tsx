// What is printed on the cards, in the space of `CardFace`.
import { Circle, G, Path, Rect } from 'react-native-svg'
import { logoLetters } from '@/ui/kit/splash/logoLetters'

type MarkProps = { x: number; y: number }

export const mastercardColors = { left: '#EB001B', right: '#F79E1B', middle: '#FF5F00' }

/**
 * The centres are 17 apart and each radius is 14, so the circles cross at x = 8.5, about 11.12
 * above and below the centre line: √(196 − 72.25).
 */
const radius = 14
const offset = 17
const halfHeight = Math.sqrt(radius ** 2 - (offset / 2) ** 2)

/** Two overlapping circles. `x` and `y` are the centre of the first one. */
export function MastercardMark({ x, y, left, right, middle }: MarkProps & typeof mastercardColors) {
  // The middle shape is the overlap, drawn last to cover both circles. Its first arc follows the
  // left circle's edge down, its second the right circle's edge back up.
  return (
    <G transform={`translate(${x} ${y})`}>
      <Circle r={radius} fill={left} />
      <Circle cx={offset} r={radius} fill={right} />
      <Path
        d={`M${offset / 2} ${-halfHeight}a${radius} ${radius} 0 0 1 0 ${2 * halfHeight}a${radius} ${radius} 0 0 1 0 ${-2 * halfHeight}Z`}
        fill={middle}
      />
    </G>
  )
}

/** The first letter of our name, in the top right corner. */
export function ZorvakMark() {
  // The scale applies to the translation too, so the letter starts at (264, 20) on the card: 660 ×
  // 0.4 and 50 × 0.4.
  return (
    <Path
      transform="scale(0.4) translate(660 50)"
      d="M0 0h67.25v15.5L24.5 50h42.75v15.75H0V50.25l42.75-34.5H0Z"
      fill="#FFFFFF"
      stroke="#FFFFFF"
      strokeWidth={0.5}
    />
  )
}

export function ZorvakWordMark({ x, y, color }: MarkProps & { color: string }) {
  return (
    <Path
      transform={`translate(${x} ${y}) scale(0.56)`}
      d={logoLetters.join('')}
      stroke={color}
      strokeWidth={4}
      strokeLinecap="round"
      strokeLinejoin="round"
      fill="none"
    />
  )
}

/**
 * These lines span the 42 by 32 of the `Chip` rectangle, so both must change together.
 */
const contacts = 'M0 10.5h12.5M0 21.5h12.5M29.5 10.5H42M29.5 21.5H42M12.5 0v32M29.5 0v32M12.5 16h17'

/**
 * `fill` may also be a gradient reference, as the Visa card passes.
 */
export function Chip({ x, y, fill, line }: MarkProps & { fill: string; line: string }) {
  return (
    <G transform={`translate(${x} ${y})`}>
      <Rect width={42} height={32} rx={6} fill={fill} />
      <Path d={contacts} stroke={line} strokeWidth={1} fill="none" />
    </G>
  )
}
