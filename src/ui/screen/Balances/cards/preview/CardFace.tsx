import { type ReactNode, useId } from 'react'
import { type StyleProp, View, type ViewStyle } from 'react-native'
import Svg, { ClipPath, Defs, G, Rect } from 'react-native-svg'
import { CORNER_RADIUS, VIEWBOX_HEIGHT, VIEWBOX_WIDTH } from './cardArt'
import { Ice } from './Ice'

export type CardArtProps = {
  style?: StyleProp<ViewStyle>
  /** Covers the card with frost. */
  isIced?: boolean
}

/** The outline of a card, around its drawing. What is drawn outside of it does not show, nor does the frost. */
export function CardFace({ style, isIced = false, children }: CardArtProps & { children: ReactNode }) {
  const cardClip = useId()
  return (
    <View style={style} aria-hidden importantForAccessibility="no-hide-descendants">
      <Svg width="100%" height="100%" viewBox={`0 0 ${VIEWBOX_WIDTH} ${VIEWBOX_HEIGHT}`}>
        <Defs>
          <ClipPath id={cardClip}>
            <Rect width={VIEWBOX_WIDTH} height={VIEWBOX_HEIGHT} rx={CORNER_RADIUS} />
          </ClipPath>
        </Defs>
        <G clipPath={`url(#${cardClip})`}>
          {children}
          {isIced && <Ice />}
        </G>
      </Svg>
    </View>
  )
}

/** Fills the given width. A size in the caller's style wins. */
export const fullWidthCard: ViewStyle = { width: '100%', aspectRatio: VIEWBOX_WIDTH / VIEWBOX_HEIGHT }
