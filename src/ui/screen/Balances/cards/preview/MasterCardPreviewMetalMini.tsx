import { G } from 'react-native-svg'
import { type CardArtProps, CardFace } from './CardFace'
import { Chip, MastercardMark } from './cardMarks'
import { engraving, MetalSheet } from './MetalSheet'

/** A thumbnail of the metal card, without its fine detail. The caller sets its size through `style`. */
export function MasterCardPreviewMetalMini({ style, isIced }: CardArtProps) {
  return (
    <CardFace style={style} isIced={isIced}>
      <MetalSheet />
      <G transform="translate(28 62) scale(1.25)">
        <Chip x={0} y={0} fill="#C9CDD6" line="#8E95A3" />
      </G>
      <G transform="translate(232 148) scale(1.6)">
        <MastercardMark x={0} y={0} {...engraving} />
      </G>
    </CardFace>
  )
}
