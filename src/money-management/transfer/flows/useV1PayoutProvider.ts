/*
 * Offers the v1 payout from a balance to a bank account. The hook turns its options into a stable
 * set of rules, builds the definition from them and then decides whether this user may have it.
 * Unlike the other transfers, the payout may cross currencies, when `isFallback` accepts the
 * destination as a substitute.
 */
import { checkPermissions } from '@wisp/data'
import { useMemo } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { useStable } from '@/utils/useStable'
import { V1_PAYOUT_MIN_MAX_AMOUNT_BY_CURRENCY } from '../../sendMoney/rules/amountLimits'
import type { TransferEndpoint } from '../../transferSources/TransferEndpoint'
import type { TransferFlowDefinition } from './TransferFlowDefinition'

type Rules = {
  /** With automatic payouts the payments balance pays itself out. */
  isMerchantOnManualPayouts: boolean
  /**
   * Also accepts bank accounts that are not v1 external accounts.
   */
  enableV2BankAccounts: boolean
  defaultCurrency: string
  bankAccountsForCurrencyCheck: readonly { id: string; currency: string }[]
  /**
   * While true, the fallback is refused, because an account in the source currency may still turn
   * up.
   */
  bankAccountsLoading: boolean
  /**
   * Lifts the stop for MCA users and the need for manual payouts, but switches the currency
   * fallback off.
   */
  isPlexaContext: boolean
}

/**
 * The token and `isMCAUser` decide whether the flow is offered, not how it judges endpoints, so
 * they stay out of `Rules`.
 */
type Options = Rules & { token: CapabilityToken | null | undefined; isMCAUser: boolean }

/** From the payments or the refunds-and-disputes balance to a bank account. */
export function useV1PayoutProvider({
  token,
  isMCAUser,
  ...options
}: Options): TransferFlowDefinition | undefined {
  // The rest object is new on each render and would defeat the memo below if used directly.
  const rules = useStable<Rules>(options)
  // Memoized: `useFlowProviders` compares definitions by identity.
  const definition = useMemo(() => createPayoutFlow(rules), [rules])
  // Comes after the hooks, which must not be skipped on any render.
  if (isMCAUser && !rules.isPlexaContext) return undefined
  return checkPermissions(token, { Mutation_v1Payouts: true }) && definition
}

const createPayoutFlow = (rules: Rules): TransferFlowDefinition => ({
  flow: 'v1.payout',
  minMaxAmountByCurrency: V1_PAYOUT_MIN_MAX_AMOUNT_BY_CURRENCY,
  isSourceRequired: true,
  // Money in the refunds-and-disputes balance can be paid out under any rules; the payments
  // balance needs manual payouts or the Plexa context.
  isValidSource: ({ source: { type } }) => ({
    isValid:
      type === 'v1.refunds-and-disputes' ||
      (type === 'v1.payments' && (rules.isPlexaContext || rules.isMerchantOnManualPayouts)),
  }),
  isValidDestination: ({ destination }) => ({
    isValid:
      destination.type === 'bank-account' &&
      (Boolean(destination.isV1ExternalAccount) || rules.enableV2BankAccounts),
  }),
  // An unknown currency on either side does not block the pair. Euros to a default usd account
  // pass only if no other account takes euros, usd is the default currency and the accounts have
  // loaded.
  isValidFlow: ({ source, destination }) => ({
    isValid:
      !source.currency ||
      !destination.currency ||
      source.currency === destination.currency ||
      (!rules.isPlexaContext && isFallback(rules, source.currency, destination)),
  }),
})

/** A currency without a bank account of its own is paid out to the default one. */
const isFallback = (
  { defaultCurrency, bankAccountsLoading, bankAccountsForCurrencyCheck }: Rules,
  currency: string,
  destination: TransferEndpoint,
): boolean =>
  destination.type === 'bank-account' &&
  Boolean(destination.isDefault) &&
  destination.currency === defaultCurrency &&
  !bankAccountsLoading &&
  !bankAccountsForCurrencyCheck.some(
    (account) => account.id !== destination.id && account.currency === currency,
  )
