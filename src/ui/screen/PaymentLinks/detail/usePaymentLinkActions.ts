/*
 * Builds the actions a user can take on a payment link, choosing them by the link's state and the
 * account's permissions. Each action carries its label, icon, analytics data and press handler, so
 * the action bar and the button row can show them without knowing what they do. Activating and
 * deactivating are left to the caller's callbacks; sharing, copying, viewing and the QR code are
 * handled here.
 */
import type { ContextualAction, ContextualActionContext } from '@/design-system/actions/ContextualAction'
import { contextualActionAnalytics } from '@/design-system/actions/contextualActionAnalytics'
import {
  CancelCircleIcon,
  CheckCircleIcon,
  CopyIcon,
  EyeIcon,
  QrCodeIcon,
  ShareIcon,
} from '@/design-system/icons/icons'
import showToast from '@/design-system/toast/showToast'
import { router } from '@/navigation/router'
import { useOpenUrl } from '@/navigation/useOpenUrl'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { useOpenInWebTillbookAction } from '@/ui/detail/openInWebTillbookAction'
import { useCopyToClipboard } from '@/ui/kit/useCopyToClipboard'
import {
  getPaymentLinkDisplayName,
  getPaymentLinkDisplayPrice,
} from '@/ui/records/paymentLink/paymentLinkTexts'
import { sharePaymentLink } from '@/ui/records/paymentLink/sharePaymentLink'
import { useIntl } from '@wisp/intl'
import { paymentLinkDetailMessages as messages } from './paymentLinkDetailMessages'
import type { PaymentLink } from './usePaymentLinkQuery'

type PaymentLinkActionsOptions = {
  link: PaymentLink | undefined
  context: ContextualActionContext
  onActivate: () => void
  onDeactivate: () => void
}

/** `actions` are for the screen's action bar, `inContent` for a row of buttons below the title. */
export function usePaymentLinkActions({
  link,
  context,
  onActivate,
  onDeactivate,
}: PaymentLinkActionsOptions): { actions: ContextualAction[]; inContent: ContextualAction[] } {
  const intl = useIntl()
  const account = useCurrentAccount()
  const { openUrlExternal } = useOpenUrl()
  const copy = useCopyToClipboard(intl.formatMessage(messages.linkCopied))
  const openInWeb = useOpenInWebTillbookAction(context)
  // The link may be undefined, for instance before it has loaded. This return must stay below the
  // hooks above, since React needs the same hooks to run in the same order on each render.
  if (!link) return { actions: [], inContent: [] }

  const { url } = link
  const displayName = getPaymentLinkDisplayName(intl, link)
  // Sharing is allowed unless the permission is explicitly false, so a missing value permits it.
  const canShare = account.payment_permissions?.payment_link_sharing_enabled !== false
  // Switching works the other way round: without a permission set, or without payment_links_write
  // in it, the action is hidden. Archived dependencies hide it too, because such a link shows as
  // deactivated whatever its active flag says.
  const canSwitch =
    !link.hasArchivedDependencies && (account.full_permission_set ?? []).includes('payment_links_write')
  // The label key selects the translated text, while name goes to analytics and stays the same in
  // each language.
  const action = (
    label: 'shareLink' | 'viewLink' | 'activate' | 'deactivate' | 'copyLink' | 'qrCode',
    name: string,
    icon: ContextualAction['icon'],
    onPress: () => void,
  ): ContextualAction => ({
    label: intl.formatMessage(messages[label]),
    icon,
    analyticsAction: contextualActionAnalytics(context, name),
    onPress,
  })

  const share = () => sharePaymentLink({ displayName, url })
  // A failed opening ends in a toast; without the catch it would be an unhandled rejection, as
  // nothing awaits the promise.
  const view = () =>
    void openUrlExternal(url).catch(() => showToast('error', intl.formatMessage(messages.openFailed)))
  // The price is formatted before navigating, so the target screen receives finished text and not
  // the link itself.
  const showQrCode = () =>
    router.push({
      pathname: '/(signedIn)/(merchant_root)/sharePaymentLink',
      params: { displayName, url, formattedPrice: getPaymentLinkDisplayPrice(intl, link) },
    })

  // A condition that fails leaves false in its array, and the filter removes it while keeping the
  // order. link.active picks either the deactivate or the activate action, never both. Viewing has
  // no condition, so inContent holds at least that action once a link is there.
  return {
    actions: [
      canShare && { ...action('shareLink', 'ShareLink', ShareIcon, share), isPrimary: true },
      canShare && action('copyLink', 'CopyLink', CopyIcon, () => void copy(url)),
      canSwitch &&
        (link.active
          ? {
              ...action('deactivate', 'DeactivateLink', CancelCircleIcon, onDeactivate),
              isDestructive: true,
            }
          : action('activate', 'ActivateLink', CheckCircleIcon, onActivate)),
      openInWeb,
    ].filter((offered) => offered !== false),
    // Not in the menu, which waits a moment after the press: a browser might then block the new tab.
    inContent: [
      canShare && action('qrCode', 'ShareQRCode', QrCodeIcon, showQrCode),
      action('viewLink', 'ViewLink', EyeIcon, view),
    ].filter((offered) => offered !== false),
  }
}
