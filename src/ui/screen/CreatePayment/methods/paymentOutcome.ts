import { useAnalytics } from '@/analytics/useAnalytics'
import { useReadIntentOutcome, withinPatience } from '@/money-management/charges/useReadIntentOutcome'
import { useSettleCharge } from '@/money-management/charges/useSettleCharge'
import { useMoneyMoved } from '@/money-management/submission/useMoneyMoved'
import { usePaymentNotes } from '@/money-management/submission/usePaymentNotes'
import { useFlow } from '@/navigation/useFlow'
import type { NextStep } from '@/ui/money/useBusyMark'
import { createPaymentStore, type CreatePaymentType } from '@/ui/records/payment/createPaymentStore'
import { useIntl } from '@wisp/intl'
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

/** Charges that were paid, or may have been, until the user has seen how they ended; by the run of the flow. */
const unseen = new Map<string, Charge>()

/** For what, and from whom, the store asks for money. */
const getSale = () => ({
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
  const settleCharge = useSettleCharge()
  const notes = usePaymentNotes()
  // A switch of the account ends the run, and the store then holds the next one.
  const flowId = createPaymentStore.useFlowId()

  const forget = () => {
    unseen.delete(flowId)
    void notes.remove(flowId)
  }

  const succeedWith = (charge: Charge, isEarlier: boolean): NextStep => {
    const { amount, currency, paymentType, paymentIntentId, customerEmail } = charge
    unseen.set(flowId, charge)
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
    return () => {
      unseen.delete(flowId)
      notes.removeOnceSeen(flowId)
      flow.showResult({ pathname: `${flowPath}/paymentSuccessful`, params })
    }
  }

  const fail = (paymentType: ChargeType, errorMessage?: string, errorCode?: string): NextStep => {
    const params = { paymentType, errorMessage, errorCode }
    return () => flow.openStep({ pathname: `${flowPath}/paymentUnsuccessful`, params })
  }

  const failUnsettled = (charge: Charge): NextStep => {
    unseen.set(flowId, charge)
    moneyMoved()
    return fail(charge.paymentType, intl.formatMessage(messages.outcomeUnknown), OUTCOME_UNKNOWN)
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
    settleEarlierCharge: async (): Promise<NextStep> => {
      const charge = unseen.get(flowId)
      if (!charge) return undefined
      const outcome = await withinPatience(settleCharge(charge.paymentIntentId), 'unknown')
      if (outcome === 'succeeded') return succeedWith(charge, true)
      if (outcome === 'unknown') return failUnsettled(charge)
      forget()
      return undefined
    },
    /** Runs `charge`, unless the user takes it for one that an earlier run has made. */
    chargeOnce: async (charge: () => Promise<NextStep>): Promise<NextStep> => {
      const { amount, currency, customerId } = getSale()
      const payment = { kind: 'charge' as const, amount, currency, partyId: customerId }
      if (!(await notes.confirm(payment, flowId))) return undefined
      await notes.add({ ...payment, runId: flowId, time: Date.now() })
      const nextStep = await charge()
      if (!unseen.has(flowId)) forget()
      return nextStep
    },
    /** Lets a later run find out what happened, even if the app ends now. */
    noteIntent: (paymentIntentId: string) => void notes.update(flowId, { paymentIntentId }),
  }
}
