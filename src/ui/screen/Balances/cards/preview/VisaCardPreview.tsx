/*
 * Draws the Visa card in one of two colour themes, chosen by the card's `type`. The wave paths are
 * computed once when the module loads, and `Waves` only colours them.
 */
import { useId } from 'react'
import { Defs, G, LinearGradient, Path, Rect, Stop } from 'react-native-svg'
import { VIEWBOX_HEIGHT, VIEWBOX_WIDTH } from './cardArt'
import { type CardArtProps, CardFace, fullWidthCard } from './CardFace'
import { Chip, ZorvakWordMark } from './cardMarks'

const physical = {
  background: '#0D3485',
  wave: '#3B6FD0',
  chipStart: '#F4D9A4',
  chipEnd: '#C99B4E',
  chipLine: '#A87A32',
  wordMark: '#FFFFFF',
}

/**
 * Typed after `physical`, so a colour added to one theme must be added to the other.
 */
const virtual: typeof physical = {
  background: '#A7E7FC',
  wave: '#5EC2EE',
  chipStart: '#FFFFFF',
  chipEnd: '#8AB9DC',
  chipLine: '#6C9FC6',
  wordMark: '#0A2156',
}

/** Each wave is a little lower and flatter than the one before. */
const waves = Array.from({ length: 14 }, (_, index) => {
  // From index 0 to 13 the height falls from 46 to 12.2, while `y` grows from 12 to 135.5. The
  // curves run from x = -8 to 320, so their ends lie outside the card and are clipped.
  const height = 46 - index * 2.6
  const y = 12 + index * 9.5
  return `M-8 ${y}C60 ${y - height} 112 ${y - height} 160 ${y}S262 ${y + height} 320 ${y - 6}`
})

/**
 * Each path starts at its own `y`, which makes the path itself a unique key.
 */
function Waves({ color }: { color: string }) {
  return (
    <G transform="translate(0 63)">
      {waves.map((path) => (
        <Path key={path} d={path} stroke={color} fill="none" />
      ))}
    </G>
  )
}

export function VisaCardPreview({ type, style, isIced }: CardArtProps & { type?: string | null }) {
  const chipGradient = useId()
  // Only exactly `physical` gets the dark theme. Null, a missing type and other values get the
  // light one.
  const theme = type === 'physical' ? physical : virtual
  return (
    <CardFace style={[fullWidthCard, style]} isIced={isIced}>
      <Defs>
        <LinearGradient
          id={chipGradient}
          x1={70.746}
          y1={57.2979}
          x2={-10.0927}
          y2={191.778}
          gradientUnits="userSpaceOnUse"
        >
          <Stop offset={0} stopColor={theme.chipEnd} />
          <Stop offset={1} stopColor={theme.chipStart} />
        </LinearGradient>
      </Defs>
      <Rect width={VIEWBOX_WIDTH} height={VIEWBOX_HEIGHT} fill={theme.background} />
      <Waves color={theme.wave} />
      <Chip x={24} y={78} fill={`url(#${chipGradient})`} line={theme.chipLine} />
      <ZorvakWordMark x={24} y={22} color={theme.wordMark} />
    </CardFace>
  )
}
