/*
 * Builds the create menu in two steps. A table describes each action with its permission, label,
 * preparation and target, and the offered ones then become menu items. A press reads the current
 * route once, reports the action, prepares the flow's stores with that route and finally opens the
 * flow. The helpers above the hook turn the route into the place a flow returns to.
 */
import { SprigEvent } from '@/analytics/SprigEvent'
import { useAnalytics } from '@/analytics/useAnalytics'
import {
  CameraIcon,
  InvoiceIcon,
  LinkIcon,
  PaymentIcon,
  PayoutIcon,
  PersonIcon,
} from '@/design-system/icons/icons'
import type { MenuItem } from '@/design-system/menu/MenuItem'
import { useCanCreatePayout } from '@/money-management/payouts/useCanCreatePayout'
import { customerFlowState } from '@/navigation/customerFlowState'
import { getFocusedSegments } from '@/navigation/getFocusedSegments'
import { MERCHANT_HOME_PATH } from '@/navigation/homeHref'
import type { Href, StaticPath } from '@/navigation/href'
import { getRouteOwner } from '@/navigation/routeOwner'
import { router } from '@/navigation/router'
import { getActiveTab } from '@/navigation/tabs/useActiveTab'
import { surveys } from '@/platform/surveys'
import { useEnablement } from '@/session/access/enablements'
import { checkScanStore } from '@/ui/records/check/checkScanStore'
import { createPaymentStore } from '@/ui/records/payment/createPaymentStore'
import { resetPaymentLinkCreateStore } from '@/ui/records/paymentLink/paymentLinkCreateStore'
import { QUICK_ACTION_TYPE_BY_ID } from '@/ui/screen/Charts/analytics/quickActionNames'
import { useIntl } from '@wisp/intl'
import { createMenuMessages as messages } from './createMenuMessages'

const root = '/(signedIn)/(merchant_root)'
/**
 * Sent as a param to the payment, payout and check flows; the payment link and customer flows open
 * without it.
 */
const source = 'uab'

/**
 * A table row: `title` is a key of the messages and not a text, and the fields that a menu item
 * does not need stay inside the press handler.
 */
type CreateAction = Pick<MenuItem, 'id' | 'icon'> & {
  /**
   * Decides whether the row reaches the menu at all; no item is shown disabled.
   */
  isOffered: boolean
  title: keyof typeof messages
  /**
   * The name reported to the surveys, and the key under which the analytics name is looked up.
   */
  action: string
  /** Resets the state left by an earlier run of the flow, and sets the route that it returns to. */
  prepare?: (segments: readonly string[]) => void
  /**
   * Fixed at render, unlike the origin, which is worked out when the item is pressed.
   */
  href: Href
}

/**
 * From the payments tab this gives a path ending in `/(root)/payments`. Recent activity lies
 * outside the tabs, so it is checked first; any other place without an active tab counts as home.
 */
function getOriginRoute(segments: readonly string[]): StaticPath {
  if (getRouteOwner(segments) === 'recentActivity') return `${root}/recentActivity`
  return `${root}/(root)/${getActiveTab(segments) ?? 'home'}`
}

/** Where the new customer opens: not every tab shows customers. */
const getCustomerOrigin = (segments: readonly string[]): StaticPath =>
  getRouteOwner(segments) ? getOriginRoute(segments) : MERCHANT_HOME_PATH

/**
 * The create menu items of every root tab. The current route is read at press time; otherwise every navigation would
 * give the headers of all tabs a new menu.
 */
export function useRootTabCreateActions(): MenuItem[] {
  const intl = useIntl()
  const { track } = useAnalytics()
  const canCreatePayment = useEnablement('CreatePayment').isEnabled
  const canCreateInvoice = useEnablement('CreateInvoice').isEnabled
  const canCreatePaymentLink = useEnablement('CreatePaymentLink').isEnabled
  const canScanCheck = useEnablement('CheckScan').isEnabled
  // The currency for payouts, or null if none can be created, so one value decides on the item and
  // fills its param.
  const payoutCurrency = useCanCreatePayout()

  // The order here is the order in the menu. The first row serves two permissions: with only
  // invoices allowed it takes their label and icon but opens the same flow and reports the same
  // action.
  const actions: CreateAction[] = [
    {
      id: 'createPayment',
      isOffered: canCreatePayment || canCreateInvoice,
      title: canCreatePayment ? 'createPayment' : 'sendInvoice',
      icon: canCreatePayment ? PaymentIcon : InvoiceIcon,
      action: 'create_payment',
      // Reset comes first, so that it cannot undo the origin set after it.
      prepare: (segments) => {
        createPaymentStore.reset()
        createPaymentStore.setOriginRoute(getOriginRoute(segments))
      },
      href: { pathname: `${root}/createPayment`, params: { source } },
    },
    {
      id: 'createPaymentLink',
      isOffered: canCreatePaymentLink,
      title: 'createPaymentLink',
      icon: LinkIcon,
      action: 'create_payment_link',
      prepare: resetPaymentLinkCreateStore,
      href: `${root}/createPaymentLink`,
    },
    {
      id: 'createCustomer',
      isOffered: true,
      title: 'createCustomer',
      icon: PersonIcon,
      action: 'create_customer',
      // Same order as for payments, but with an origin that can show a customer: pressed on the
      // notifications tab, it is home.
      prepare: (segments) => {
        customerFlowState.reset()
        customerFlowState.setOriginRoute(getCustomerOrigin(segments))
      },
      href: `${root}/customerForm`,
    },
    {
      id: 'createPayout',
      isOffered: payoutCurrency !== null,
      title: 'createPayout',
      icon: PayoutIcon,
      action: 'create_payout',
      href: { pathname: `${root}/createPayout`, params: { currency: payoutCurrency, source } },
    },
    {
      id: 'scanCheck',
      isOffered: canScanCheck,
      title: 'scanCheck',
      icon: CameraIcon,
      action: 'scan_check',
      prepare: checkScanStore.reset,
      href: { pathname: `${root}/checkScan/guidance`, params: { source } },
    },
  ]

  // Rows are dropped before the mapping, so a payout row whose currency is null never becomes an
  // item.
  return actions
    .filter(({ isOffered }) => isOffered)
    .map(({ id, icon, title, action, prepare, href }) => ({
      id,
      icon,
      title: intl.formatMessage(messages[title]),
      // The route is read once, so the event and the origin describe the same place. The quick
      // action event is sent only from the home tab and is not awaited, so it does not delay the
      // flow; an action without an analytics name is sent as `unknown`.
      onPress: () => {
        const segments = getFocusedSegments()
        surveys.track(SprigEvent.UNIVERSAL_ACTION_CLICKED, { action })
        if (getActiveTab(segments) === 'home') {
          void track('home.quick_action.tapped', {
            action: QUICK_ACTION_TYPE_BY_ID[action] ?? 'unknown',
            ui_component: 'header_button',
            root_tab: 'home_tab',
          })
        }
        // Must run before the push: a screen that opens earlier could still read the state of the
        // previous run. Rows without `prepare` go straight on.
        prepare?.(segments)
        router.push(href)
      },
    }))
}
