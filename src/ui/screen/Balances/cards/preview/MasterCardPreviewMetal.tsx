/*
 * Draws the large metal card: the shared sheet, fine brush strokes, a light edge at the left and
 * top, then the marks.
 */
import { Path } from 'react-native-svg'
import { VIEWBOX_HEIGHT, VIEWBOX_WIDTH } from './cardArt'
import { type CardArtProps, CardFace, fullWidthCard } from './CardFace'
import { Chip, MastercardMark, ZorvakWordMark } from './cardMarks'
import { engraving, MetalSheet } from './MetalSheet'

/**
 * One path of 48 horizontal lines, 4 units apart from y = 3 to 191. The remainders scatter starts
 * and lengths without randomness: index 1 gives `M67 7h143`. Lines past the right edge are clipped
 * by `CardFace`.
 */
const brushStrokes = Array.from(
  { length: 48 },
  (_, index) => `M${(index * 67) % 160} ${3 + index * 4}h${90 + ((index * 53) % 150)}`,
).join('')

/** The front of the metal card. */
export function MasterCardPreviewMetal({ style, isIced }: CardArtProps) {
  return (
    <CardFace style={[fullWidthCard, style]} isIced={isIced}>
      <MetalSheet />
      <Path d={brushStrokes} stroke="#FFFFFF" strokeOpacity={0.045} strokeWidth={1} />
      <Path
        d={`M1 ${VIEWBOX_HEIGHT}V12A11 11 0 0 1 12 1H${VIEWBOX_WIDTH}`}
        stroke="#FFFFFF"
        strokeOpacity={0.3}
        strokeWidth={1}
        fill="none"
      />
      <ZorvakWordMark x={24} y={22} color="#DDE1E8" />
      <Chip x={24} y={78} fill="#C9CDD6" line="#8E95A3" />
      <MastercardMark x={260} y={163} {...engraving} />
    </CardFace>
  )
}
