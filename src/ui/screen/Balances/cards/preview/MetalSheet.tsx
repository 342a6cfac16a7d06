/*
 * Supplies the metal background and mark colours that the full-size metal card and its thumbnail
 * share, so that both look alike.
 */
import { useId } from 'react'
import { Defs, LinearGradient, Rect, Stop } from 'react-native-svg'
import { VIEWBOX_HEIGHT, VIEWBOX_WIDTH } from './cardArt'

/** The colours of the brand's mark on metal. */
export const engraving = { left: '#E2E5EB', right: '#9AA1AF', middle: '#C3C8D2' }

/**
 * The colour turns lighter between 45% and 55% of the diagonal, which reads as a reflection across
 * the sheet.
 */
export function MetalSheet() {
  const metal = useId()
  return (
    <>
      <Defs>
        <LinearGradient id={metal} x1={0} y1={0} x2={1} y2={1}>
          <Stop offset={0} stopColor="#4A5160" />
          <Stop offset={0.45} stopColor="#2B303B" />
          <Stop offset={0.55} stopColor="#3D4452" />
          <Stop offset={1} stopColor="#1E222B" />
        </LinearGradient>
      </Defs>
      <Rect width={VIEWBOX_WIDTH} height={VIEWBOX_HEIGHT} fill={`url(#${metal})`} />
    </>
  )
}
