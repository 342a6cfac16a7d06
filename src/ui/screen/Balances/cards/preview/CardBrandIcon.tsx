import Svg, { G, Path, Rect } from 'react-native-svg'
import { MASTERCARD_BRAND, VISA_BRAND } from './cardArt'
import { MastercardMark, mastercardColors } from './cardMarks'

const visaLetters =
  'M3 10.2l2.1 5.6 3-5.6M11.4 10.2l-1 5.6M16.6 11c-1.2-.9-3-.8-3 .4 0 1.3 2.4 1.2 2.3 2.8-.1 1.5-2.2 1.7-3.4.7M16.8 15.8l3.3-5.6 1 5.6M18.1 14h2.7'

/** The mark of a card's brand, or nothing for a brand without one. The text beside it names the brand. */
export function CardBrandIcon({ brand, size }: { brand?: string | null; size: number }) {
  if (brand !== MASTERCARD_BRAND && brand !== VISA_BRAND) return null
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24" aria-hidden>
      <Rect y={4} width={24} height={16} rx={2.5} fill={brand === VISA_BRAND ? '#1A3F9C' : '#1E222B'} />
      {brand === VISA_BRAND ? (
        <Path d={visaLetters} stroke="#FFFFFF" strokeWidth={1.5} strokeLinejoin="round" fill="none" />
      ) : (
        <G transform="translate(9.2 12) scale(0.33)">
          <MastercardMark x={0} y={0} {...mastercardColors} />
        </G>
      )}
    </Svg>
  )
}
