import { useRef } from 'react'
import { Keyboard, StyleSheet, View } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { wispColor } from '@/design-system/classic/wispColor'
import { spacing } from '@/design-system/theme/spacing'
import { useTheme } from '@/design-system/theme/useTheme'
import type { FundSource } from '@/money-management/payouts/create/payoutRules'
import SingleChoiceSheet from '@/ui/filters/choice/SingleChoiceSheet'
import LumoBottomSheet, { type LumoBottomSheetHandle } from '@/ui/kit/LumoBottomSheet'
import LumoPressableText from '@/ui/kit/LumoPressableText'
import LumoTextInput from '@/ui/kit/LumoTextInput'
import { amountMessages } from '@/ui/money/amountMessages'
import { type IntlObject, useIntl } from '@wisp/intl'
import { BalanceBreakdownItem } from './BalanceBreakdownItem'
import { createPayoutMessages as messages } from './createPayoutMessages'
import type { PayoutForm } from './usePayoutForm'

type RowProps = { form: PayoutForm; isLocked: boolean }

const sourceTexts = {
  card: { name: messages.fundSourceDescriptionCard, amount: amountMessages.fromCardPayments },
  bankAccount: { name: messages.fundSourceDescriptionBank, amount: messages.balanceSourceDescriptionBank },
}

export const describeFunds = (intl: IntlObject, { sourceType, amount, currency }: FundSource): string =>
  intl.formatMessage(sourceTexts[sourceType].amount, { amount: intl.formatCurrency(amount, { currency }) })

export function FundSourceRow({ form: { source, sources, currency, selectSource }, isLocked }: RowProps) {
  const intl = useIntl()
  if (sources.length === 0) return null
  const title = intl.formatMessage(messages.availableBalances)
  return (
    <ChoiceRow
      label={intl.formatMessage(messages.from)}
      value={
        source
          ? intl.formatMessage(sourceTexts[source.sourceType].name, { currency: currency.toUpperCase() })
          : title
      }
      sheetTitle={title}
      options={sources.map((funds) => ({ id: funds.sourceType, label: describeFunds(intl, funds) }))}
      selectedId={source?.sourceType}
      onSelect={selectSource}
      isLocked={isLocked}
    />
  )
}

export function DestinationRow({
  form: { destination, destinations, selectDestination },
  isLocked,
}: RowProps) {
  const intl = useIntl()
  const { isDark } = useTheme()
  const label = intl.formatMessage(messages.to)
  if (destinations.length === 0) {
    return (
      <>
        <BalanceBreakdownItem label={label} valueColor="color.text.subdued" copyableValue="">
          {intl.formatMessage(messages.toPlaceholder)}
        </BalanceBreakdownItem>
        <View style={[styles.notice, { backgroundColor: wispColor('color.background.offset', isDark) }]}>
          <LumoText typography="body.small" color="color.text">
            {intl.formatMessage(messages.noEligibleAccount)}
          </LumoText>
        </View>
      </>
    )
  }
  return (
    <ChoiceRow
      label={label}
      value={destination?.description ?? intl.formatMessage(messages.selectDestinationPlaceholder)}
      sheetTitle={intl.formatMessage(messages.selectDestination)}
      options={destinations.map(({ id, description }) => ({ id, label: description }))}
      selectedId={destination?.id}
      onSelect={selectDestination}
      isLocked={isLocked}
    />
  )
}

type ChoiceRowProps<Id> = {
  label: string
  value: string
  sheetTitle: string
  options: { id: Id; label: string }[]
  selectedId: Id | undefined
  onSelect: (id: Id) => void
  isLocked: boolean
}

/** The value opens a sheet, unless there is nothing else to choose. */
function ChoiceRow<Id extends string>({
  label,
  value,
  sheetTitle,
  options,
  selectedId,
  onSelect,
  isLocked,
}: ChoiceRowProps<Id>) {
  const sheet = useRef<LumoBottomSheetHandle>(null)
  if (options.every(({ id }) => id === selectedId)) {
    return (
      <BalanceBreakdownItem label={label} copyableValue="">
        {value}
      </BalanceBreakdownItem>
    )
  }
  return (
    <BalanceBreakdownItem label={label}>
      <LumoPressableText
        typography="body.medium"
        color="color.text.action.primary"
        textStyle={styles.right}
        accessibilityLabel={`${label} ${value}`}
        disabled={isLocked}
        onPress={() => {
          Keyboard.dismiss()
          sheet.current?.present()
        }}
      >
        {value}
      </LumoPressableText>
      <LumoBottomSheet ref={sheet} title={sheetTitle} scrollable>
        <SingleChoiceSheet
          options={options}
          selectedOption={options.find(({ id }) => id === selectedId) ?? null}
          onSelectionChange={({ id }) => {
            onSelect(id)
            sheet.current?.dismiss()
          }}
        />
      </LumoBottomSheet>
    </BalanceBreakdownItem>
  )
}

export function FeeRow({ form: { payoutType, fee, merchant, currency } }: Pick<RowProps, 'form'>) {
  const intl = useIntl()
  const label = intl.formatMessage(messages.fee)
  if (payoutType === 'standard') {
    return (
      <BalanceBreakdownItem label={label} testID="payout-fee">
        {intl.formatMessage(messages.free)}
      </BalanceBreakdownItem>
    )
  }
  const amount = intl.formatCurrency(fee, { currency })
  const terms = !merchant?.hasCoupon && describeFeeTerms(intl, merchant?.feeDefinition, currency)
  const tooltip = {
    title: intl.formatMessage(messages.feeTooltipTitle),
    text: intl.formatMessage(
      merchant?.hasCoupon ? messages.feeTooltipDescriptionCoupon : messages.feeTooltipDescription,
    ),
  }
  return (
    <BalanceBreakdownItem label={label} testID="payout-fee" tooltip={tooltip} copyableValue={amount}>
      <LumoText testID="payout-fee-value" typography="body.medium" color="color.text">
        {amount}
      </LumoText>
      {terms ? (
        <LumoText typography="body.small" color="color.text.subdued" style={styles.right}>
          {terms}
        </LumoText>
      ) : null}
    </BalanceBreakdownItem>
  )
}

type FeeDefinition = NonNullable<PayoutForm['merchant']>['feeDefinition']

function describeFeeTerms(
  intl: IntlObject,
  terms: FeeDefinition | undefined,
  currency: string,
): string | undefined {
  if (!terms?.variableRateBps) return undefined
  const { variableRateBps, minimum, maximum } = terms
  const percent = intl.formatPercent(variableRateBps / 10_000, { maximumFractionDigits: 2 })
  const money = (amount: number) => intl.formatCurrency(amount, { currency })
  if (minimum === null) {
    return maximum === null
      ? percent
      : intl.formatMessage(messages.feeDescriptionVariableWithMax, { percent, maximum: money(maximum) })
  }
  return maximum === null
    ? intl.formatMessage(messages.feeDescriptionVariableWithMin, { percent, minimum: money(minimum) })
    : intl.formatMessage(messages.feeDescriptionVariableWithMinAndMax, {
        percent,
        minimum: money(minimum),
        maximum: money(maximum),
      })
}

export function NoteRow({ form: { note, setNote }, isLocked }: RowProps) {
  const intl = useIntl()
  if (note === undefined) {
    return (
      <View style={styles.addNote}>
        <LumoPressableText
          typography="body.medium"
          color="color.text.action.primary"
          disabled={isLocked}
          onPress={() => setNote('')}
        >
          {intl.formatMessage(messages.addDescription)}
        </LumoPressableText>
      </View>
    )
  }
  const label = intl.formatMessage(messages.description)
  return (
    <BalanceBreakdownItem label={label}>
      <LumoTextInput
        color="color.text"
        accessibilityLabel={label}
        autoFocus={note === ''}
        editable={!isLocked}
        returnKeyType="done"
        value={note}
        onChangeText={setNote}
        style={styles.note}
      />
    </BalanceBreakdownItem>
  )
}

const styles = StyleSheet.create({
  right: { textAlign: 'right' },
  notice: { padding: spacing(1.5), marginBottom: spacing(1.5), borderRadius: spacing(1) },
  addNote: { alignItems: 'flex-start', paddingVertical: spacing(1.5) },
  // The negative margin keeps the row as high as the others, and the touch target higher than its text.
  note: {
    width: '100%',
    marginVertical: -spacing(1),
    paddingHorizontal: 0,
    borderWidth: 0,
    textAlign: 'right',
  },
})
