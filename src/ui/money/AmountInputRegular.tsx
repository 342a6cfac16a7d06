/*
 * Keeps the text being edited and the amount it stands for in one state object, and leaves parsing
 * and formatting to the functions from `amountField`. Typing goes through `change` and blur
 * through `settle`; both end in `set`, which updates the ref, the state and the parent. A new
 * `currency` prop takes another path: the amount is converted during render, and an effect reports
 * the result after the commit.
 */
import { getLocales } from 'expo-localization'
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import type { WispTypographyToken } from '@/design-system/classic/wispTypography'
import { spacing } from '@/design-system/theme/spacing'
import LumoTextInput from '@/ui/kit/LumoTextInput'
import { getCurrencyDigits, useIntl } from '@wisp/intl'
import {
  type AmountField,
  type AmountFieldFormat,
  changeCurrency,
  showAmount,
  typeAmount,
} from './amountField'
import { amountMessages } from './amountMessages'
import type { DecimalSeparator } from './numberMarks'
import { useCurrencyMetadata } from './useCurrencyMetadata'

type Size = 'small' | 'medium' | 'large'

export type AmountInputRegularProps = {
  /** In minor units, as in `onAmountChange`. Used as the initial value only. */
  amount: number
  currency: string
  onAmountChange: (amount: number) => void
  size?: Size
  showCurrencySymbol?: boolean
  /** When set, an amount of 0 leaves the field empty. */
  placeholder?: string
  readOnly?: boolean
}

type CurrencyField = AmountField & {
  currency: string
  /** Other currencies are converted from this, so that one chosen by mistake does not round it for good. */
  typed: { amount: number; currency: string }
}

/** An amount input for use as a regular form field. */
export default function AmountInputRegular({
  amount,
  currency,
  onAmountChange,
  size,
  showCurrencySymbol = true,
  placeholder,
  readOnly = false,
}: AmountInputRegularProps) {
  const intl = useIntl()
  const { symbol, symbolPosition, decimalNumbers } = useCurrencyMetadata(currency)
  // Read once from the device, so it stays the same while the field is mounted. Anything but a
  // comma counts as a point.
  const [decimalSeparator] = useState<DecimalSeparator>(() =>
    getLocales()[0]?.decimalSeparator === ',' ? ',' : '.',
  )
  const format: AmountFieldFormat = {
    decimalSeparator,
    shownDigits: decimalNumbers,
    minorDigits: getCurrencyDigits(currency),
    locale: intl.locale,
    isEmptyAtZero: Boolean(placeholder),
  }
  const [field, setField] = useState<CurrencyField>(() => ({
    ...showAmount(amount, format),
    currency,
    typed: { amount, currency },
  }))
  // Setting state during render makes React render again at once, before the old amount is shown
  // with the new currency. The new state carries the new currency, so the condition is false the
  // second time and there is no loop.
  if (field.currency !== currency) {
    const { typed } = field
    // `typed` is passed on unchanged: going from usd to jpy and then to eur converts the usd
    // amount both times, not the yen result.
    setField({ ...changeCurrency(typed.amount, getCurrencyDigits(typed.currency), format), currency, typed })
  }

  // An effect event sees the current callback and amount without making the effect below depend on
  // them.
  const report = useEffectEvent(() => onAmountChange(field.amount))
  const reportedCurrency = useRef(currency)
  // The parent may not be updated during render, so the converted amount is reported here. The ref
  // starts at the first currency, which keeps the first mount silent.
  useEffect(() => {
    if (reportedCurrency.current === field.currency) return
    reportedCurrency.current = field.currency
    report()
  }, [field.currency])

  // The next key, or leaving the field, can come before the last key is rendered.
  const latest = useRef(field)
  // Also brings the ref up to date after a currency change, which sets the state without going
  // through `set`.
  useLayoutEffect(() => {
    latest.current = field
  }, [field])
  const set = (next: AmountField) => {
    const { amount: previous, typed } = latest.current
    // Blur calls this with an unchanged amount. The source in `typed` then has to survive, or
    // merely leaving the field after a currency change would make the rounded result the new
    // source.
    const isTyped = next.amount !== previous
    latest.current = { ...next, currency, typed: isTyped ? { amount: next.amount, currency } : typed }
    setField(latest.current)
    onAmountChange(next.amount)
  }

  const change = (text: string) => {
    const next = typeAmount(latest.current, text, format)
    // Compared by identity: when `typeAmount` hands back the same object, the key changed nothing
    // and the parent is not called.
    if (next !== latest.current) set(next)
  }
  // Rewrites the text from the amount, for instance after an unfinished entry. The parent is
  // called even if the amount is the same.
  const settle = () => set(showAmount(latest.current.amount, format))

  const drawSymbol = (typography: WispTypographyToken) => (
    <LumoText aria-hidden typography={typography} color="color.text">
      {symbol}
    </LumoText>
  )

  return (
    <View style={styles.row}>
      {showCurrencySymbol && symbolPosition === 'left' && drawSymbol(symbolTypography[size ?? 'medium'])}
      <LumoTextInput
        accessibilityLabel={intl.formatMessage(amountMessages.label, { currency: currency.toUpperCase() })}
        color="color.text"
        size={size}
        keyboardType="decimal-pad"
        value={field.text}
        placeholder={placeholder}
        readOnly={readOnly}
        onChangeText={change}
        onBlur={settle}
        style={styles.field}
      />
      {showCurrencySymbol && symbolPosition === 'right' && drawSymbol(symbolTypography.medium)}
    </View>
  )
}

/**
 * A symbol on the left follows `size`, with medium as the default; one on the right is always
 * medium.
 */
const symbolTypography = {
  small: 'body.small',
  medium: 'body.medium',
  large: 'display.large.subdued',
} as const

const styles = StyleSheet.create({
  row: { width: '100%', flexDirection: 'row', alignItems: 'center', gap: spacing(1) },
  // Without `minWidth: 0`, a browser's text input does not shrink below 20 characters.
  field: { flex: 1, minWidth: 0 },
})
