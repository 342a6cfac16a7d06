import { useEffect, useRef, useState } from 'react'
import { useAnalytics } from '@/analytics/useAnalytics'
import { useMoneyMoved } from '@/money-management/submission/useMoneyMoved'
import { useFlow } from '@/navigation/useFlow'
import { AppLogger } from '@/observability/AppLogger'
import { getErrorMessage } from '@/transport/http/transportFailures'
import {
  AsyncQueueCancelledError,
  isTapToPayConnectionSupersededError,
} from '@/ui/screen/TapToPay/readerErrors'
import type { Reader } from '@/ui/screen/TapToPay/reader/Reader'
import { useIntl } from '@wisp/intl'
import { refundMessages } from './refundMessages'
import { useRefundOperation } from './RefundOperationContext'
import type { RefundParams } from './refundParams'

/**
 * A refund for which the card is tapped on the phone. It is tied to one charge's screen: a result that arrives after
 * that screen has unmounted is not shown.
 */
export function useInPersonRefund(
  reader: Pick<Reader, 'connectToReader' | 'refund'>,
  params: RefundParams,
  amount: number,
) {
  const intl = useIntl()
  const { track } = useAnalytics()
  const moneyMoved = useMoneyMoved()
  const flow = useFlow()
  const { readAgain } = useRefundOperation()
  const [error, setError] = useState('')
  const [isConnecting, setConnecting] = useState(false)
  const [isRefunding, setRefunding] = useState(false)
  const [isConnectionRequested, setConnectionRequested] = useState(false)
  const connectAttempt = useRef(0)
  const refundToken = useRef<object | null>(null)
  const { chargeId, paymentIntentId, currency } = params
  const failure = intl.formatMessage(refundMessages.errorTitle)

  useEffect(() => {
    refundToken.current = {}
    return () => {
      refundToken.current = null
    }
  }, [])

  const connect = async () => {
    const { connectToReader } = reader
    if (!connectToReader) return
    const attempt = ++connectAttempt.current
    setConnecting(true)
    setError('')
    setConnectionRequested(true)
    try {
      const { error: refusal } = await connectToReader()
      if (refusal && !isTapToPayConnectionSupersededError(refusal)) {
        AppLogger.warn('Error connecting reader', refusal)
        setError(refusal.message)
      }
    } catch (thrown) {
      if (!isTapToPayConnectionSupersededError(thrown)) {
        AppLogger.error('Error in handleConnect', thrown)
        setError(failure)
      }
    }
    if (connectAttempt.current === attempt) setConnecting(false)
  }

  const isRunning = useRef(false)
  const refund = async () => {
    if (!reader.refund || isRunning.current) return
    isRunning.current = true
    const token = refundToken.current
    setRefunding(true)
    setError('')
    void track('refund.submitted', { object_id: chargeId, amount })
    const outcome = await reader.refund(chargeId, paymentIntentId, amount, currency).then(
      (result) => ({ ...result, thrown: undefined }),
      (thrown: unknown) => ({ thrown, error: undefined, refundId: undefined }),
    )
    isRunning.current = false
    if (refundToken.current !== token) return
    setRefunding(false)
    report(outcome)
  }

  type Outcome = Awaited<ReturnType<NonNullable<Reader['refund']>>> & { thrown: unknown }

  const report = ({ error: refusal, refundId, thrown }: Outcome) => {
    const event = { object_id: chargeId, amount }
    if (refundId) {
      AppLogger.info('Refund successful', { refundId })
      void track('refund.success', { ...event, refund_id: refundId })
      moneyMoved()
      flow.showResult({ pathname: '/refund/success', params: { amount, currency, chargeId } })
    } else if (refusal) {
      const { code, message } = refusal
      if (code === 'CANCELED') AppLogger.warn('Refund canceled', { error_code: code })
      else {
        AppLogger.error('Refund error', refusal)
        readAgain(chargeId)
      }
      setError(message)
      void track('refund.failure', { ...event, error_code: code, error_message: message })
    } else if (thrown instanceof AsyncQueueCancelledError) {
      AppLogger.warn('Refund canceled before processing', { error_code: 'QUEUE_CANCELED' })
      setConnectionRequested(false)
      void track('refund.failure', { ...event, error_code: 'QUEUE_CANCELED' })
    } else {
      // Also reached when the reader reports neither success nor failure.
      AppLogger.error('Error processing refund', thrown)
      setError(failure)
      readAgain(chargeId)
      void track('refund.failure', { ...event, error_message: thrown ? getErrorMessage(thrown) : failure })
    }
  }

  return { error, isConnecting, isRefunding, isConnectionRequested, connect, refund }
}
