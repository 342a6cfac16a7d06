/*
 * Draws frost in the card's 312 by 197 space: a gradient over the whole area, then translucent
 * facets, then white cracks on top. `CardFace` puts it after the card's own drawing, inside the
 * clip that rounds its corners.
 */
import { useId } from 'react'
import { Defs, G, LinearGradient, Path, Rect, Stop } from 'react-native-svg'
import { VIEWBOX_HEIGHT, VIEWBOX_WIDTH } from './cardArt'

/** A sheet of frost, in the space of a card. */
export function Ice({ opacity = 0.7 }: { opacity?: number }) {
  // The card's clip and background can share one Svg with this gradient, so its id must be unique.
  const sheet = useId()
  // At the default opacity of 0.7 the card stays visible underneath. The tests find the frost by
  // this `testID`.
  return (
    <G testID="card-ice" opacity={opacity}>
      <Defs>
        <LinearGradient id={sheet} x1={0} y1={0} x2={1} y2={1}>
          <Stop offset={0} stopColor="#F3FAFF" />
          <Stop offset={0.5} stopColor="#C4E2F5" />
          <Stop offset={1} stopColor="#EAF6FD" />
        </LinearGradient>
      </Defs>
      <Rect width={VIEWBOX_WIDTH} height={VIEWBOX_HEIGHT} fill={`url(#${sheet})`} />
      <Path
        d="M0 0h128L84 62 0 91ZM312 197H176l38-58 98-31ZM128 0h92l-26 71-110-9Z"
        fill="#FFFFFF"
        fillOpacity={0.55}
      />
      <Path d="M0 91l84-29 22 78-50 57H0ZM194 71l118-44v81l-98 31Z" fill="#8FC3E4" fillOpacity={0.35} />
      <Path d="M84 62l110 9 20 68-108 1Z" fill="#FFFFFF" fillOpacity={0.25} />
      <Path
        d="M128 0L84 62 0 91M84 62l22 78-50 57M84 62l110 9L220 0M194 71l20 68-38 58M194 71l118-44M214 139l98-31M106 140l108-1M40 0l44 62M256 124l20 73M30 81l18 60-48 22M150 140l-12 57"
        stroke="#FFFFFF"
        strokeWidth={1.5}
        strokeLinejoin="round"
        fill="none"
      />
    </G>
  )
}
