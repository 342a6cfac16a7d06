/*
 * Turns cards, cardholders, card spending and disputes from the ledger into the records that the
 * API returns, and decides which cards a caller may see. The records nest: a dispute holds a
 * transaction, which leads to an authorization, which holds a card with its cardholder. Costly or
 * sensitive parts are passed on as functions instead of being worked out while the record is
 * built. Several values depend on the current time, so the same card can give a different record
 * later.
 */
import type * as V1 from '@contracts/v1.generated'
import type { Caller } from '../api/caller'
import { ApiError, missing } from '../api/errors'
import { sentOnRequest } from '../api/json'
import { isCardHolder, requireRight } from '../auth/rights'
import { currentTime, day, startOfUtcDay } from '../calendar'
import { findCardMerchant, logoOf, merchantCategories } from '../ledger/cardMerchants'
import {
  authorizationIdOf,
  type Card,
  cardBookOf,
  type CardControls,
  type CardDispute,
  type Cardholder,
  type CardSpend,
  spendingOf,
  spentSince,
} from '../ledger/cards'
import { counterpartyOf } from '../ledger/counterparties'

/** The card book knows people by name, because it is seeded before there are any users. */
const isOwn = (card: Card, { user }: Caller) => card.cardholder.name === user.name

/**
 * Names must match exactly, so a user whose name is spelled differently from the cardholder's has
 * no cards of their own.
 */
export const ownCardsOf = (caller: Caller): Card[] =>
  cardBookOf(caller.ledger).cards.filter((card) => isOwn(card, caller))

/** The cards that the caller may see. */
export const cardsFor = (caller: Caller): Card[] =>
  isCardHolder(caller.roles) ? ownCardsOf(caller) : cardBookOf(caller.ledger).cards

/**
 * Looks only in the list it is given, so the caller's choice of list decides what can be found. A
 * null or undefined id matches no card and ends in the same error as an unknown one.
 */
export function findCard(cards: readonly Card[], id: string | null | undefined): Card {
  const card = cards.find((one) => one.id === id)
  if (!card) throw missing('issued card')
  return card
}

/**
 * Returns quietly for everyone else. Routes call it before they read or change anything.
 */
export function refuseCardHolders(caller: Caller): void {
  if (!isCardHolder(caller.roles)) return
  throw new ApiError(403, {
    code: 'more_permissions_required_for_session',
    message: 'You can only use your own cards.',
  })
}

/**
 * Leaves the limits out, because cards and cardholders each label theirs with a different type
 * name.
 */
const controlsRecord = ({ allowed, blocked }: CardControls, currency: string) => ({
  allowed_categories: allowed,
  blocked_categories: blocked,
  spending_limits_currency: currency,
})

export function cardRecord(caller: Caller, card: Card): V1.OpenapiCardoraCard {
  const { ledger, testMode, business } = caller
  const { currency } = ledger
  const isUsable = card.status === 'active' || card.status === 'inactive'
  // Each sensitive value gets its own callback, with the check of rights ahead of the return.
  // Moving the check out of the callback would make the whole record fail for callers who lack the
  // right, though they may read the rest.
  const readSensitive = (value: string) =>
    sentOnRequest(() => {
      requireRight(caller, 'cardora_card_sensitive_read')
      return value
    })
  // The last four digits are plain, while the full number goes through readSensitive. A replaced
  // card contains the whole record of its successor, so a chain of replacements is followed to its
  // end and must not form a loop.
  return {
    __typename: 'OpenapiCardoraCard',
    id: card.id,
    livemode: !testMode,
    brand: card.brand,
    currency,
    created: card.created,
    type: card.type,
    last4: card.number.slice(-4),
    ...expiryOf(card),
    status: card.status,
    metadata: {},
    nickname: card.nickname,
    program: card.programId,
    program_onboarding_group: 'direct_fa',
    financial_account_v2: card.accountId,
    first_activated_at: isPast(card.firstActivatedAt),
    first_deactivated_for_fraud_at: card.deactivatedForFraudAt,
    canceled_at: card.canceledAt,
    cancellation_reason: card.deactivatedForFraudAt === null ? null : 'user_indicated_fraud',
    redaction: null,
    replaced_by: card.replacedBy && cardRecord(caller, card.replacedBy),
    shipping: card.shipping && shippingRecord(card.shipping),
    cardholder: cardholderRecord(caller, card.cardholder),
    authorization_controls: {
      __typename: 'OpenapiCardoraCardAuthorizationControls',
      ...controlsRecord(card.controls, currency),
      spending_limits: card.controls.limits.map((limit) => ({
        __typename: 'OpenapiCardoraCardSpendingLimit',
        ...limit,
      })),
    },
    spend_utilization: sentOnRequest(() => utilizationRecord(spendingOf(ledger, card), currency)),
    wallets: {
      __typename: 'OpenapiCardoraCardWallets',
      primary_account_identifier: `V-${card.id}`,
      apple_pay: {
        __typename: 'OpenapiCardoraCardApplePay',
        eligible: isUsable && business.country === 'US',
      },
      google_pay: { __typename: 'OpenapiCardoraCardGooglePay', eligible: isUsable },
    },
    number: readSensitive(card.number),
    cvc: readSensitive(card.cvc),
    pin: { __typename: 'OpenapiCardoraCardPin', number: readSensitive(card.pin) },
  }
}

/**
 * Times can be set ahead of the clock, and count as null until they are reached. A time equal to
 * the present has been reached.
 */
const isPast = (time: number | null) => (time !== null && time <= currentTime() ? time : null)

/** Four years after it was made. */
export function expiryOf({ created }: Card) {
  // Times are in seconds, while Date takes milliseconds. A card made in March 2024 gets month 3
  // and year 2028, and reading in UTC gives the same month on every machine.
  const date = new Date(created * 1000)
  return { exp_month: date.getUTCMonth() + 1, exp_year: date.getUTCFullYear() + 4 }
}

function shippingRecord({ shippedAt, eta, deliveredAt }: NonNullable<Card['shipping']>) {
  // Delivery is tested before shipping below, because a delivered card normally has a shipping
  // time as well. With both times still ahead, the status is pending.
  const shipped_at = isPast(shippedAt)
  const delivered_at = isPast(deliveredAt)
  return {
    __typename: 'OpenapiCardoraCardShipping' as const,
    status: delivered_at ? 'delivered' : shipped_at ? 'shipped' : 'pending',
    shipped_at,
    eta,
    delivered_at,
  }
}

/** The periods in which limits count: days, weeks from Sunday, months and years, in UTC. */
function utilizationRecord(
  spending: readonly CardSpend[],
  currency: string,
): V1.OpenapiCardoraCardSpendUtilization {
  // All periods are counted from the start of today in UTC, and each total includes everything
  // since its start.
  const today = startOfUtcDay(currentTime())
  const date = new Date(today * 1000)
  const total = (start: number) => ({
    __typename: 'OpenapiCardoraCardSpendUtilizationInterval' as const,
    total: spentSince(spending, start),
  })
  // On Wednesday the 15th, getUTCDay is 3, so the week starts on Sunday the 12th. On a Sunday it
  // is 0 and the week starts today. Date.UTC without a day gives the first of the month, in
  // milliseconds, hence the division.
  return {
    __typename: 'OpenapiCardoraCardSpendUtilization',
    currency,
    last_day: total(today),
    last_week: total(today - date.getUTCDay() * day),
    last_month: total(Date.UTC(date.getUTCFullYear(), date.getUTCMonth()) / 1000),
    last_year: total(Date.UTC(date.getUTCFullYear(), 0) / 1000),
    all_time: total(0),
  }
}

/**
 * The postal code is taken out before the spread, so that it appears only under its API name.
 */
export const addressRecord = ({ postalCode, ...address }: Cardholder['address']): V1.OpenapiAddress => ({
  __typename: 'OpenapiAddress',
  ...address,
  postal_code: postalCode,
})

export function cardholderRecord(
  { ledger }: Pick<Caller, 'ledger'>,
  cardholder: Cardholder,
): V1.OpenapiCardoraCardholder {
  const { id, type, firstName, lastName, dateOfBirth, terms, controls } = cardholder
  // The id joins the cardholder's id and the sponsor's key, so it stays the same between reads.
  // The date is null until terms are accepted.
  const acceptance = (sponsor: keyof typeof terms) => ({
    __typename: 'OpenapiCardoraCardholderUserTermsAcceptance' as const,
    id: `${id}_${sponsor}`,
    date: terms[sponsor] ?? null,
  })
  return {
    __typename: 'OpenapiCardoraCardholder',
    id,
    object: 'cardora.cardholder',
    created: cardholder.created,
    name: cardholder.name,
    email: cardholder.email,
    type,
    phone_number: cardholder.phone,
    billing: { __typename: 'OpenapiCardoraCardholderAddress', address: addressRecord(cardholder.address) },
    individual:
      type === 'individual'
        ? {
            __typename: 'OpenapiCardoraCardholderIndividual',
            id: `${id}_individual`,
            first_name: firstName,
            last_name: lastName,
            dob: dateOfBirth && { __typename: 'OpenapiCardoraCardholderIndividualDob', ...dateOfBirth },
            card_cardora: {
              __typename: 'OpenapiCardoraCardholderCardCardora',
              user_terms_acceptance: acceptance('tolvin'),
            },
            user_terms_acceptance: {
              __typename: 'OpenapiCardoraCardholderBinSponsorSpecificUserTermsAcceptance',
              id: `${id}_terms`,
              holva_tarne: acceptance('hvt'),
              fesk: acceptance('fesk'),
            },
          }
        : null,
    requirements: { __typename: 'OpenapiCardoraCardholderRequirements', disabled_reason: null },
    authorization_controls: {
      __typename: 'OpenapiCardoraCardholderAuthorizationControls',
      ...controlsRecord(controls, ledger.currency),
      spending_limits: controls.limits.map((limit) => ({
        __typename: 'OpenapiCardoraCardholderSpendingLimit',
        ...limit,
      })),
    },
  }
}

/**
 * Searches the whole card book, not just the caller's cards, so whether the caller may see the
 * entry must be settled before a record is made.
 */
const cardOf = (caller: Caller, { cardId }: CardSpend) => findCard(cardBookOf(caller.ledger).cards, cardId)

/** Of a purchase, or of the refund of one. */
function merchantOf({ from, to }: CardSpend) {
  // A purchase has the merchant on its receiving side and a refund on its sending side. If neither
  // side is outside, there is no merchant.
  const side = from.kind === 'outside' ? from : to
  return side.kind === 'outside' ? findCardMerchant(side.id) : undefined
}

function merchantRecord(entry: CardSpend): V1.OpenapiCardoraAuthorizationMerchantData {
  // Without a known merchant, the name falls back to the counterparty on the receiving side and
  // then to null, and the other merchant details are null.
  const merchant = merchantOf(entry)
  return {
    __typename: 'OpenapiCardoraAuthorizationMerchantData',
    name: merchant?.name ?? counterpartyOf(entry.to)?.name ?? null,
    url: merchant?.url ?? null,
    category: merchant?.category ?? null,
    category_code: merchant ? (merchantCategories[merchant.category] ?? null) : null,
    city: merchant?.city ?? null,
    state: null,
    postal_code: null,
    country: 'US',
  }
}

/**
 * Amounts are given as the entry has them, without the sign that a transaction adds. A failed
 * entry still gives a record, marked as not approved.
 */
export function authorizationRecord(caller: Caller, entry: CardSpend): V1.OpenapiCardoraAuthorization {
  const merchant = merchantOf(entry)
  return {
    __typename: 'OpenapiCardoraAuthorization',
    id: authorizationIdOf(entry.id),
    approved: entry.status !== 'failed',
    amount: entry.amount,
    currency: entry.currency,
    created: entry.created,
    card: cardRecord(caller, cardOf(caller, entry)),
    merchant_data: merchantRecord(entry),
    enriched_merchant_data: {
      __typename: 'OpenapiCardoraTransactionEnrichment',
      merchant: {
        __typename: 'OpenapiCardoraTransactionEnrichmentBusiness',
        logo: merchant ? logoOf(merchant) : null,
      },
    },
  }
}

/** The purchase's authorization is also that of its refund. */
export function transactionRecord(caller: Caller, entry: CardSpend): V1.OpenapiCardoraTransaction {
  // A purchase of 500 becomes a capture of -500, and its refund becomes a refund of 500. The
  // refund's parent is the purchase, whose authorization is shown for both. An entry without such
  // a parent stands for itself.
  const isRefund = entry.from.kind === 'outside'
  const purchase = entry.parent?.type === 'card_spend' ? entry.parent : entry
  return {
    __typename: 'OpenapiCardoraTransaction',
    id: entry.id,
    amount: isRefund ? entry.amount : -entry.amount,
    currency: entry.currency,
    created: entry.created,
    type: isRefund ? 'refund' : 'capture',
    merchant_data: merchantRecord(entry),
    // Kept as functions so that the card and the authorization, which holds a card record too, are
    // built only when called for.
    card: () => cardRecord(caller, cardOf(caller, entry)),
    authorization: () => authorizationRecord(caller, purchase),
  }
}

/**
 * The disputed amount is that of the whole purchase, without a minus sign, whereas the nested
 * transaction shows it as negative.
 */
export const disputeRecord = (caller: Caller, dispute: CardDispute): V1.OpenapiCardoraDispute => ({
  __typename: 'OpenapiCardoraDispute',
  id: dispute.id,
  created: dispute.created,
  amount: dispute.purchase.amount,
  currency: dispute.purchase.currency,
  status: dispute.status,
  submit_before: dispute.submitBefore,
  evidence: { __typename: 'OpenapiCardoraDisputeEvidence', reason: dispute.reason },
  transaction: transactionRecord(caller, dispute.purchase),
})
