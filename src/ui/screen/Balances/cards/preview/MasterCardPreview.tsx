/*
 * Draws the standard Mastercard inside `CardFace`, which adds the rounded clip and the frost.
 * Later elements cover earlier ones, so the background comes first and the marks last.
 */
import { useId } from 'react'
import { Defs, LinearGradient, Path, Rect, Stop } from 'react-native-svg'
import { VIEWBOX_HEIGHT, VIEWBOX_WIDTH } from './cardArt'
import { type CardArtProps, CardFace, fullWidthCard } from './CardFace'
import { Chip, MastercardMark, mastercardColors, ZorvakMark } from './cardMarks'

export function MasterCardPreview({ style, isIced }: CardArtProps) {
  const background = useId()
  // The second white band lies inside the first. Where both cover the background, the white adds
  // up to about 13.5%: 0.07 + 0.93 × 0.07.
  return (
    <CardFace style={[fullWidthCard, style]} isIced={isIced}>
      <Defs>
        <LinearGradient id={background} x1={0} y1={0} x2={1} y2={1}>
          <Stop offset={0} stopColor="#675DFF" />
          <Stop offset={1} stopColor="#44139F" />
        </LinearGradient>
      </Defs>
      <Rect width={VIEWBOX_WIDTH} height={VIEWBOX_HEIGHT} fill={`url(#${background})`} />
      <Path d="M0 197 312 60v137Z" fill="#FFFFFF" fillOpacity={0.07} />
      <Path d="M90 197 312 100v97Z" fill="#FFFFFF" fillOpacity={0.07} />
      <Chip x={24} y={78} fill="#E3DDFE" line="#9289FE" />
      <ZorvakMark />
      <MastercardMark x={260} y={163} {...mastercardColors} />
    </CardFace>
  )
}
