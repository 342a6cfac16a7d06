import { useSegments } from 'expo-router'
import { CheckCircleIcon, WarningIcon } from '@/design-system/icons/icons'
import { LumoPressable } from '@/design-system/modal/LumoPressable'
import { router } from '@/navigation/router'
import { useOptionalAppPhase } from '@/session/phase/AppStateContext'
import { useSession } from '@/session/records/useSession'
import { LumoNotice } from '@/ui/detail/LumoNotice'
import { useIntl } from '@wisp/intl'
import { refundMessages as messages } from './refundMessages'
import { useRefundOperation } from './RefundOperationContext'

/** Shows a refund's outcome to a user who has left the refund screen. It stays until they have returned there. */
export default function RefundOperationBanner() {
  const intl = useIntl()
  const { operation } = useRefundOperation()
  const { sessionInfo, isLoggedIn } = useSession()
  const phase = useOptionalAppPhase()
  const segments: readonly string[] = useSegments()
  const isSignedIn = phase ? phase.kind === 'signed_in' : isLoggedIn
  if (!isSignedIn || !sessionInfo || !operation || operation.kind === 'submitting') return null
  // The refund screen shows the outcome itself.
  if (segments.includes('refund')) return null

  const { intent } = operation
  const hasSucceeded = operation.kind === 'succeeded'
  const amount = intl.formatCurrency(hasSucceeded ? operation.amount : intent.amount, {
    currency: intent.currency,
  })
  const failure = !hasSucceeded && operation.isUnknown ? messages.bannerUnknown : messages.bannerFailure
  const text = intl.formatMessage(hasSucceeded ? messages.bannerSuccess : failure, { amount })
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
      <LumoNotice
        icon={hasSucceeded ? CheckCircleIcon : WarningIcon}
        messageText={text}
        type={hasSucceeded ? 'success' : 'critical'}
      />
    </LumoPressable>
  )
}
