import { useAnalytics } from '@/analytics/useAnalytics'
import { useMoneyMoved } from '@/money-management/submission/useMoneyMoved'
import { useFlow } from '@/navigation/useFlow'
import { onSessionChange } from '@/session/provider/sessionResets'
import type { NextStep } from '@/ui/money/useBusyMark'
import { createPaymentStore, type CreatePaymentType } from '@/ui/records/payment/createPaymentStore'
import { type IntentOutcome, useReadIntentOutcome } from '@/ui/screen/TapToPay/reader/useReadIntentOutcome'
import { useIntl } from '@wisp/intl'
import useCancelPaymentIntentMutation from '../useCancelPaymentIntentMutation'
import { OUTCOME_UNKNOWN } from '../resultParams'
import { getFlowElapsedTime } from '../useCloseCreatePaymentFlow'
import { methodMessages as messages } from './methodMessages'

const flowPath = '/(signedIn)/(merchant_root)/createPayment'

type ChargeType = Exclude<CreatePaymentType, 'invoice_payment'>

type Charge = ReturnType<typeof getSale> & { paymentIntentId: string; paymentType: ChargeType }

/** What the store holds, for the events of this step. */
export const getPaymentEventFields = (paymentType?: CreatePaymentType) => ({
  flow_id: createPaymentStore.getFlowId(),
  currency_code: createPaymentStore.getCurrency()?.toUpperCase() ?? '',
  amount: createPaymentStore.getAmount() ?? 0,
  ...(paymentType && { payment_type: paymentType }),
  has_description: Boolean(createPaymentStore.getDescription()),
  customer_id: createPaymentStore.getCustomerId(),
})

/**
 * Charges that may have been paid without the user learning of it, by their payment's id. They outlast the flow's run:
 * the user is told to look at the payments, and so closes the flow before charging again.
 */
const unsettled = new Map<string, Charge & { isPaid?: boolean }>()
onSessionChange(() => unsettled.clear())

/** Within a run the amount may have been corrected, or a customer added for an invoice. */
const isSameSale = (earlier: Charge, next: ReturnType<typeof getSale>) =>
  earlier.flowId === next.flowId ||
  (earlier.customerId === next.customerId &&
    earlier.amount === next.amount &&
    earlier.currency === next.currency)

/** For what, and from whom, the store asks for money. */
const getSale = () => ({
  flowId: createPaymentStore.getFlowId(),
  amount: createPaymentStore.getAmount() ?? 0,
  currency: createPaymentStore.getCurrency() ?? '',
  customerId: createPaymentStore.getCustomerId(),
  customerEmail: createPaymentStore.getCustomer()?.email ?? '',
})

/** How a charge by card or reader ends: the functions return the next step. */
export function usePaymentOutcome() {
  const intl = useIntl()
  const { track } = useAnalytics()
  const moneyMoved = useMoneyMoved()
  const flow = useFlow()
  const readOutcome = useReadIntentOutcome()
  const [cancelPayment] = useCancelPaymentIntentMutation()
  const flowId = createPaymentStore.useFlowId()

  const succeedWith = (charge: Charge, isEarlier: boolean): NextStep => {
    const { amount, currency, paymentType, paymentIntentId, customerEmail } = charge
    unsettled.delete(paymentIntentId)
    void track('create_payment.success', {
      ...getPaymentEventFields(paymentType),
      // An earlier charge may have been of another amount.
      currency_code: currency.toUpperCase(),
      amount,
      flow_elapsed_time: getFlowElapsedTime(),
      payment_object_id: paymentIntentId,
    })
    moneyMoved()
    const params = {
      formattedAmount: intl.formatCurrency(amount, { currency }),
      paymentType,
      paymentIntentId,
      amount: String(amount),
      currency,
      customerEmail,
      isEarlier: isEarlier ? 'true' : undefined,
    }
    return () => flow.showResult({ pathname: `${flowPath}/paymentSuccessful`, params })
  }

  const fail = (paymentType: ChargeType, errorMessage?: string, errorCode?: string): NextStep => {
    const params = { paymentType, errorMessage, errorCode }
    return () => flow.openStep({ pathname: `${flowPath}/paymentUnsuccessful`, params })
  }

  const failUnsettled = (charge: Charge): NextStep => {
    // A switch of the account has ended this run, and the other account cannot read the payment.
    if (createPaymentStore.getFlowId() === flowId) unsettled.set(charge.paymentIntentId, charge)
    moneyMoved()
    return fail(charge.paymentType, intl.formatMessage(messages.outcomeUnknown), OUTCOME_UNKNOWN)
  }

  const settle = async (intent: string): Promise<IntentOutcome> => {
    const outcome = await readOutcome(intent)
    if (outcome !== 'unknown') return outcome
    // It may still be paid, or never have been charged at all. Canceled, it cannot be paid beside the next one.
    await cancelPayment({ variables: { input: { intent } } })
    return readOutcome(intent)
  }

  return {
    succeed: (paymentType: ChargeType, paymentIntentId: string) =>
      succeedWith({ ...getSale(), paymentType, paymentIntentId }, false),
    fail,
    /** For a payment that may have been made. It is read again before anything else is charged. */
    failUnsettled: (paymentType: ChargeType, paymentIntentId: string) =>
      failUnsettled({ ...getSale(), paymentType, paymentIntentId }),
    readOutcome,
    /** Call it before a new charge or invoice, which must wait if this returns a step. */
    settleEarlierCharges: async (): Promise<NextStep> => {
      for (const charge of unsettled.values()) {
        const { paymentIntentId, isPaid } = charge
        const outcome = isPaid ? 'succeeded' : await settle(paymentIntentId)
        if (isSameSale(charge, getSale())) {
          if (outcome === 'succeeded') return succeedWith(charge, true)
          if (outcome === 'unknown') return failUnsettled(charge)
        }
        // Without a customer, only the very next charge can be taken for the same sale.
        if (outcome === 'not_paid' || (outcome === 'succeeded' && !charge.customerId)) {
          unsettled.delete(paymentIntentId)
        } else {
          charge.isPaid = outcome === 'succeeded'
        }
      }
      return undefined
    },
  }
}
