/*
 * Lists an invoice's lines and then the sums that lead from the subtotal to the amount remaining.
 * The amounts are shown as the server gives them; nothing is added up here. Rows appear only where
 * they say something, and the test for that differs by field: null hides the subtotal and tax,
 * while zero hides the applied balance and credit as well.
 */
import { Fragment } from 'react'
import { StyleSheet } from 'react-native'
import LumoText from '@/design-system/classic/LumoText'
import { spacing } from '@/design-system/theme/spacing'
import { tabularFigures } from '@/design-system/tokens2026/tabularFigures'
import { GenericRow } from '@/ui/kit/GenericRow'
import HorizontalDivider from '@/ui/kit/HorizontalDivider'
import { SectionTitle } from '@/ui/kit/SectionTitle'
import { useIntl } from '@wisp/intl'
import type { Invoice } from './getInvoiceRows'
import { invoiceDetailMessages as messages } from './invoiceDetailMessages'

/** The invoice's lines, and how they add up to what remains to be paid. */
export function InvoiceSummary({ invoice }: { invoice: Invoice }) {
  const intl = useIntl()
  const { currency, totalExcludingTax, tax, total, appliedBalance, postPaymentCreditNotesAmount } = invoice
  // Sums use the invoice's currency; a line may bring its own and falls back to this one.
  const format = (amount: number | null) => intl.formatCurrency(amount, { currency })
  // Zero and an unknown amount carry no sign.
  const formatDeducted = (amount: number | null): string =>
    amount ? `-${format(Math.abs(amount))}` : format(amount)
  // Limiting `label` to the message keys makes a misspelt or removed label a type error.
  const row = (label: keyof typeof messages, amount: string) => (
    <SummaryRow title={intl.formatMessage(messages[label])} amount={amount} />
  )

  // For example, a subtotal of 10,000 and tax of 2,000 give a total of 12,000. An applied balance
  // of -500 is shown as "-$5.00" and 1,500 paid as "-$15.00", leaving 10,000, or "$100.00".
  // `Math.abs` keeps the negative balance from getting two minus signs. A tax of 0 still has a
  // row, since only null means there is no figure. A line without a quantity counts as one.
  return (
    <>
      <SectionTitle title={intl.formatMessage(messages.summaryHeading)} />
      {invoice.lines?.data.map((line) => (
        <Fragment key={line.id}>
          <SummaryRow
            title={`${line.description || intl.formatMessage(messages.noDescription)} × ${intl.formatNumber(line.quantity ?? 1)}`}
            amount={intl.formatCurrency(line.amount, { currency: line.currency ?? currency })}
          />
          <SummaryDivider />
        </Fragment>
      ))}
      {totalExcludingTax !== null && (
        <>
          {row('subtotal', format(totalExcludingTax))}
          <SummaryDivider />
        </>
      )}
      {tax !== null && (
        <>
          {row('tax', format(tax))}
          <SummaryDivider />
        </>
      )}
      {row('total', format(total))}
      {appliedBalance ? row('appliedBalance', formatDeducted(appliedBalance)) : null}
      <SummaryDivider />
      {row('amountPaid', formatDeducted(invoice.amountPaid))}
      {row('amountRemaining', format(invoice.amountRemaining))}
      {(postPaymentCreditNotesAmount ?? 0) > 0 && row('totalCredit', format(postPaymentCreditNotesAmount))}
      <HorizontalDivider />
    </>
  )
}

/**
 * Tabular figures give digits equal width, so amounts line up from row to row.
 */
function SummaryRow({ title, amount }: { title: string; amount: string }) {
  return (
    <GenericRow
      title={title}
      detail={
        <LumoText typography="body.medium" color="color.text" style={tabularFigures}>
          {amount}
        </LumoText>
      }
      borderBottomStyle={styles.noBorder}
    />
  )
}

/**
 * Inset from both sides, unlike the full-width divider that closes the summary.
 */
const SummaryDivider = () => <HorizontalDivider style={styles.divider} />

const styles = StyleSheet.create({ noBorder: {}, divider: { marginHorizontal: spacing(2) } })
