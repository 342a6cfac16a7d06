/*
 * Draws the illustrations for Tap to Pay as SVG, coloured from design tokens at render time.
 * `Picture` resolves the tokens for the light or dark theme, looks up a drawing by name and passes
 * it the colours. The drawings combine the same few parts (phone, card, waves, amount), placed on
 * one 320 by 320 page that the SVG scales to its frame. Paint order matters throughout: what comes
 * later in the markup covers what comes earlier.
 */
import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import Svg, { Circle, G, Path, Rect } from 'react-native-svg'
import { type WispColorToken, wispColor } from '@/design-system/classic/wispColor'
import { useTheme } from '@/design-system/theme/useTheme'
import { decorativeProps } from '@/platform/accessibilityProps'

/**
 * `drawings` is a Record over this union, so a new name does not compile until it has a drawing.
 */
export type TapToPayPicture = 'hero' | 'device' | 'contactless' | 'wallet' | 'pin'

/**
 * `satisfies` checks the values against the known tokens, while `as const` keeps the literal
 * values; the keys stay exact, and `Colors` is derived from them.
 */
const tokens = {
  body: 'color.neutral.600',
  screen: 'color.background.surface',
  backdrop: 'color.brand.50',
  accent: 'color.brand.500',
  soft: 'color.brand.100',
  card: 'color.hue.purple.400',
  onCard: 'color.brand.25',
} as const satisfies Record<string, WispColorToken>

type Colors = Record<keyof typeof tokens, string>

/**
 * Units of the viewBox, not pixels. The coordinates below assume this size, so changing it moves
 * the drawings off centre.
 */
const page = { width: 320, height: 320 }

/** Drawn, not photographed: they follow the theme and need no files. `height` defaults to the available space. */
export function Picture({ name, height }: { name: TapToPayPicture; height?: number }) {
  const { isDark } = useTheme()
  // `Object.fromEntries` loses the key names, hence the cast. It holds because the entries come
  // straight from `tokens`.
  const colors = Object.fromEntries(
    Object.entries(tokens).map(([part, token]) => [part, wispColor(token, isDark)]),
  ) as Colors
  // A height of 0 counts as not given. Without a height the frame uses `flex: 1`, so its parent
  // must have space to give.
  return (
    <View
      {...decorativeProps}
      style={[styles.frame, { backgroundColor: colors.backdrop }, height ? { height } : styles.fill]}
    >
      <Svg width="100%" height="100%" viewBox={`0 0 ${page.width} ${page.height}`}>
        {drawings[name](colors)}
      </Svg>
    </View>
  )
}

/**
 * Three arcs of radius 10, 20 and 30, each starting 8 units further right. They are symmetrical
 * about y = 0, for example from -7 to 7, so `Waves` can be placed by its vertical middle.
 */
const waves = 'M-9 -7a10 10 0 0 1 0 14M-1 -13a20 20 0 0 1 0 26M7 -19a30 30 0 0 1 0 38'

/**
 * The scale applies before the translation, so x and y stay in the parent's units. The stroke
 * shrinks too: at 0.55 it is about 2.5 wide instead of 4.5.
 */
const Waves = ({ x, y, scale = 1, color }: { x: number; y: number; scale?: number; color: string }) => (
  <G transform={`translate(${x} ${y}) scale(${scale})`}>
    <Path d={waves} stroke={color} strokeWidth={4.5} strokeLinecap="round" fill="none" />
  </G>
)

/**
 * Children use the phone's own coordinates, from 0 to 112 across, and are painted over its screen.
 * The phone is centred on the page: 104 + 112 + 104 = 320.
 */
const Phone = ({ colors, y = 84, children }: { colors: Colors; y?: number; children?: ReactNode }) => (
  <G transform={`translate(104 ${y})`}>
    <Rect width={112} height={212} rx={20} fill={colors.body} />
    <Rect x={5} y={5} width={102} height={202} rx={16} fill={colors.screen} />
    <Rect x={41} y={11} width={30} height={7} rx={3.5} fill={colors.body} />
    {children}
  </G>
)

/**
 * Spans y 34 to 126, so it overlaps the top 42 units of a phone at the default y of 84. It must
 * follow the phone to lie on top.
 */
const Card = ({ colors }: { colors: Colors }) => (
  <G transform="translate(86 34)">
    <Rect width={148} height={92} rx={11} fill={colors.card} />
    <Rect x={15} y={30} width={26} height={20} rx={4} fill={colors.onCard} />
    <Rect x={15} y={68} width={66} height={6} rx={3} fill={colors.onCard} />
    <Waves x={122} y={40} scale={0.55} color={colors.onCard} />
  </G>
)

/** What the reader shows while it waits for a card. */
const Amount = ({ colors }: { colors: Colors }) => (
  <>
    <Rect x={34} y={120} width={44} height={9} rx={4.5} fill={colors.accent} />
    <Rect x={24} y={138} width={64} height={6} rx={3} fill={colors.soft} />
    <Rect x={18} y={174} width={76} height={18} rx={9} fill={colors.soft} />
  </>
)

const drawings: Record<TapToPayPicture, (colors: Colors) => ReactNode> = {
  hero: (colors) => (
    <>
      <Phone colors={colors}>
        <Amount colors={colors} />
        <Waves x={55} y={74} scale={0.9} color={colors.accent} />
      </Phone>
      <Card colors={colors} />
    </>
  ),
  // With nothing above the phone, y = 54 centres it: 54 + 212 + 54 = 320.
  device: (colors) => (
    <Phone colors={colors} y={54}>
      <Waves x={55} y={74} scale={1.1} color={colors.accent} />
      <Amount colors={colors} />
    </Phone>
  ),
  contactless: (colors) => (
    <>
      <Phone colors={colors}>
        <Waves x={55} y={76} scale={0.9} color={colors.accent} />
        <Amount colors={colors} />
      </Phone>
      <Card colors={colors} />
    </>
  ),
  // The second phone is an upright 76 by 148 shape whose centre is (160, 80), the point it is
  // rotated about. It therefore ends up lying flat in place, from x 86 to 234, the same width as
  // the card.
  wallet: (colors) => (
    <>
      <Phone colors={colors}>
        <Waves x={55} y={76} scale={0.9} color={colors.accent} />
        <Amount colors={colors} />
      </Phone>
      <G transform="rotate(90 160 80) translate(122 6)">
        <Rect width={76} height={148} rx={15} fill={colors.body} />
        <Rect x={4} y={4} width={68} height={140} rx={12} fill={colors.screen} />
        <Rect x={12} y={42} width={52} height={82} rx={7} fill={colors.card} />
      </G>
    </>
  ),
  // The four dots sit at x 32, 48, 64 and 80, around the phone's middle of 56, with the first two
  // filled as if entered. The keys form three columns and four rows: key 10 gives column 1 and row
  // 3, so (56, 170).
  pin: (colors) => (
    <Phone colors={colors} y={54}>
      {[0, 1, 2, 3].map((digit) => (
        <Circle
          key={digit}
          cx={32 + digit * 16}
          cy={50}
          r={4.5}
          fill={digit < 2 ? colors.accent : colors.soft}
        />
      ))}
      {Array.from({ length: 12 }, (_, key) => (
        <Circle
          key={key}
          cx={29 + (key % 3) * 27}
          cy={86 + Math.floor(key / 3) * 28}
          r={10}
          // The last row has only its middle key.
          fill={key === 9 || key === 11 ? 'none' : colors.soft}
        />
      ))}
    </Phone>
  ),
}

const styles = StyleSheet.create({ frame: { borderRadius: 24, overflow: 'hidden' }, fill: { flex: 1 } })
