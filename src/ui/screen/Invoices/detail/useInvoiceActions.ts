/*
 * Builds the list of actions offered for an invoice from its status, collection method, link and
 * remaining amount. Reminders and status changes are handed back to the caller through callbacks,
 * while copying, sharing, viewing and check scanning are started here. Conditions that don't hold
 * leave a falsy entry in the array, and the final filter removes it. The order matters, because
 * the first remaining action becomes the screen's button.
 */
import type { ContextualAction, ContextualActionContext } from '@/design-system/actions/ContextualAction'
import { contextualActionAnalytics } from '@/design-system/actions/contextualActionAnalytics'
import { EditIcon, EyeIcon, SendIcon, ShareIcon } from '@/design-system/icons/icons'
import { router } from '@/navigation/router'
import { shareUrl } from '@/navigation/shareUrl'
import { useOpenUrl } from '@/navigation/useOpenUrl'
import { AppLogger } from '@/observability/AppLogger'
import { useEnablement } from '@/session/access/enablements'
import { useLivemode } from '@/session/environments/EnvironmentProvider'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { openInWebTillbookAction } from '@/ui/detail/openInWebTillbookAction'
import { useCopyToClipboard } from '@/ui/kit/useCopyToClipboard'
import { checkScanStore } from '@/ui/records/check/checkScanStore'
import { useIntl } from '@wisp/intl'
import type { Invoice } from './getInvoiceRows'
import { invoiceDetailMessages as messages } from './invoiceDetailMessages'

type InvoiceActionsOptions = {
  invoice: Invoice | null | undefined
  context: ContextualActionContext
  onSendReminder: () => void
  onChangeStatus: () => void
}

/** An invoice's actions; the first is the screen's button. Until it has loaded, it can only be opened in the web. */
export function useInvoiceActions({
  invoice,
  context,
  onSendReminder,
  onChangeStatus,
}: InvoiceActionsOptions): ContextualAction[] {
  const intl = useIntl()
  const merchant = useCurrentAccount().token
  const testMode = !useLivemode()
  const canScanChecks = useEnablement('CheckScan').isEnabled
  const copy = useCopyToClipboard()
  const { openUrlInAppBrowser } = useOpenUrl()

  // Builds one action from a message key and an analytics name. `label` is typed by the keys of
  // `messages`, so an unknown text fails to compile; `more` adds the icon or the primary mark.
  const action = (
    label: keyof typeof messages,
    name: string,
    onPress: () => void,
    more?: Pick<ContextualAction, 'icon' | 'isPrimary'>,
  ): ContextualAction => ({
    label: intl.formatMessage(messages[label]),
    analyticsAction: contextualActionAnalytics(context, name),
    onPress,
    ...more,
  })
  // Takes its id from `context` and not from the invoice, which is why it can be built before the
  // invoice has loaded.
  const openInWeb = openInWebTillbookAction({
    intl,
    merchant,
    testMode,
    id: context.object_id,
    analyticsAction: contextualActionAnalytics(context, 'OpenInWebTillbook'),
  })
  // Covers both null and undefined, and lets everything below read the invoice's fields. The hooks
  // all stand above it, so their order doesn't change once the invoice arrives.
  if (!invoice) return [openInWeb]

  const { status, collectionMethod, hostedInvoiceUrl: url, total, currency } = invoice
  // Both must hold: the account has check scanning enabled, and the invoice is open, in US dollars
  // and has something left to pay. A null remaining amount counts as 0 and so rules it out.
  const canSubmitCheck = canScanChecks && canPayByCheck(invoice)
  // The share title names the invoice's total, not what remains to be paid. A rejected share is
  // logged as a warning and not shown to the user here.
  const share = (link: string) => {
    const amount = intl.formatCurrency(total, { currency })
    shareUrl({ title: intl.formatMessage(messages.shareActionTitle, { amount }), url: link }).catch(
      (error: unknown) => AppLogger.warn('[Invoice] Failed to share the link', { error }),
    )
  }
  // An open usd invoice with 500 remaining and scanning enabled starts with the check action, and
  // copying the link loses its primary mark. Without scanning, copying comes first and is primary.
  // With no link either, opening in the web moves to the front.
  return [
    canSubmitCheck && action('submitCheck', 'SubmitCheck', () => submitCheck(invoice), { isPrimary: true }),
    url && action('copyLink', 'CopyInvoiceLink', () => void copy(url), { isPrimary: !canSubmitCheck }),
    openInWeb,
    url && action('shareLink', 'ShareInvoiceLink', () => share(url), { icon: ShareIcon }),
    url && action('viewLink', 'ViewInvoiceLink', () => void openUrlInAppBrowser(url), { icon: EyeIcon }),
    status === 'open' &&
      collectionMethod === 'send_invoice' &&
      action('sendReminder', 'SendReminder', onSendReminder, { icon: SendIcon }),
    (status === 'open' || status === 'uncollectible') &&
      action('changeStatus', 'ChangeInvoiceStatus', onChangeStatus, { icon: EditIcon }),
  ].filter((offered) => typeof offered === 'object' && offered !== null)
}

/** Checks are deposited in US dollars only. */
const canPayByCheck = ({ status, amountRemaining, currency }: Invoice) =>
  status === 'open' && Number(amountRemaining) > 0 && currency === 'usd'

/**
 * Fills the shared scan store before navigating, since the route itself carries only `source`. The
 * amount is what is still owed, not the total. `paymentIntent` and `customer` may be absent, and
 * their ids are then undefined.
 */
function submitCheck({ id, amountRemaining, currency, paymentIntent, customer }: Invoice): void {
  checkScanStore.initFromInvoice({
    invoiceId: id,
    amount: amountRemaining ?? 0,
    currency,
    paymentIntentId: paymentIntent?.id,
    customerId: customer?.id,
  })
  router.push({ pathname: '/(signedIn)/(merchant_root)/checkScan/guidance', params: { source: 'detail' } })
}
