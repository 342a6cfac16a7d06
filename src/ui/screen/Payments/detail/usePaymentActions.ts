/*
 * Assembles the actions offered for a payment, from the loaded payment, its payer and what the
 * user may do. usePaymentActions adds refund, view receipt and send receipt in that order, each
 * only if its own conditions hold, and ends with the link to the web app. Order matters, because
 * the screen turns the first entry into its button. The actions do no work themselves: pressing
 * one opens a route or a browser page.
 */
import type { ContextualAction, ContextualActionContext } from '@/design-system/actions/ContextualAction'
import { contextualActionAnalytics } from '@/design-system/actions/contextualActionAnalytics'
import { EyeIcon, SendIcon } from '@/design-system/icons/icons'
import { router } from '@/navigation/router'
import { useOpenUrl } from '@/navigation/useOpenUrl'
import { useEnablement } from '@/session/access/enablements'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { useOpenInWebTillbookAction } from '@/ui/detail/openInWebTillbookAction'
import { useSendReceiptParams } from '@/ui/records/payment/useSendReceiptParams'
import { useIntl } from '@wisp/intl'
import { useRefundOperation } from '../refund/RefundOperationContext'
import { paymentMessages as messages } from './paymentMessages'
import { canRefund } from './paymentRules'
import type { Payer } from './usePayer'
import { getPaymentAmount, type Payment } from './usePayment'

/** Whether the user may refund payments. The account's setting blocks refunds only when explicitly false. */
export function useCanRefundPayments(): boolean {
  const { full_permission_set: rights, payment_permissions: permissions } = useCurrentAccount()
  const isOffered = useEnablement('ComposeRefundScreen').isEnabled
  // Missing rights deny the refund, whereas a missing account setting further down allows it.
  const isAllowed = rights?.includes('charge_refund') ?? false
  return isOffered && isAllowed && permissions?.refund_creation_enabled !== false
}

type PaymentActionsOptions = { id: string; payment: Payment; payer: Payer; context: ContextualActionContext }

/** A payment's actions. The screen shows the first one as a button. */
export function usePaymentActions({
  id,
  payment,
  payer,
  context,
}: PaymentActionsOptions): ContextualAction[] {
  const intl = useIntl()
  const { openUrlInAppBrowser } = useOpenUrl()
  const openInWeb = useOpenInWebTillbookAction(context)
  const { unreadCharges } = useRefundOperation()
  const mayRefund = useCanRefundPayments()
  const { paymentIntent, charge } = payment
  const receiptUrl = charge?.receiptUrl
  const receipt = useSendReceiptParams(receiptUrl, charge?.id, paymentIntent?.id)
  const actions: ContextualAction[] = []

  // While the last refund's outcome is unknown, another one could refund the money twice.
  if (mayRefund && charge && canRefund(charge) && !unreadCharges.includes(charge.id)) {
    actions.push({
      label: intl.formatMessage(messages.refund),
      isPrimary: true,
      analyticsAction: contextualActionAnalytics(context, 'Refund'),
      // Route parameters travel as text, hence the String calls. A charge with no refunded amount
      // sends '0', so the refund screen gets a number in both cases.
      onPress: () =>
        router.push({
          pathname: '/(signedIn)/(merchant_root)/refund',
          params: {
            chargeId: charge.id,
            paymentIntentId: paymentIntent?.id ?? id,
            amount: String(charge.amount),
            amountRefunded: String(charge.amountRefunded ?? 0),
            currency: charge.currency,
            paymentMethodType: charge.paymentMethodDetails?.type ?? 'unknown',
          },
        }),
    })
  }
  if (receiptUrl) {
    actions.push({
      label: intl.formatMessage(messages.viewReceipt),
      icon: EyeIcon,
      analyticsAction: contextualActionAnalytics(context, 'ViewReceipt'),
      onPress: () => void openUrlInAppBrowser(receiptUrl),
    })
  }
  if (receipt) {
    // This is the requested amount, taken from the intent if there is one, else the charge, else
    // the payment record.
    const { amount, currency } = getPaymentAmount(payment)
    const email = getReceiptAddress(payment, payer)
    actions.push({
      label: intl.formatMessage(messages.sendReceipt),
      icon: SendIcon,
      analyticsAction: contextualActionAnalytics(context, 'SendReceipt'),
      // Absent values are left out of the parameters instead of being sent as the text
      // 'undefined'. The amount is compared with undefined so that zero is still passed on.
      onPress: () =>
        router.push({
          pathname: '/sendReceipt',
          params: {
            ...receipt,
            ...(amount !== undefined && { amount: String(amount) }),
            ...(currency && { currency }),
            ...(email && { prefilledEmail: email }),
          },
        }),
    })
  }
  // The web link comes last, so it becomes the button only when no other action applies.
  return [...actions, openInWeb]
}

/** The address of the last receipt, or else the payer's e-mail. */
function getReceiptAddress({ paymentIntent, charge }: Payment, { customer, guestCustomer }: Payer) {
  // The type name check narrows the union, so an e-mail is read only from a full customer record.
  const customerEmail = customer?.__typename === 'OpenapiCustomer' ? customer.email : null
  // Using || also skips empty strings: if both receipt addresses are '' and the customer's e-mail
  // is 'a@b', the result is 'a@b'.
  return paymentIntent?.receiptEmail || charge?.receiptEmail || customerEmail || guestCustomer?.contact?.email
}
