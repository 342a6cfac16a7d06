/*
 * Turns the finished refund in the operation context into a pressable notice above other screens'
 * concerns. Its icon, text and type depend on whether the refund succeeded, still misses a step,
 * failed, or has an unknown outcome. Pressing it opens the refund route with the intent's values
 * as params.
 */
import { useSegments } from 'expo-router'
import { CheckCircleIcon, InfoIcon, WarningIcon } from '@/design-system/icons/icons'
import { LumoPressable } from '@/design-system/modal/LumoPressable'
import { router } from '@/navigation/router'
import { useOptionalAppPhase } from '@/session/phase/AppStateContext'
import { useSession } from '@/session/records/useSession'
import { LumoNotice } from '@/ui/detail/LumoNotice'
import { useIntl } from '@wisp/intl'
import { findMissingStep, refundMessages as messages } from './refundMessages'
import type { RefundOperation } from './RefundIntent'
import { useRefundOperation } from './RefundOperationContext'

/** Shows a refund's outcome to a user who has left the refund screen. It stays until they have returned there. */
export default function RefundOperationBanner() {
  const intl = useIntl()
  const { operation } = useRefundOperation()
  const { sessionInfo, isLoggedIn } = useSession()
  const phase = useOptionalAppPhase()
  const segments: readonly string[] = useSegments()
  // Where there is no app phase, the session's login flag decides instead.
  const isSignedIn = phase ? phase.kind === 'signed_in' : isLoggedIn
  if (!isSignedIn || !sessionInfo || !operation || operation.kind === 'submitting') return null
  // The refund screen shows the outcome itself.
  if (segments.includes('refund')) return null

  const { intent } = operation
  const hasSucceeded = operation.kind === 'succeeded'
  // A success carries the amount of the refund that was made, while a failure has only the amount
  // that was requested.
  const amount = intl.formatCurrency(hasSucceeded ? operation.amount : intent.amount, {
    currency: intent.currency,
  })
  const { icon, message, type } = getNotice(operation)
  const text = intl.formatMessage(message, { amount })
  // Amounts are turned into text for the route, so 1000 becomes `'1000'`. Sending a `source` is
  // what makes `getTitle` in the refund layout return an empty title.
  const open = () =>
    router.push({
      pathname: '/(signedIn)/(merchant_root)/refund',
      params: {
        chargeId: intent.chargeId,
        paymentIntentId: intent.paymentIntentId,
        amount: String(intent.amount),
        amountRefunded: String(intent.amountRefunded),
        currency: intent.currency,
        paymentMethodType: intent.paymentMethodType,
        source: 'unknown',
      },
    })
  return (
    <LumoPressable accessibilityRole="button" accessibilityLabel={text} onPress={open}>
      <LumoNotice icon={icon} messageText={text} type={type} />
    </LumoPressable>
  )
}

/**
 * The parameter type leaves out `submitting`, for which the banner has already returned null, so
 * whatever isn't `failed` here has succeeded.
 */
function getNotice(operation: Exclude<RefundOperation, { kind: 'submitting' }>) {
  if (operation.kind === 'failed') {
    const message = operation.isUnknown ? messages.bannerUnknown : messages.bannerFailure
    return { icon: WarningIcon, message, type: 'critical' } as const
  }
  // A refund can be accepted and still need a further step. It is then announced as started, with
  // the neutral notice, so the user isn't told too early that it is complete.
  return findMissingStep(operation.status)
    ? ({ icon: InfoIcon, message: messages.bannerStarted, type: 'default' } as const)
    : ({ icon: CheckCircleIcon, message: messages.bannerSuccess, type: 'success' } as const)
}
