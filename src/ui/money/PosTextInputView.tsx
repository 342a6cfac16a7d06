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
    /** As a part of the type size. */
    letterSpacing?: number
    /** The symbol's size beside the digits. */
    symbolScale?: number
    textColor: string
    cursorColor: string
    symbolTextColor: string
    autoFocus?: boolean
  }

type Selection = { start: number; end: number }

/** An amount that is typed like on a till: the digits come in from the right, and the caret stays behind the last one. */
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

  // Screens ask for focus only once they have arrived.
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
  // Someone may select the amount to copy or replace it, but not put the caret among its digits. A browser takes the caret
  // back only for a new object.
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
  // A lone sign in front stands close, as in $5; a code or what follows the number stands apart.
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
          {/* Gives the field its width: a text field has none of its own in a browser. */}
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

/** The figure is large as it is. */
const maxFontScale = 1.3

/** How wide the amount is, in type sizes; a little generous, so that it surely fits. */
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
