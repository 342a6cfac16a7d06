/*
 * Translates the raw fields of a payment link into what the detail screen shows: a status badge,
 * setting texts and the list of payment methods. The functions are pure and hold no state; most
 * return message descriptors and leave formatting to the caller. Values the code does not know are
 * mostly passed on unchanged, so a new server value remains visible.
 */
import type { BadgeSpec } from '@/ui/kit/LumoBadge'
import { isSubscription } from '@/ui/records/paymentLink/paymentLinkTexts'
import { lookUp } from '@/utils/lookUp'
import type { IntlObject, MessageDescriptor } from '@wisp/intl'
import { paymentLinkDetailMessages as messages } from './paymentLinkDetailMessages'
import type { PaymentLink } from './usePaymentLinkQuery'

/**
 * Each function asks for just the fields it reads, so a caller can pass a partial link and the
 * signature shows what the result depends on.
 */
type Link<Field extends keyof PaymentLink> = Pick<PaymentLink, Field>
type StatusBadge = { type: BadgeSpec['type']; label: MessageDescriptor }

/** `account` is the current one. A live link is paused while its account cannot take payments. */
export function getPaymentLinkStatus(
  { active, hasArchivedDependencies, livemode }: Link<'active' | 'hasArchivedDependencies' | 'livemode'>,
  account: { charges_enabled?: boolean | null } | null | undefined,
): StatusBadge {
  // This comes before the account check, so a link with archived dependencies is never reported as
  // paused, even when charges are disabled.
  if (!active || hasArchivedDependencies) return { type: 'neutral', label: messages.statusArchived }
  // A missing account or a null charges_enabled counts as unable to take payments, so a live link
  // then shows as paused.
  return !livemode || account?.charges_enabled
    ? { type: 'positive', label: messages.statusActive }
    : { type: 'negative', label: messages.statusPaused }
}

/** A billing address always comes with a shipping address. */
export function getAddressCollectingMessage({
  shippingAddressCollection,
  billingAddressCollection,
}: Link<'shippingAddressCollection' | 'billingAddressCollection'>): MessageDescriptor {
  if (shippingAddressCollection) return messages.billingAndShipping
  return billingAddressCollection === 'required' ? messages.billingAddressOnly : messages.noAddressCollection
}

type SavingLink = Link<'paymentIntentData' | 'customerCreation' | 'tillbookComputed'>

export function saveCustomerDetailsStatus(link: SavingLink): 'enabled' | 'disabled' | 'set_via_api' {
  const usage = link.paymentIntentData?.setupFutureUsage
  // With no usage set, a subscription still counts as saving the details.
  if (!usage) return isSubscription(link) ? 'enabled' : 'disabled'
  // Any other combination, such as off_session with customerCreation 'if_required', is reported as
  // set through the API instead of as a plain yes or no.
  return usage === 'off_session' && link.customerCreation === 'always' ? 'enabled' : 'set_via_api'
}

export const saveCustomerDetailsStatusMessage = (link: SavingLink): MessageDescriptor =>
  ({
    enabled: messages.yes,
    disabled: messages.no,
    set_via_api: messages.saveCustomerDetailsSetViaApi,
  })[saveCustomerDetailsStatus(link)]

/** What the customer sees after paying. */
export function afterCompletionDescription(
  intl: IntlObject,
  { afterCompletion }: Link<'afterCompletion'>,
): string {
  if (!afterCompletion) return ''
  // A missing type is treated as the hosted confirmation page. Types other than that and
  // 'redirect' are returned as they are, so 'balloons' stays 'balloons'.
  const type = afterCompletion.type || 'hosted_confirmation'
  if (type === 'redirect') return afterCompletion.redirect?.url ?? ''
  if (type !== 'hosted_confirmation') return type
  return intl.formatMessage(
    afterCompletion.hostedConfirmation?.customMessage
      ? messages.completionBehaviorConfirmationPageCustom
      : messages.completionBehaviorConfirmationPageDefault,
  )
}

const submitTypes = {
  auto: messages.submitTypePay,
  pay: messages.submitTypePay,
  book: messages.submitTypeBook,
  donate: messages.submitTypeDonate,
  subscribe: messages.submitTypeSubscribe,
}

/** The word on the checkout button. An unknown submit type is returned as it is. */
export function callToActionButtonDescription(
  link: Link<'submitType' | 'tillbookComputed'>,
): MessageDescriptor | string | null {
  // Checked first, so a subscription link reads "Subscribe" even when its submitType is 'donate'.
  if (isSubscription(link)) return messages.submitTypeSubscribe
  return lookUp(submitTypes, link.submitType) ?? link.submitType
}

/**
 * The order here is the display order, and the spelling must match both the disabled list and the
 * icon keys in PaymentLinkSettings.
 */
const wallets = ['APPLE_PAY', 'GOOGLE_PAY']

/** In the order of the checkout page, where the wallets follow the card. */
export function getAllPaymentMethods({
  computedPaymentMethods,
  disabledThirdPartyWallets,
}: Link<'computedPaymentMethods' | 'disabledThirdPartyWallets'>): string[] {
  const offered = wallets.filter((wallet) => !disabledThirdPartyWallets?.includes(wallet))
  const methods = computedPaymentMethods ?? []
  // Only a card in first place keeps its lead. ['card', 'us_bank_account'] with GOOGLE_PAY
  // disabled gives ['card', 'APPLE_PAY', 'us_bank_account']; if the card is later or absent, the
  // wallets go to the front. A null method list leaves just the wallets.
  return methods[0] === 'card' ? ['card', ...offered, ...methods.slice(1)] : [...offered, ...methods]
}
