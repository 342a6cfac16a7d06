/*
 * Draws one static SVG from the theme's colours, so the drawing follows the light and the dark
 * theme. Shapes are painted in source order: the disc lies lowest, then the page, then its link
 * mark and bars, and the ticked badge on top.
 */
import Svg, { Circle, Path, Rect } from 'react-native-svg'
import { wispColor } from '@/design-system/classic/wispColor'
import { useTheme } from '@/design-system/theme/useTheme'

/** A payment page with the mark of a link, ticked off. It fills its parent and keeps its proportions. */
export function ConfirmationPicture() {
  const { isDark } = useTheme()
  const brand = wispColor('color.brand.500', isDark)
  // Fills the page and also rings the badge. The badge's centre lies on the page's right edge (72
  // + 96 = 168), so this ring, 4 units wide, is what parts the green from the page's outline.
  const paper = wispColor('color.background.surface', isDark)
  const line = wispColor('color.border', isDark)
  const offset = wispColor('color.background.offset', isDark)
  const green = wispColor('color.hue.green.500', isDark)
  return (
    <Svg width="100%" height="100%" viewBox="0 0 240 150" fill="none" aria-hidden>
      <Circle cx={120} cy={75} r={72} fill={offset} />
      <Rect x={72} y={18} width={96} height={116} rx={12} fill={paper} stroke={line} strokeWidth={2} />
      <Circle cx={120} cy={54} r={20} fill={brand} />
      <Path
        d="M117.5 56.5a4.6 4.6 0 0 0 6.9.5l2.8-2.8a4.6 4.6 0 0 0-6.5-6.5l-1.6 1.6M122.5 51.5a4.6 4.6 0 0 0-6.9-.5l-2.8 2.8a4.6 4.6 0 0 0 6.5 6.5l1.6-1.6"
        stroke="#fff"
        strokeWidth={2.4}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
      <Rect x={92} y={84} width={56} height={6} rx={3} fill={line} />
      <Rect x={100} y={96} width={40} height={6} rx={3} fill={line} />
      <Rect x={84} y={112} width={72} height={12} rx={6} fill={brand} />
      <Circle cx={168} cy={118} r={17} fill={green} stroke={paper} strokeWidth={4} />
      <Path
        d="m161 118.5 5 5 9-10"
        stroke="#fff"
        strokeWidth={3}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </Svg>
  )
}
