/*
 * Translates between the minor units of the `amount` prop and the unit `PosTextInputView` works
 * in, which is the last digit it shows. An edit is scaled up, remembered in `typed` and sent to
 * the parent; it reaches the field again only as the new `amount` prop. The next render compares
 * that prop with `typed` to decide how many digits stay hidden.
 */
import { useState } from 'react'
import { rgbaToHex } from '@/design-system/classic/colorValues'
import { type WispColorToken, wispColor } from '@/design-system/classic/wispColor'
import { useTheme } from '@/design-system/theme/useTheme'
import { NEW_UI_2026_FONT_FAMILY, TEXT, TYPOGRAPHY } from '@/design-system/tokens2026/constants'
import { getCurrencyFieldFractionDigitOffset } from '@/money-management/currencyConversion/price/fractionDigits'
import { getCurrencyDigits, useIntl } from '@wisp/intl'
import { countHideableDigits, getMaxAmountDigits } from './amountDigits'
import { amountMessages } from './amountMessages'
import { readNumberMarks } from './numberMarks'
import { PosTextInputView } from './PosTextInputView'
import { useCurrencyMetadata } from './useCurrencyMetadata'

type Size = 'small' | 'medium' | 'large'

export type AmountInputPOSProps = {
  /** In minor units, as in `onAmountChange`. Controlled: the field always shows this amount. */
  amount: number
  currency: string
  onAmountChange: (amount: number) => void
  /** Whether the first digit typed replaces the amount instead of joining it. */
  isPrefilled?: boolean
  size?: Size
  autoFocus?: boolean
  variant?: 'classic' | '2026'
}

/** The large main amount input of a screen that moves money. */
export default function AmountInputPOS({
  amount,
  currency,
  onAmountChange,
  isPrefilled,
  size,
  autoFocus,
  variant = 'classic',
}: AmountInputPOSProps) {
  const intl = useIntl()
  const { isDark } = useTheme()
  const { symbol, symbolPosition } = useCurrencyMetadata(currency, 'symbol')
  // The field's unit is its last visible digit, which for a stablecoin is many minor units.
  // While the user types, the number of decimals stays fixed: a trailing zero must not move the separator.
  const usuallyHidden = -getCurrencyFieldFractionDigitOffset(currency)
  const [typed, setTyped] = useState<{ amount: number; currency: string; hiddenDigits: number }>()
  // The remembered count holds only while the prop is still the amount last typed, in the same
  // currency. An amount set or altered by the parent, or an amount of 0, gets a fresh count.
  const hiddenDigits =
    amount !== 0 && typed?.amount === amount && typed.currency === currency
      ? typed.hiddenDigits
      : countHideableDigits(amount || 0, usuallyHidden)
  // Example: with 6 currency digits of which 4 are hidden, the unit is 10000 and 2 decimals
  // remain. An amount of 1230000 is passed on as 123, and an edit to 1235 comes back as 12350000.
  const fieldUnit = 10 ** hiddenDigits
  const decimalNumbers = Math.max(0, getCurrencyDigits(currency) - hiddenDigits)

  return (
    <PosTextInputView
      {...(variant === '2026' ? look2026(size, isDark) : classicLook(size, isDark))}
      {...readNumberMarks(intl)}
      testID="amount-input-pos"
      accessibilityLabel={intl.formatMessage(amountMessages.label, { currency: currency.toUpperCase() })}
      value={Math.round(amount / fieldUnit)}
      isPrefilled={isPrefilled}
      decimalNumbers={decimalNumbers}
      maxDigits={getMaxAmountDigits(decimalNumbers)}
      currencySymbol={symbol}
      currencySymbolPosition={symbolPosition}
      autoFocus={autoFocus}
      onChangeAmount={({ cents, isNew }) => {
        // `cents` is counted in the unit on screen, so a continued entry must be scaled by the
        // same `hiddenDigits`. A new entry starts again from the currency's usual count.
        const hidden = isNew ? usuallyHidden : hiddenDigits
        const next = cents * 10 ** hidden
        // Above 2^53 - 1 a number no longer holds every integer exactly. Such an edit is dropped
        // whole: neither `typed` nor the parent changes.
        if (!Number.isSafeInteger(next)) return
        // Must store exactly the amount that is reported, or the comparison in the next render
        // fails and the decimals are counted anew.
        setTyped({ amount: next, currency, hiddenDigits: hidden })
        onAmountChange(next)
      }}
    />
  )
}

function classicLook(size: Size | undefined, isDark: boolean) {
  const color = (token: WispColorToken) => rgbaToHex(wispColor(token, isDark))
  // Only an explicit 'large' gives 48; no size at all gives 16, with a minimum height of 24.
  const fontSize = size === 'large' ? 48 : 16
  return {
    fontSize,
    style: { minHeight: fontSize * 1.5 },
    textColor: color('color.text'),
    cursorColor: color('color.brand.500'),
    symbolTextColor: color('color.text.subdued'),
  }
}

/**
 * Here a missing size gets the large type, unlike in the classic look.
 */
function look2026(size: Size | undefined, isDark: boolean) {
  const { primary } = TEXT[isDark ? 'dark' : 'light']
  const { fontSize } = TYPOGRAPHY[size === 'small' || size === 'medium' ? 'displayMedium' : 'displayLarge']
  return {
    fontSize,
    fontFamily: NEW_UI_2026_FONT_FAMILY.semiBold,
    letterSpacing: -0.02,
    symbolScale: 1,
    style: { minHeight: 48 },
    textColor: primary,
    cursorColor: primary,
    symbolTextColor: primary,
  }
}
