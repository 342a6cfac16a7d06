/*
 * Lays out the payment detail from data that its parent has loaded. The load state picks a
 * placeholder for the frame, and the sections follow as children, shown according to which records
 * exist. Retrying after a failure refetches the payment's queries.
 */
import type { ContextualAction, ContextualActionContext } from '@/design-system/actions/ContextualAction'
import { CardDetails } from '@/ui/detail/CardDetails'
import { DetailFrame, refetchAll } from '@/ui/detail/DetailFrame'
import { MetadataSection } from '@/ui/detail/MetadataSection'
import { LoadingScreen } from '@/ui/kit/LoadingScreen'
import { MessageScreen } from '@/ui/kit/MessageScreen'
import { useIntl } from '@wisp/intl'
import { getSummaryRows } from './getSummaryRows'
import { PaymentCustomerSection } from './PaymentCustomerSection'
import { paymentMessages as messages } from './paymentMessages'
import { isExpandedInvoice } from './paymentRules'
import { CardSection, DisputeSection, InvoiceSection } from './PaymentSections'
import type { Payer } from './usePayer'
import type { Payment, PaymentLoadState } from './usePayment'

type PaymentDetailUiProps = {
  id: string
  state: PaymentLoadState
  payment: Payment
  payer: Payer
  actions: readonly ContextualAction[]
  analyticsContext: ContextualActionContext
}

export function PaymentDetailUi({
  id,
  state,
  payment,
  payer,
  actions,
  analyticsContext,
}: PaymentDetailUiProps) {
  const intl = useIntl()
  const { paymentIntent, charge, paymentRecord, invoice, loading, queries } = payment
  // Maps each load state to what replaces the content. `loaded` maps to `undefined`, meaning no
  // placeholder, and `missing` gets no retry, since asking again would not find the payment.
  const placeholder = {
    loading: <LoadingScreen />,
    missing: <MessageScreen type="error" title={intl.formatMessage(messages.paymentNotFound)} />,
    failed: (
      <MessageScreen
        type="error"
        title={intl.formatMessage(messages.errorTitle)}
        onActionPressed={() => refetchAll(queries)}
      />
    ),
    loaded: undefined,
  }[state]

  // The children are built even when a placeholder is passed, so the summary and the record
  // sections test their data first. The invoice also needs a known customer. Metadata comes from
  // the first record that exists: with a payment intent present, the charge's metadata is not
  // used, even if the intent has none.
  return (
    <DetailFrame
      loading={loading}
      queries={queries}
      actions={actions}
      analyticsContext={analyticsContext}
      placeholder={placeholder}
    >
      {state === 'loaded' && <CardDetails rows={getSummaryRows(intl, { id, ...payment, ...payer })} />}
      {charge?.dispute && <DisputeSection dispute={charge.dispute} />}
      <PaymentCustomerSection payment={payment} payer={payer} />
      {invoice && isExpandedInvoice(invoice) && payer.customer && <InvoiceSection invoice={invoice} />}
      {charge && <CardSection charge={charge} />}
      <MetadataSection metadata={(paymentIntent ?? charge ?? paymentRecord)?.metadata} />
    </DetailFrame>
  )
}
