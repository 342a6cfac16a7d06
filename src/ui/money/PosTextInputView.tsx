import { useEffect, useLayoutEffect, useRef, useState } from 'react'
import { Platform, StyleSheet, Text, TextInput, type TextStyle, View, type ViewProps } from 'react-native'
import { useFontScale } from '@/platform/accessibility'
import { getFieldHint } from '@/platform/accessibilityProps'
import { tabularFigures } from '@/design-system/tokens2026/tabularFigures'
import { toLatinDigits } from '@/utils/digits'
import {
  editPosAmount,
  formatPosAmount,
  type PosEntry,
  type PosNumberFormat,
  type Selection,
} from './editPosAmount'

export type PosTextInputViewProps = Pick<ViewProps, 'style' | 'testID' | 'accessibilityLabel'> &
  PosNumberFormat & {
    /** In units of the last digit shown. */
    value: number
    /** Whether the next digit begins a new amount instead of joining this one. */
    isPrefilled?: boolean
    maxDigits: number
    /** `isNew` says that the amount was typed from its first digit on. */
    onChangeAmount: (event: { cents: number; isNew: boolean }) => void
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

/** A point-of-sale style amount input: digits enter from the right, and the caret stays after the last one. */
export function PosTextInputView({
  value,
  isPrefilled = false,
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
  const [selection, setSelection] = useState<Selection>(caretAtEnd)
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

  // A phone reports several keys, each as a text and then a caret, before the first of them is rendered. So edits are
  // applied to what was entered, not to what is shown. Each render brings the owner's answer, which may be another one.
  const entry = useRef<PosEntry>({ value, isPrefilled, isNew: false, texts: [] })
  useLayoutEffect(() => {
    const { texts } = entry.current
    entry.current = {
      value,
      isPrefilled,
      isNew: false,
      texts: texts.at(-1) === text ? texts : [...texts, text],
      selection: selection.start < selection.end ? selection : undefined,
    }
  })

  const change = (nativeText: string) => {
    const typed = toLatinDigits(nativeText, format.decimalSeparator)
    const { value: cents, isNew } = editPosAmount(entry.current, typed, format)
    const isAccepted = cents < 10 ** maxDigits && Number.isSafeInteger(cents)
    entry.current = {
      ...entry.current,
      ...(isAccepted && { value: cents, isNew, isPrefilled: false }),
      texts: [typed],
      selection: undefined,
    }
    setSelection({ ...caretAtEnd })
    if (isAccepted) onChangeAmount({ cents, isNew })
  }

  // The user may select the amount to copy or replace it, but not place the caret between its digits.
  const select = (next: Selection) => {
    const isRange = next.start < next.end
    if (isRange) entry.current.selection = next
    setSelection(isRange ? next : { ...caretAtEnd })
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
            accessibilityHint={getFieldHint(accessibilityLabel, text)}
            autoFocus={autoFocus}
            value={text}
            onChangeText={change}
            selection={clampSelection(selection, text.length)}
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

/** Of whatever text is shown. Copied for each use: a browser moves the caret only for a new object. */
const caretAtEnd: Selection = { start: Infinity, end: Infinity }

const clampSelection = ({ start, end }: Selection, length: number): Selection => ({
  start: Math.min(start, length),
  end: Math.min(end, length),
})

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
