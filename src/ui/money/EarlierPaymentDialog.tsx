/*
 * Shows the question held in the shared `earlierPaymentQuestion` and passes the user's choice back
 * through its `answer`. The dialog is visible as long as that state holds a question, while a
 * local copy supplies the words. Confirming answers true; dismissing the dialog or unmounting the
 * step answers false.
 */
import { useEffect, useState } from 'react'
import type { PaymentNote } from '@/money-management/submission/paymentNotes'
import { earlierPaymentQuestion } from '@/money-management/submission/usePaymentNotes'
import { useNow } from '@/platform/useNow'
import LumoConfirmDialog from '@/ui/kit/LumoConfirmDialog'
import { message, useIntl } from '@wisp/intl'

const texts = {
  chargeSucceeded: message({
    id: 'tillbook_app.components.earlierPayment.chargeSucceeded',
    defaultMessage:
      'An earlier charge of {amount}, {isToday, select, true {at {time}} other {on {time}}}, went through. Is this another one?',
  }),
  charge: message({
    id: 'tillbook_app.components.earlierPayment.charge',
    defaultMessage:
      'An earlier charge of {amount}, {isToday, select, true {at {time}} other {on {time}}}, may have gone through. Check your payments first.',
  }),
  invoice: message({
    id: 'tillbook_app.components.earlierPayment.invoice',
    defaultMessage:
      'An earlier invoice for {amount}, {isToday, select, true {at {time}} other {on {time}}}, may have been sent. Check your invoices first.',
  }),
  check: message({
    id: 'tillbook_app.components.earlierPayment.check',
    defaultMessage:
      'An earlier check for {amount}, {isToday, select, true {at {time}} other {on {time}}}, may have been deposited. Check your payments first.',
  }),
  transfer: message({
    id: 'tillbook_app.components.earlierPayment.transfer',
    defaultMessage:
      '{amount} may have moved already, {isToday, select, true {at {time}} other {on {time}}}. Check your balances and activity first.',
  }),
}

/**
 * The `Record` type demands a text for every kind, so a new kind of note does not compile until it
 * is added here.
 */
const textsByKind: Record<PaymentNote['kind'], (typeof texts)[keyof typeof texts]> = {
  charge: texts.charge,
  subscription: texts.charge,
  invoice: texts.invoice,
  check: texts.check,
  payout: texts.transfer,
  transfer: texts.transfer,
  conversion: texts.transfer,
  outbound_payment: texts.transfer,
}

/**
 * Asks whether the user means another payment than an equal one that went through, or may have. Each step that moves
 * money renders it: an iPhone shows it only above the window that it belongs to.
 */
export function EarlierPaymentDialog({ confirmText }: { confirmText: string }) {
  const intl = useIntl()
  const now = useNow()
  const question = earlierPaymentQuestion.useSelector((latest) => latest)
  // The text stays while the dialog fades out.
  const [shown, setShown] = useState(question)
  // Setting state while rendering makes React render again at once, and the comparison keeps that
  // from looping. An `undefined` question is not copied, which is what preserves the old text.
  if (question && question !== shown) setShown(question)
  // A step that closes, for instance with its account, sends nothing more.
  useEffect(() => () => earlierPaymentQuestion.getState()?.answer(false), [])
  if (!shown) return null

  const { kind, amount, currency, time, hasSucceeded } = shown.earlier
  // Compares calendar days, not spans of 24 hours: a payment at 11:50 PM is no longer of today at
  // 12:10 AM.
  const dayOf = (moment: number) => intl.formatDateTime(moment, { style: 'short-year-month-day' })
  // Handed to the message as a string, since `select` matches its branches by name: 'true' gives
  // "at", anything else "on".
  const isToday = dayOf(time) === dayOf(now)
  return (
    <LumoConfirmDialog
      isVisible={question !== undefined}
      message={intl.formatMessage(hasSucceeded ? texts.chargeSucceeded : textsByKind[kind], {
        amount: intl.formatCurrency(amount, { currency }),
        isToday: String(isToday),
        time: intl.formatDateTime(time, { style: isToday ? 'short-time' : 'medium-month-day-time' }),
      })}
      confirmText={confirmText}
      onConfirm={() => shown.answer(true)}
      onDismiss={() => shown.answer(false)}
    />
  )
}
