/*
 * Builds the action list of a customer page and starts the flows behind it. The account's
 * permissions and enablements decide which actions are offered. `createPayment` hands the customer
 * over through a shared store, while `createSubscription` uses route params. A press on the
 * subscription action goes through state and an effect, because it can come before the cards have
 * loaded.
 */
import { useNavigation } from 'expo-router'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import type { ContextualAction, ContextualActionContext } from '@/design-system/actions/ContextualAction'
import { contextualActionAnalytics } from '@/design-system/actions/contextualActionAnalytics'
import { CardIcon, EditIcon, MailIcon, PaymentIcon, SubscriptionIcon } from '@/design-system/icons/icons'
import showToast from '@/design-system/toast/showToast'
import { composeEmail } from '@/navigation/email'
import type { RouteOwner } from '@/navigation/routeOwner'
import { router } from '@/navigation/router'
import { useNavigationRouteOwner } from '@/navigation/useNavigationRouteOwner'
import { useOpenUrl } from '@/navigation/useOpenUrl'
import { alerts } from '@/platform/alerts'
import { useEnablement } from '@/session/access/enablements'
import { useCurrentAccount } from '@/session/records/CurrentSessionProvider'
import { useOpenInWebTillbookAction } from '@/ui/detail/openInWebTillbookAction'
import { createPaymentStore } from '@/ui/records/payment/createPaymentStore'
import { useIntl } from '@wisp/intl'
import { customerMessages as messages } from './customerMessages'
import type { Customer, CustomerDetailData } from './useCustomerDetail'

const root = '/(signedIn)/(merchant_root)'

type CustomerActionsOptions = {
  detail: CustomerDetailData
  context: ContextualActionContext
  onAddCard: () => void
  /** Called instead of opening the subscription flow. */
  onCardMissing: () => void
}

/** The first action is the screen's button. A guest can only be e-mailed, and a deleted customer has no action. */
export function useCustomerActions({
  detail,
  context,
  onAddCard,
  onCardMissing,
}: CustomerActionsOptions): ContextualAction[] {
  const intl = useIntl()
  const owner = useNavigationRouteOwner()
  // A missing permission set counts as no rights at all, which hides editing, adding a card and
  // subscribing.
  const rights = useCurrentAccount().full_permission_set ?? []
  const canCreatePayment = useEnablement('CreatePayment').isEnabled
  const canCreateInvoice = useEnablement('CreateInvoice').isEnabled
  const openInWeb = useOpenInWebTillbookAction(context)
  const sendEmail = useSendEmail()
  const subscribe = useSubscribe(detail, onCardMissing)
  const { customer, guest } = detail

  // The `keyof` type turns an unknown label into a compile error, while `name` goes only to
  // analytics.
  const action = (
    label: keyof typeof messages,
    name: string,
    icon: ContextualAction['icon'],
    onPress: () => void,
  ) => ({
    label: intl.formatMessage(messages[label]),
    icon,
    analyticsAction: contextualActionAnalytics(context, name),
    onPress,
  })
  const emailAction = (onPress: () => void) => action('emailCustomer', 'EmailCustomer', MailIcon, onPress)
  // While the record is still loading, both are undefined as well, and the list is empty.
  if (!customer) return guest ? [emailAction(() => sendEmail(guest.contact?.email))] : []

  const canEdit = rights.includes('customer_write')
  const edit = () => router.push({ pathname: '/customerForm', params: { customerId: customer.id } })
  // An action that is not allowed evaluates to `false` and is filtered out, with the order kept.
  // With `customer_write` alone the list starts with e-mail, then edit and add card, and no entry
  // built here is marked `isPrimary`.
  return [
    (canCreatePayment || canCreateInvoice) && {
      ...action('createPayment', 'CreatePayment', PaymentIcon, () => createPayment(customer, owner)),
      isPrimary: true,
    },
    emailAction(() => sendEmail(customer.email, canEdit ? edit : undefined)),
    canEdit && action('editCustomer', 'EditCustomer', EditIcon, edit),
    rights.includes('subscription_write') &&
      action('createSubscription', 'CreateSubscription', SubscriptionIcon, subscribe),
    canEdit && action('addCard', 'AddCard', CardIcon, onAddCard),
    openInWeb,
  ].filter((offered) => offered !== false)
}

function createPayment({ id, name, email }: Customer, owner: RouteOwner | null): void {
  // Any owner other than recent activity, null included, maps to the customers stack.
  const stack = owner === 'recentActivity' ? owner : '(root)/customers'
  // Goes before the setters, so that an earlier payment leaves nothing behind and the values set
  // below survive.
  createPaymentStore.reset()
  createPaymentStore.setOriginRoute({
    pathname: `${root}/${stack}/customer/[customerId]`,
    params: { customerId: id },
  })
  createPaymentStore.setCustomer({ id, name, email })
  router.push({ pathname: `${root}/createPayment`, params: { source: 'detail', sourceId: id } })
}

function createSubscription({ id, name, email, currency }: Customer): void {
  router.push({
    pathname: `${root}/createSubscription`,
    params: { customerId: id, customerName: name, customerEmail: email, customerCurrency: currency },
  })
}

/** Opens the subscription flow once it is known whether there is a card to charge. */
function useSubscribe({ customer, cards }: CustomerDetailData, onCardMissing: () => void): () => void {
  const intl = useIntl()
  const navigation = useNavigation()
  // A counter, so that each press is a change the effect can see; `handled` is the last count
  // served. A press during loading gives 1 against 0 and waits. When the cards arrive, `handled`
  // becomes 1 and the flow opens once, and a later refetch finds 1 equal to 1 and does nothing.
  // Two presses during the wait still open it once.
  const [presses, setPresses] = useState(0)
  const handled = useRef(0)
  // The customer's default payment method or source is enough, so the answer can be yes before the
  // card list arrives, or although it failed.
  const hasCardOnFile = Boolean(
    cards.data?.v1PaymentMethods?.data.some(({ card }) => card) ||
    customer?.invoiceSettings?.defaultPaymentMethod ||
    customer?.defaultSource,
  )
  // A card that is found settles the question at once; that there is none is known only after
  // loading ends.
  const isKnown = hasCardOnFile || !cards.loading

  // An effect event reads the values of the latest render, so the effect need not depend on them.
  // The focus check keeps a late answer from pushing a route over another screen.
  const proceed = useEffectEvent(() => {
    if (!customer || !navigation.isFocused()) return
    if (hasCardOnFile) createSubscription(customer)
    else if (cards.error) showToast('error', intl.formatMessage(messages.errorLoading))
    else onCardMissing()
  })
  useEffect(() => {
    if (!isKnown || handled.current === presses) return
    handled.current = presses
    proceed()
  }, [presses, isKnown])
  return () => setPresses((count) => count + 1)
}

/** Without an address it says so, and offers `onAddAddress` if there is one. */
function useSendEmail() {
  const { formatMessage } = useIntl()
  const { trackUrlOpened } = useOpenUrl()
  return (address: string | null | undefined, onAddAddress?: () => void) => {
    // An empty string counts as no address, just like null.
    if (address) {
      composeEmail(address, trackUrlOpened).catch(() =>
        alerts.show(
          formatMessage(messages.composeEmailErrorTitle),
          formatMessage(messages.composeEmailErrorMessage),
        ),
      )
      return
    }
    alerts.show(
      formatMessage(messages.noEmailTitle),
      formatMessage(messages.noEmailMessage),
      onAddAddress && [
        { text: formatMessage(messages.addEmail), onPress: onAddAddress },
        { text: formatMessage(messages.cancel), style: 'cancel', isPreferred: true },
      ],
    )
  }
}
