import { useAnalytics } from '@/analytics/useAnalytics'
import { useMoneyMoved } from '@/money-management/submission/useMoneyMoved'
import { useFlow } from '@/navigation/useFlow'
import type { NextStep } from '@/ui/money/useBusyMark'
import { createPaymentStore, type CreatePaymentType } from '@/ui/records/payment/createPaymentStore'
import { useReadIntentOutcome } from '@/ui/screen/TapToPay/reader/useReadIntentOutcome'
import { useIntl } from '@wisp/intl'
import useCancelPaymentIntentMutation from '../useCancelPaymentIntentMutation'
import { getFlowElapsedTime } from '../useCloseCreatePaymentFlow'
import { methodMessages as messages } from './methodMessages'

const flowPath = '/(signedIn)/(merchant_root)/createPayment'

type ChargeType = Exclude<CreatePaymentType, 'invoice_payment'>

type Charge = {
  paymentIntentId: string
  paymentType: ChargeType
  amount: number
  currency: string
  customerEmail: string
}

/** What the store holds, for the events of this step. */
export const getPaymentEventFields = (paymentType?: CreatePaymentType) => ({
  flow_id: createPaymentStore.getFlowId(),
  currency_code: createPaymentStore.getCurrency()?.toUpperCase() ?? '',
  amount: createPaymentStore.getAmount() ?? 0,
  ...(paymentType && { payment_type: paymentType }),
  has_description: Boolean(createPaymentStore.getDescription()),
  customer_id: createPaymentStore.getCustomerId(),
})

/** A payment of the current run of which nobody knows whether it was made. Going back and forth must not drop it. */
let unsettled: { flowId: string; charge: Charge } | undefined

/** How a charge by card or reader ends: the functions return the next step. */
export function usePaymentOutcome() {
  const intl = useIntl()
  const { track } = useAnalytics()
  const moneyMoved = useMoneyMoved()
  const flow = useFlow()
  const readOutcome = useReadIntentOutcome()
  const [cancelPayment] = useCancelPaymentIntentMutation()

  const getCharge = (paymentType: ChargeType, paymentIntentId: string): Charge => ({
    paymentIntentId,
    paymentType,
    amount: createPaymentStore.getAmount() ?? 0,
    currency: createPaymentStore.getCurrency() ?? '',
    customerEmail: createPaymentStore.getCustomer()?.email ?? '',
  })

  const succeedWith = (charge: Charge): NextStep => {
    const { amount, paymentType, paymentIntentId, ...others } = charge
    unsettled = undefined
    void track('create_payment.success', {
      ...getPaymentEventFields(paymentType),
      // An earlier charge may have been of another amount.
      currency_code: charge.currency.toUpperCase(),
      amount,
      flow_elapsed_time: getFlowElapsedTime(),
      payment_object_id: paymentIntentId,
    })
    moneyMoved()
    const formattedAmount = intl.formatCurrency(amount, { currency: charge.currency })
    const params = { ...others, formattedAmount, paymentType, paymentIntentId, amount: String(amount) }
    return () => flow.showResult({ pathname: `${flowPath}/paymentSuccessful`, params })
  }

  const fail = (paymentType: ChargeType, errorMessage?: string, errorCode?: string): NextStep => {
    const params = { paymentType, errorMessage, errorCode }
    return () => flow.openStep({ pathname: `${flowPath}/paymentUnsuccessful`, params })
  }

  const failUnsettled = (charge: Charge): NextStep => {
    unsettled = { flowId: createPaymentStore.getFlowId(), charge }
    moneyMoved()
    return fail(charge.paymentType, intl.formatMessage(messages.outcomeUnknown))
  }

  return {
    succeed: (paymentType: ChargeType, paymentIntentId: string) =>
      succeedWith(getCharge(paymentType, paymentIntentId)),
    fail,
    /** For a payment that may have been made. It is read again before anything else is charged. */
    failUnsettled: (paymentType: ChargeType, paymentIntentId: string) =>
      failUnsettled(getCharge(paymentType, paymentIntentId)),
    readOutcome,
    /** Call it before a new charge or invoice, which must wait if this returns a step. */
    settleEarlierCharge: async (): Promise<NextStep> => {
      if (unsettled?.flowId !== createPaymentStore.getFlowId()) return undefined
      const { charge } = unsettled
      const intent = charge.paymentIntentId
      let outcome = await readOutcome(intent)
      if (outcome === 'unknown') {
        // It may still be paid, or never have been charged at all. Canceled, it cannot be paid beside the next one.
        await cancelPayment({ variables: { input: { intent } } })
        outcome = await readOutcome(intent)
      }
      if (outcome === 'succeeded') return succeedWith(charge)
      if (outcome === 'unknown') return failUnsettled(charge)
      unsettled = undefined
      return undefined
    },
  }
}
