/*
 * Draws the amount field of a transfer and explains what is wrong with the amount. The validation
 * hook gets the field's props and the balance of the source, and returns the error code, the
 * limits and the change handler. The code is turned into a sentence only here.
 */
import { StyleSheet, View } from 'react-native'
import { spacing } from '@/design-system/theme/spacing'
import { type TransferEndpoint, useAmountFieldValidation } from '@/money-management'
import type { MinMaxAmountByCurrency } from '@/money-management/sendMoney/rules/amountLimits'
import { getEndpointBalance } from '@/money-management/transfer/input/selectorChoices'
import type {
  AmountRules,
  TransferAmount,
} from '@/money-management/transfer/validation/useAmountFieldValidation'
import AmountInputPOS from '@/ui/money/AmountInputPOS'
import { ErrorBanner } from '@/ui/money/ErrorBanner'
import { useFocusOnTransitionEnd } from '@/ui/money/useFocusOnTransitionEnd'
import { lookUp } from '@/utils/lookUp'
import { type IntlObject, useIntl } from '@wisp/intl'
import { amountErrorMessages } from './transferInputMessages'

export type TransferAmountFieldUiProps = {
  amount: TransferAmount
  onChange: (amount: TransferAmount) => void
  source: TransferEndpoint | null | undefined
  minMaxMapByCurrency: MinMaxAmountByCurrency
  onValidate?: (code: string | undefined) => void
  fee?: number
  forceValidationOnInitialValue?: boolean
  skipInitialValidation?: readonly string[]
  customValidators?: AmountRules
}

/**
 * `source` is taken out because the hook wants its balance, not the account. Everything else
 * passes through untouched, so a new prop reaches the hook without a change here.
 */
export function TransferAmountFieldUi({ source, ...field }: TransferAmountFieldUiProps) {
  const intl = useIntl()
  const { amount } = field
  // `||` also skips an empty string, which a bank account without a known currency carries. The
  // formatting below needs a real currency code.
  const currency = amount.currency || source?.currency || 'usd'
  const hasArrived = useFocusOnTransitionEnd()
  // Without a source the available balance is undefined, which is different from a balance of 0.
  const { validationError, onChangeCallback, minAmount, maxAmount } = useAmountFieldValidation({
    ...field,
    availableBalance: source ? getEndpointBalance(source) : undefined,
  })
  // Null is shown as 0, and a 0 from the input is reported as null, so "no amount" has a single
  // form in the state. Changes go through the hook's callback and not straight to `onChange`,
  // which keeps validation in step with typing.
  return (
    <View style={styles.field}>
      <AmountInputPOS
        size="large"
        amount={amount.value ?? 0}
        currency={currency}
        autoFocus={hasArrived}
        onAmountChange={(value) => onChangeCallback(value > 0 ? value : null)}
      />
      {validationError && (
        <ErrorBanner
          type="critical"
          textAlign="center"
          message={describeAmountError(intl, validationError, { currency, minAmount, maxAmount })}
        />
      )}
    </View>
  )
}

type Limits = { currency: string; minAmount: number; maxAmount: number | undefined }

/**
 * Looks the code up among the known messages. An unknown code gives an empty text, so a raw code
 * never reaches the user.
 */
function describeAmountError(intl: IntlObject, code: string, { currency, minAmount, maxAmount }: Limits) {
  const text = lookUp(amountErrorMessages, code)
  if (!text) return ''
  // Limits are in minor units: a minimum of 50 in US dollars reads "$0.50". A minimum of 0 is
  // passed as undefined, since it is no limit worth naming. The maximum may drop its decimals, so
  // a round sum reads shorter.
  return intl.formatMessage(text, {
    currency: currency.toUpperCase(),
    minAmount: minAmount ? intl.formatCurrency(minAmount, { currency }) : undefined,
    maxAmount: maxAmount && intl.formatCurrency(maxAmount, { currency, minimumFractionDigits: 0 }),
  })
}

const styles = StyleSheet.create({ field: { gap: spacing(2), paddingVertical: spacing(2) } })
