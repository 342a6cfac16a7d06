import { useEffect, useRef, useState } from 'react'
import { Platform, StyleSheet, Text, TextInput, type TextStyle, View, type ViewProps } from 'react-native'
import { useFontScale } from '@/platform/accessibility'
import { tabularFigures } from '@/design-system/tokens2026/tabularFigures'
import { editPosAmount, formatPosAmount, type PosNumberFormat } from './editPosAmount'

export type PosTextInputViewProps = Pick<ViewProps, 'style' | 'testID' | 'accessibilityLabel'> &
  PosNumberFormat & {
    /** In units of the last digit shown. */
    value: number
    maxDigits: number
    onChangeAmount: (event: { cents: number }) => void
    currencySymbol: string
    currencySymbolPosition: 'left' | 'right'
    fontSize: number
    fontFamily?: string
    /** As a fraction of the font size. */
    letterSpacing?: number
    /** The symbol's size relative to the digits. */
    symbolScale?: number
    textColor: string
    cursorColor: string
    symbolTextColor: string
    autoFocus?: boolean
  }

type Selection = { start: number; end: number }

/** A point-of-sale style amount input: digits enter from the right, and the caret stays after the last one. */
export function PosTextInputView({
  value,
  maxDigits,
  onChangeAmount,
  currencySymbol,
  currencySymbolPosition,
  fontSize: fullFontSize,
  fontFamily,
  letterSpacing = 0,
  symbolScale = 1,
  textColor,
  cursorColor,
  symbolTextColor,
  autoFocus = false,
  style,
  testID,
  accessibilityLabel,
  ...format
}: PosTextInputViewProps) {
  const input = useRef<TextInput>(null)
  const [width, setWidth] = useState(Infinity)
  const [selection, setSelection] = useState<Selection>()
  const text = formatPosAmount(value, format)
  const fontScale = Math.min(useFontScale(), maxFontScale)
  const fontSize = Math.min(fullFontSize, width / (countEms(text, currencySymbol, symbolScale) * fontScale))
  const digits: TextStyle = {
    fontSize,
    letterSpacing: letterSpacing * fontSize,
    color: textColor,
    ...(fontFamily ? { fontFamily } : { fontWeight: '600' }),
  }

  // Screens set `autoFocus` only after their transition has ended, so also focus when it changes.
  useEffect(() => {
    if (autoFocus) input.current?.focus()
  }, [autoFocus])

  const lastTyped = useRef(text)
  const change = (typed: string) => {
    setSelection(undefined)
    const cents = editPosAmount(text, lastTyped.current, typed, format)
    lastTyped.current = typed
    if (cents < 10 ** maxDigits && Number.isSafeInteger(cents)) onChangeAmount({ cents })
  }

  const end = text.length
  // The user may select the amount to copy or replace it, but not place the caret between its digits. A browser resets
  // the caret only for a new selection object.
  const select = (next: Selection) => {
    if (next.start < next.end) setSelection(next)
    else if (next.end !== end) setSelection({ start: end, end })
  }

  const symbol = currencySymbol ? (
    <Text
      aria-hidden
      maxFontSizeMultiplier={maxFontScale}
      style={[digits, { fontSize: fontSize * symbolScale, color: symbolTextColor }]}
    >
      {currencySymbol}
    </Text>
  ) : null
  // No gap after a one-character prefix, as in $5; a currency code or a suffix gets one.
  const gap = currencySymbolPosition === 'right' || currencySymbol.length > 1 ? fontSize * 0.2 : 0

  return (
    <View
      style={[styles.view, style]}
      onLayout={(event) => setWidth(event.nativeEvent.layout.width)}
      onStartShouldSetResponder={() => true}
      onResponderRelease={() => input.current?.focus()}
    >
      <View style={[styles.line, { gap }]}>
        {currencySymbolPosition === 'left' && symbol}
        <View>
          {/* Invisible text that sizes the field: in a browser, a text input does not size to its content. */}
          <Text aria-hidden maxFontSizeMultiplier={maxFontScale} style={[digits, styles.room]}>
            {text}
          </Text>
          <TextInput
            ref={input}
            testID={testID}
            accessibilityLabel={accessibilityLabel}
            autoFocus={autoFocus}
            value={text}
            onChangeText={change}
            selection={selection ?? { start: end, end }}
            onSelectionChange={({ nativeEvent }) => select(nativeEvent.selection)}
            keyboardType="number-pad"
            autoComplete="off"
            cursorColor={cursorColor}
            selectionColor={cursorColor}
            maxFontSizeMultiplier={maxFontScale}
            style={[digits, styles.input]}
          />
        </View>
        {currencySymbolPosition === 'right' && symbol}
      </View>
    </View>
  )
}

/** Capped, because the amount is already large. */
const maxFontScale = 1.3

/** Estimates the amount's width in ems, rounding up a little so that it always fits. */
function countEms(text: string, symbol: string, symbolScale: number): number {
  const digitCount = text.replace(/[^0-9]/g, '').length
  return (
    digitCount * 0.64 + (text.length - digitCount) * 0.32 + (symbol.length * 0.75 + 0.2) * symbolScale + 0.1
  )
}

const styles = StyleSheet.create({
  view: { width: '100%', alignItems: 'center', justifyContent: 'center' },
  line: { flexDirection: 'row', alignItems: 'baseline' },
  room: { ...tabularFigures, opacity: 0, paddingRight: 2 },
  input: {
    ...StyleSheet.absoluteFill,
    ...tabularFigures,
    padding: 0,
    ...(Platform.OS === 'android' && { includeFontPadding: false }),
  },
})
