import { StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { useRowStacking } from '@/design-system/row/rowLayout'
import { spacing } from '@/design-system/theme/spacing'
import HorizontalDivider from '@/ui/kit/HorizontalDivider'
import InlineErrorMessage from '@/ui/kit/InlineErrorMessage'
import AmountInputPOS from '@/ui/money/AmountInputPOS'
import { type IntlObject, useIntl } from '@wisp/intl'
import { createPayoutMessages as messages } from './createPayoutMessages'
import { describeFunds, DestinationRow, FeeRow, FundSourceRow, NoteRow } from './PayoutFormRows'
import { PayoutTypeOption } from './PayoutTypeOption'
import type { PayoutForm } from './usePayoutForm'

const INSTANT_ARRIVAL_MINUTES = 30

type Props = { form: PayoutForm; isLocked: boolean }

export function CreatePayoutForm({ form, isLocked }: Props) {
  const intl = useIntl()
  const { amount, currency, source, sources } = form
  const isInstant = form.payoutType === 'instant'
  const maxAmount = source && intl.formatCurrency(source.amount, { currency })
  const total = sources.reduce((sum, funds) => sum + funds.amount, 0)
  return (
    <View style={styles.form}>
      <PayoutTypes form={form} isLocked={isLocked} />
      <View style={styles.amount}>
        <AmountInputPOS
          size="large"
          amount={amount}
          currency={currency}
          onAmountChange={(typed) => !isLocked && form.setAmount(typed)}
        />
        {sources.length > 0 && (
          <LumoText typography="body.medium" color="color.text.subdued" style={styles.centred}>
            {intl.formatMessage(isInstant ? messages.availableInstantly : messages.available, {
              amount: intl.formatCurrency(total, { currency }),
            })}
          </LumoText>
        )}
        {/* A payout draws on one source, so its limit is below the total. */}
        {source && sources.length > 1 && (
          <LumoText typography="body.small" color="color.text.subdued" style={styles.centred}>
            {describeFunds(intl, source)}
          </LumoText>
        )}
        {source && amount > source.amount && (
          <InlineErrorMessage text={intl.formatMessage(messages.amountExceedsAvailable, { maxAmount })} />
        )}
      </View>
      <FundSourceRow form={form} isLocked={isLocked} />
      <HorizontalDivider />
      {isInstant && (
        <>
          <DestinationRow form={form} isLocked={isLocked} />
          <HorizontalDivider />
        </>
      )}
      <FeeRow form={form} />
      <HorizontalDivider />
      <NoteRow form={form} isLocked={isLocked} />
    </View>
  )
}

function PayoutTypes({ form, isLocked }: Props) {
  const intl = useIntl()
  const isLarge = useRowStacking().stackAccessories
  const subtitles = {
    standard: describeArrival(intl, form.flightTimeDays),
    instant: intl.formatMessage(messages.instantDescription, { minutes: INSTANT_ARRIVAL_MINUTES }),
  }
  return (
    <View accessibilityRole="radiogroup" style={[styles.types, !isLarge && styles.sideBySide]}>
      {(['standard', 'instant'] as const).map((type) => (
        <View key={type} style={!isLarge && styles.half}>
          <PayoutTypeOption
            title={intl.formatMessage(messages[type])}
            subtitle={subtitles[type]}
            selected={form.payoutType === type}
            available={form.isAvailable[type]}
            onPress={() => !isLocked && form.selectType(type)}
          />
        </View>
      ))}
    </View>
  )
}

/** The range has one day more than the server says: a payout made after the bank's cut-off starts the next day. */
function describeArrival(intl: IntlObject, days: number | null | undefined): string | undefined {
  if (days === 0) return intl.formatMessage(messages.standardDescription)
  if (!days) return undefined
  return intl.formatMessage(messages.standardDescriptionRange, { range: `${days}–${days + 1}` })
}

const styles = StyleSheet.create({
  form: { flexGrow: 1 },
  types: { gap: spacing(1.5) },
  sideBySide: { flexDirection: 'row' },
  half: { flex: 1 },
  amount: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing(0.5),
    paddingVertical: spacing(2),
  },
  centred: { textAlign: 'center' },
})
