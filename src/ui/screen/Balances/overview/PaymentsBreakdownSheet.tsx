/*
 * Opens a sheet that splits the payments balance of one currency into its parts. The entry
 * supplies the main figures. When it names a financial account, a headless component loads a finer
 * breakdown for that account and passes it to Figures as additional rows.
 */
import { BalanceBreakdownTooltipHeadless, type PaymentsEntry } from '@/money-management'
import type { BalanceBreakdown } from '@/money-management/accounts/sumFundsByType'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { balancesMessages } from '@/ui/records/balance/balancesMessages'
import { HeadlineAmount } from '@/ui/sections/look'
import { SectionFailure } from '@/ui/sections/SectionFailure'
import { useIntl } from '@wisp/intl'
import { AmountRow, Rows } from '../parts/rows'
import { Sheet, type SheetControl } from '../parts/Sheet'
import { overviewMessages as messages } from './overviewMessages'

type Props = {
  control: SheetControl
  token: CapabilityToken
  currency: string
  entry: PaymentsEntry | undefined
}

/** What the payments balance in one currency consists of. */
export function PaymentsBreakdownSheet({ control, token, currency, entry }: Props) {
  const intl = useIntl()
  // The codes are compared exactly as they come, such as "usd"; upper case is used only in the
  // title. A missing entry and an entry without this currency both end in the failure text instead
  // of figures of zero.
  const balance = entry?.byCurrency.find((one) => one.currency === currency)
  const title = intl.formatMessage(messages.paymentsBreakdown, { currency: currency.toUpperCase() })
  return (
    <Sheet control={control} title={title}>
      {!balance ? (
        <SectionFailure text={intl.formatMessage(messages.failed)} />
      ) : entry?.financialAccountId ? (
        <BalanceBreakdownTooltipHeadless
          token={token}
          financialAccountId={entry.financialAccountId}
          currency={currency}
        >
          {({ balanceBreakdown }) => <Figures balance={balance} parts={balanceBreakdown} />}
        </BalanceBreakdownTooltipHeadless>
      ) : (
        <Figures balance={balance} />
      )}
    </Sheet>
  )
}

/**
 * Without parts, the two rows that depend on them are left out and the others stay the same. The
 * incoming row shows even at zero, unlike the ones passed through unlessZero.
 */
function Figures({
  balance,
  parts,
}: {
  balance: PaymentsEntry['byCurrency'][number]
  parts?: BalanceBreakdown
}) {
  const intl = useIntl()
  const { currency, available, pending, reserves, availableCardora, refundAndDisputePrefunding } = balance
  const toRow = (label: typeof messages.reserved, value: number) => (
    <AmountRow
      key={label.id}
      isPlain
      name={intl.formatMessage(label)}
      amount={intl.formatCurrency(value, { currency })}
    />
  )
  // A missing value defaults to 0 and so gives false, which React renders as nothing. Reserves of
  // 700 in US dollars give a row of $7.00.
  const unlessZero = (label: typeof messages.reserved, value = 0) => value !== 0 && toRow(label, value)
  return (
    <>
      <HeadlineAmount
        label={intl.formatMessage(balancesMessages.available)}
        amount={{ value: available, currency }}
      />
      <Rows>
        {parts && toRow(messages.paymentProcessing, parts.paymentProcessingTotal)}
        {parts && toRow(messages.storedValue, parts.storedValueTotal)}
        {toRow(balancesMessages.incoming, pending)}
        {unlessZero(messages.reserved, reserves)}
        {unlessZero(messages.forCards, availableCardora)}
        {unlessZero(messages.forRefunds, refundAndDisputePrefunding)}
      </Rows>
    </>
  )
}
