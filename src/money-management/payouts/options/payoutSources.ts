/*
 * Reads the sources of a payout option from the payout info record: amounts, flight time, fees and
 * destinations. A source is looked up by currency and source type together, and the first match is
 * used. A missing record or option gives an empty list, an empty set or null rather than an error,
 * so callers need not check for it first. Destinations are flattened from nested objects into one
 * shape that `objectType` splits into bank accounts and cards.
 */
import type { PayoutInfoData, PayoutOption } from './payoutOptions'

type PayoutInfo = NonNullable<NonNullable<PayoutInfoData>['v1MoneyManagementPayout']>
type Source<Option extends PayoutOption> = NonNullable<NonNullable<PayoutInfo[Option]>['sources']>[number]
type Destination = NonNullable<Source<'standard'>['destinations']>[number]

/** Matched exactly, so a currency must be in lower case. */
export type SourceKey = [currency: string | null | undefined, sourceType: string | null | undefined]

/**
 * Picked from the standard source, yet `hasKey` is applied to instant ones too, so these fields
 * have to stay common to both.
 */
export type PayoutOptionSource = Pick<
  Source<'standard'>,
  'currency' | 'sourceType' | 'payoutAmount' | 'balanceAmount'
>

type VerificationStatus = 'verified' | 'pending' | 'failed' | 'required'

export type PayoutOptionDestination = {
  id: string
  destinationType: string | null
  disabled: boolean
  defaultForCurrency: boolean
  currency: string | null
  last4: string | null
} & (
  | {
      objectType: 'bank_account'
      bankName: string | null
      bankCountry: string | null
      verificationStatus: VerificationStatus
    }
  | { objectType: 'card'; brand: string | null }
)

export type InstantPayoutFee = NonNullable<ReturnType<typeof getInstantPayoutFee>>

const sourcesOf = <Option extends PayoutOption>(
  info: PayoutInfoData,
  option: Option,
): readonly Source<Option>[] => info?.v1MoneyManagementPayout?.[option]?.sources ?? []

/**
 * Takes the key once and returns the test for `find`. A null part is compared like any other value
 * and does not act as a wildcard.
 */
const hasKey =
  ([currency, sourceType]: SourceKey) =>
  (source: PayoutOptionSource) =>
    source.currency === currency && source.sourceType === sourceType

export const getPayoutSources = (info: PayoutInfoData, option: PayoutOption): PayoutOptionSource[] =>
  sourcesOf(info, option).map(({ currency, sourceType, payoutAmount, balanceAmount }) => ({
    currency,
    sourceType,
    payoutAmount,
    balanceAmount,
  }))

/** In days. */
export const getManualFlightTime = (info: PayoutInfoData, ...key: SourceKey): number | null =>
  sourcesOf(info, 'standard').find(hasKey(key))?.estimatedFlightTimeInDays ?? null

/**
 * A set built from undefined is empty, which covers both a missing source and a missing list.
 */
export const getSupportedExternalAccountTypes = (info: PayoutInfoData, ...key: SourceKey): Set<string> =>
  new Set(sourcesOf(info, 'instant').find(hasKey(key))?.supportedExternalAccountTypes)

/**
 * Null when the source is missing or has no fee. `dailyLimit` sits on the source, not on its fee,
 * and is merged in here.
 */
export function getInstantPayoutFee(info: PayoutInfoData, ...key: SourceKey) {
  const source = sourcesOf(info, 'instant').find(hasKey(key))
  if (!source?.fee) return null
  const { fee } = source
  return {
    minimum: fee.minimum,
    maximum: fee.maximum,
    fixedMonetaryAmount: fee.fixedMonetaryAmount,
    variableRateBps: fee.variableRateBps,
    currency: fee.currency,
    platformOwnsPricing: fee.platformOwnsInstantPayoutsPricing,
    feeTaxRatePermyriad: fee.feeTaxRatePermyriad,
    hasCoupon: fee.hasCoupon,
    dailyLimit: source.dailyLimit,
  }
}

/** Falls back to the rate of any source. For a text about pricing, not for computing a fee. */
export function getVariableRateBpsWithDefault(info: PayoutInfoData, ...key: SourceKey): number | null {
  // Sources without a fee are removed before the match, so one that fits the key but has no fee
  // also falls back: with eur unpriced and usd at 150, eur gives 150.
  const priced = sourcesOf(info, 'instant').filter(({ fee }) => fee)
  return (priced.find(hasKey(key)) ?? priced[0])?.fee?.variableRateBps ?? null
}

/** Bank accounts and cards only. */
export const getPayoutDestinations = (
  info: PayoutInfoData,
  option: PayoutOption,
  ...key: SourceKey
): PayoutOptionDestination[] =>
  sourcesOf(info, option)
    .find(hasKey(key))
    ?.destinations?.flatMap((destination) => toOptionDestination(destination) ?? []) ?? []

/**
 * Undefined for other kinds, such as blockchain addresses; `getPayoutDestinations` turns that into
 * an empty array, which `flatMap` drops.
 */
function toOptionDestination({
  type,
  disabledReason,
  object,
}: Destination): PayoutOptionDestination | undefined {
  if (
    object?.__typename !== 'OpenapiBankAccountKelmor' &&
    object?.__typename !== 'OpenapiExternalAccountCardKelmor'
  )
    return undefined
  const shared = {
    id: object.id,
    destinationType: type,
    disabled: disabledReason !== null,
    defaultForCurrency: object.defaultForCurrency ?? false,
    currency: object.currency,
  }
  if (object.__typename === 'OpenapiExternalAccountCardKelmor') {
    return { ...shared, objectType: 'card', brand: object.brand, last4: object.last4 }
  }
  // `verified` is read first, so a verified account stays so even if its microdeposit state is
  // "failed".
  return {
    ...shared,
    objectType: 'bank_account',
    bankName: object.bankName,
    bankCountry: object.bankCountry,
    verificationStatus: object.verified ? 'verified' : getMicrodepositStatus(object.microdepositState),
    last4: object.accountNumber,
  }
}

function getMicrodepositStatus(state: string | null): VerificationStatus {
  // "paid" only means that the deposits were sent: the business has yet to confirm their amounts.
  if (state === 'pending' || state === 'paid') return 'pending'
  // Null and states not named here end up as "required".
  return state === 'failed' ? 'failed' : 'required'
}
