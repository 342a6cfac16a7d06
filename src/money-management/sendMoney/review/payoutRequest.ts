/*
 * Turns payout details into the variables of the payment mutation, and recalculates them when the
 * exchange rate moves. The functions are pure: they return new objects or the one they were given,
 * and leave their input unchanged. `lockedField` runs through both main paths, since it tells
 * which amount the user typed and therefore which one must stay exact.
 */
import type { PayoutDetails } from '../flow/PayoutDetails'
import { computeDestinationAmount, computeSourceAmount } from '../payoutDetails/payoutAmounts'
import { US_COUNTRY_CODE } from '../rules/moneyMovementConstants'
import type { CreateOutboundPaymentMutationVariables } from './useCreateOutboundPaymentMutation.generated'

export const Purpose = { Payroll: 'payroll' } as const
export type Purpose = (typeof Purpose)[keyof typeof Purpose]

/** The currency in which the money arrives. */
export const getDestinationAmount = ({ amount, destinationAmount }: PayoutDetails) =>
  destinationAmount ?? amount

/** Keeps the side that the user typed, and works out the other one. */
export function applyExchangeRate(details: PayoutDetails, rate: number): PayoutDetails {
  const { amount, destinationAmount, lockedField } = details
  // Without a destination amount there is nothing to convert, so the same object comes back and
  // the new rate is not stored.
  if (!destinationAmount) return details
  if (lockedField === 'destination') {
    const value = computeSourceAmount(
      destinationAmount.value,
      destinationAmount.currency,
      amount.currency,
      rate,
    )
    // If no source value can be computed, the old one stays, though the new rate is stored.
    // Normally 15,000 yen at 160 gives 93.75 dollars.
    return { ...details, estimatedRate: rate, amount: { ...amount, value: value ?? amount.value } }
  }
  // Reached for each `lockedField` other than 'destination', so the source is the side kept by
  // default.
  const value = computeDestinationAmount(amount.value, amount.currency, destinationAmount.currency, rate)
  return {
    ...details,
    estimatedRate: rate,
    destinationAmount: { ...destinationAmount, value: value ?? destinationAmount.value },
  }
}

/** Absent, empty and "automatic" are three different answers to the server. */
export function getDeliveryOptions(
  network: string,
  isInternationalSendEnabled: boolean,
  hasNetworkParams: boolean,
): CreateOutboundPaymentMutationVariables['deliveryOptions'] {
  if (isInternationalSendEnabled) {
    // For networks other than these two, the empty object is sent rather than undefined.
    return network === 'local' || network === 'wire' ? { bank_account: network } : {}
  }
  return hasNetworkParams ? undefined : { bank_account: 'automatic' }
}

/** Whether the payout goes through the domestic network that has to know about wages. */
export const isACHTransfer = (
  networks: readonly string[],
  recipientCountry: string | null,
  merchantCountry: string | null,
): boolean =>
  networks.includes('local') && recipientCountry === US_COUNTRY_CODE && merchantCountry === US_COUNTRY_CODE

type RequestOptions = {
  recipientId: string
  description: string
  purpose: Purpose | undefined
  notifiesRecipient: boolean
  isInternationalSendEnabled: boolean
  hasNetworkParams: boolean
}

/**
 * The two omitted variables are not known when the request is built, so they are no part of what
 * this module returns.
 */
export type PayoutRequest = Omit<CreateOutboundPaymentMutationVariables, 'v2Context' | 'challengeSecret'>

export function getPayoutRequest(details: PayoutDetails, options: RequestOptions): PayoutRequest {
  const { amount, destinationAmount, lockedField, network } = details
  const { recipientId, purpose, isInternationalSendEnabled, hasNetworkParams } = options
  // From usdc the source amount is named even when the destination was typed.
  const isDestinationTyped = lockedField === 'destination' && amount.currency !== 'usdc'
  // Falls back to the source amount if the destination was typed but is missing, so value and
  // currency come from the same side.
  const { value, currency } = (isDestinationTyped && destinationAmount) || amount
  // Becomes false or undefined unless both the flag and a purpose are present, and spreading
  // either into `to` adds nothing.
  const methodOptions = hasNetworkParams &&
    purpose && {
      payout_method_options: {
        bank_account: {
          preferred_networks: [],
          preferred_network_options: { ach: { transaction_purpose: purpose } },
        },
      },
    }
  // The purpose travels in one place: inside `to` with network parameters, at the top level
  // without. Once the method options are filled, `deliveryOptions` is left undefined, even for a
  // payout that would otherwise name 'local' or 'wire'.
  return {
    from: { financial_account: details.financialAccountId, currency: amount.currency },
    to: {
      recipient: recipientId,
      payout_method: details.payoutMethodId,
      currency: getDestinationAmount(details).currency,
      ...methodOptions,
    },
    amount: { value, currency },
    description: options.description.trim(),
    purpose: hasNetworkParams ? undefined : purpose,
    recipientNotificationSetting: options.notifiesRecipient ? 'configured' : 'none',
    deliveryOptions: methodOptions
      ? undefined
      : getDeliveryOptions(network, isInternationalSendEnabled, hasNetworkParams),
  }
}
