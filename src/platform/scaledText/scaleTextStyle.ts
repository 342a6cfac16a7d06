/*
 * Computes text sizes for a given font scale, applying one capped factor to font size, line height
 * and letter spacing.
 */
import type { TextProps, TextStyle } from 'react-native'

export type ScalingProps = Pick<TextProps, 'allowFontScaling' | 'maxFontSizeMultiplier'>
export type TextSizes = Pick<TextStyle, 'fontSize' | 'lineHeight' | 'letterSpacing'>

const DEFAULT_FONT_SIZE = 14

/** The sizes that a phone would render. As there, a `maxFontSizeMultiplier` below 1 means no limit. */
export function scaleTextStyle(
  { fontSize = DEFAULT_FONT_SIZE, lineHeight, letterSpacing }: TextSizes,
  { allowFontScaling, maxFontSizeMultiplier }: ScalingProps,
  fontScale: number,
): TextSizes & { fontSize: number } {
  const limit = maxFontSizeMultiplier && maxFontSizeMultiplier >= 1 ? maxFontSizeMultiplier : Infinity
  // At a font scale of 2, a limit of 1.2 gives 1.2 and a limit of 3 gives 2.
  const scale = allowFontScaling === false ? 1 : Math.min(fontScale, limit)
  // Sizes that are not set are left out, so spreading the result into a style overrides nothing
  // with undefined.
  return {
    fontSize: fontSize * scale,
    ...(typeof lineHeight === 'number' && { lineHeight: lineHeight * scale }),
    ...(typeof letterSpacing === 'number' && { letterSpacing: letterSpacing * scale }),
  }
}
