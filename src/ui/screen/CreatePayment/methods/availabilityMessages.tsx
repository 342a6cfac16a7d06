/*
 * Turns the reasons why a card cannot be charged into inline messages, one component for the
 * account and one for the phone. The first reads the session itself, while the second is given its
 * reasons as props. Each shows at most one message, and renders nothing when it knows of no
 * reason. Texts with link markup go through InlineLinkMarkupText together with the address they
 * lead to.
 */
import { useSession } from '@/session/records/useSession'
import { SupportUrls } from '@/transport/http/SupportUrls'
import { TillbookUrls } from '@/transport/http/TillbookUrls'
import { getTapToPaySupportMessage } from '@/ui/screen/TapToPay/tapToPaySupportMessages'
import { useIntl } from '@wisp/intl'
import { InlineLinkMarkupText, InlineMessage } from './InlineMessage'
import { methodMessages as messages } from './methodMessages'

/** Why the account cannot charge cards, where the user can do something about it. */
export function CardPaymentAcceptanceError() {
  const intl = useIntl()
  const { sessionInfo, testMode } = useSession()
  const account = sessionInfo?.account
  switch (account?.payment_permissions?.payment_acceptance_status) {
    case 'enabled':
      // Permission alone is not enough, as charges can still be switched off. Only an explicit
      // false counts, so a missing value shows no message, and test mode skips the check.
      return !testMode && account.charges_enabled === false ? (
        <InlineMessage text={intl.formatMessage(messages.chargesNotEnabled)} />
      ) : null
    case 'needs_aged_2fa':
      return <MessageWithHomeLink text={intl.formatMessage(messages.needsAged2fa)} />
    case 'needs_phone_verification':
      return <MessageWithHomeLink text={intl.formatMessage(messages.needsPhoneVerification)} />
    case 'needs_primary_user_phone_verification':
      // This text has no link, since the step is up to the account's owner.
      return <InlineMessage text={intl.formatMessage(messages.needsPrimaryUserPhoneVerification)} />
    // Also reached while no account is loaded, and for statuses that have no text here.
    default:
      return null
  }
}

function MessageWithHomeLink({ text }: { text: string }) {
  return (
    <InlineMessage>
      <InlineLinkMarkupText text={text} url={TillbookUrls.path('/')} />
    </InlineMessage>
  )
}

type TapToPayErrorProps = {
  /** Undefined while the phone is being checked. */
  isDeviceSupported?: boolean
  supportErrorCode?: string
  errorMessage?: string
  currencyNotSupported?: string
  patchExpiredMessage?: string
}

/** Why this phone cannot be used as a card reader. */
export function TapToPayError({
  isDeviceSupported,
  supportErrorCode,
  errorMessage,
  currencyNotSupported,
  patchExpiredMessage,
}: TapToPayErrorProps) {
  const intl = useIntl()
  // The first reason found hides the others: an expired patch, then an unsupported phone, then the
  // currency, and last a general error.
  if (patchExpiredMessage) {
    return (
      <InlineMessage>
        <InlineLinkMarkupText
          text={patchExpiredMessage}
          url={SupportUrls.path('/articles/tap-to-pay-security-patch')}
        />
      </InlineMessage>
    )
  }
  // Compared with false because undefined means that the check is still running, which must not be
  // shown as a refusal.
  if (isDeviceSupported === false) {
    return <InlineMessage text={intl.formatMessage(getTapToPaySupportMessage(supportErrorCode))} />
  }
  if (currencyNotSupported) return <InlineMessage text={currencyNotSupported} />
  return errorMessage ? <InlineMessage severity="warning" text={errorMessage} /> : null
}
