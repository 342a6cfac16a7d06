/*
 * Decides whether a conversion is on offer, and between which endpoints. Both hooks get the
 * convertible balances from `useConvertibleBalances` and return undefined while there are none to
 * use. Otherwise each passes `createConversionFlow` a `find` function that maps an endpoint to its
 * balance, or to undefined if the endpoint does not belong to the flow. The shared checks rest on
 * that lookup alone, so the two flows differ only in how they find a balance.
 */
import { type IntlObject, useIntl } from '@wisp/intl'
import { useMemo } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { lookUp } from '@/utils/lookUp'
import type { TransferFlowDefinition } from '../../transfer/flows/TransferFlowDefinition'
import type { TransferEndpoint } from '../../transferSources/TransferEndpoint'
import { getAvailableBalanceMessagePlain } from '../availability/availableBalanceMessage'
import {
  type ConversionBalanceSummary,
  findAvailableBalanceForCurrencyConversion,
} from '../availability/conversionBalances'
import {
  type BalanceCheck,
  isCurrencyConversionAvailabilityActionable,
  useCurrencyConversionAvailability,
} from '../availability/useCurrencyConversionAvailability'
import { useRetrieveAvailableBalancesForCurrencyConversion } from '../availability/useRetrieveAvailableBalancesForCurrencyConversion'

type Options = {
  token: CapabilityToken | null | undefined
  hasCurrencyConversionWritePermission: boolean
  /** Whether the user's role may convert. */
  canCurrencyConversion: boolean
  canAddFaCurrencies: boolean
}

type Balance = ConversionBalanceSummary

/** The balances that can be converted now; undefined when no conversion is on offer. */
function useConvertibleBalances(
  balanceCheck: BalanceCheck,
  options: Options,
): readonly Balance[] | undefined {
  const availability = useCurrencyConversionAvailability({
    ...options,
    balanceCheck,
    availableBalancesResult: useRetrieveAvailableBalancesForCurrencyConversion(),
  })
  const { status, disabledReason, availableBalances } = availability
  // Without money the flow still opens, and says what is missing.
  const isOffered = status === 'enabled' || disabledReason === 'no-funds'
  // Both conditions have to hold. A disabled state for a reason other than missing funds, such as
  // a used-up trade limit, hides the flow even though balances were loaded.
  return isOffered && isCurrencyConversionAvailabilityActionable(availability) ? availableBalances : undefined
}

/** Between two currencies of the payments balance. */
export function useV1CurrencyConversionProvider(options: Options): TransferFlowDefinition | undefined {
  const intl = useIntl()
  const balances = useConvertibleBalances({ mode: 'single' }, options)
  // Memoized, as below: `useFlowProviders` compares definitions by identity.
  return useMemo(() => {
    const selector = { type: 'balance_type', balanceType: 'nil' } as const
    // Before the balances are known the search runs over an empty list, and the hook returns
    // undefined.
    const balance = findAvailableBalanceForCurrencyConversion(balances ?? [], selector)
    if (!balance) return undefined
    // Each accepted endpoint gets the same `balance` object, whatever its currency. `isValidFlow`
    // depends on this when it compares the two ends by identity.
    const find = (endpoint: TransferEndpoint) =>
      endpoint.type === 'v1.payments' && endpoint.sourceType === 'card' ? balance : undefined
    return createConversionFlow(intl, 'v1.currency-conversion', find)
  }, [balances, intl])
}

/** Between two currencies of one financial account. */
export function useV2CurrencyConversionProvider({
  hasVellastPaymentsFaPrivatePreview,
  ...options
}: Options & { hasVellastPaymentsFaPrivatePreview: boolean }): TransferFlowDefinition | undefined {
  const intl = useIntl()
  const balances = useConvertibleBalances({ mode: 'allFinancialAccounts' }, options)
  return useMemo(() => {
    // One balance of a financial account is enough to offer the flow. Which account is meant is
    // known only once an endpoint is passed to `find`.
    if (!balances?.some(({ type }) => type === 'financial_account')) return undefined
    const find = (endpoint: TransferEndpoint) => {
      if (endpoint.type !== 'financial-account') return undefined
      const { id, type: financialAccountType } = endpoint.financialAccount
      // An account of a type that may not convert is treated like one without a balance, so every
      // check below turns it down.
      return isFinancialAccountEligibleForCurrencyConversion({
        financialAccountType,
        hasVellastPaymentsFaPrivatePreview,
      })
        ? findAvailableBalanceForCurrencyConversion(balances, {
            type: 'financial_account',
            financialAccount: id,
          })
        : undefined
    }
    return createConversionFlow(intl, 'v2.currency-conversion', find)
  }, [balances, hasVellastPaymentsFaPrivatePreview, intl])
}

/**
 * A `storage` account qualifies regardless of the preview, a `payments` account only with it, and
 * other types do not.
 */
export const isFinancialAccountEligibleForCurrencyConversion = ({
  financialAccountType,
  hasVellastPaymentsFaPrivatePreview,
}: {
  financialAccountType: string
  hasVellastPaymentsFaPrivatePreview: boolean
}): boolean =>
  financialAccountType === 'storage' ||
  (financialAccountType === 'payments' && hasVellastPaymentsFaPrivatePreview)

function createConversionFlow(
  intl: IntlObject,
  flow: TransferFlowDefinition['flow'],
  findBalance: (endpoint: TransferEndpoint) => Balance | undefined,
): TransferFlowDefinition {
  return {
    flow,
    isSourceRequired: true,
    // An endpoint without a balance gives undefined here, which `?? false` turns into a refusal.
    isValidSource: ({ source }) => ({
      isValid: findBalance(source)?.sourceCurrencies.includes(source.currency) ?? false,
    }),
    // Looks at the destination by itself, so a currency can pass here and still fail in
    // `isValidFlow` for lack of a pair with the source.
    isValidDestination: ({ destination }) => ({
      isValid: findBalance(destination)?.destinationCurrencies.includes(destination.currency) ?? false,
    }),
    isValidFlow: ({ source, destination }) => {
      const balance = findBalance(source)
      const pairs = lookUp(balance?.sourceToDestinationCurrencies ?? {}, source.currency)
      // The test for undefined is needed because two unknown endpoints would otherwise compare as
      // equal. Identity then keeps both ends in one balance, so money cannot go from one financial
      // account to another.
      const isValid =
        balance !== undefined &&
        balance === findBalance(destination) &&
        source.currency !== destination.currency &&
        Boolean(pairs?.includes(destination.currency))
      if (!isValid) return { isValid }
      // The message informs and does not block: with 12,000 on the source and 10,000 convertible,
      // the flow stays valid and says that only $100.00 of $120.00 is available. A source without
      // a `balance` field passes undefined.
      const message = getAvailableBalanceMessagePlain(
        balance,
        source.currency,
        destination.currency,
        intl,
        'balance' in source ? source.balance : undefined,
      )
      return message ? { isValid, validationMessage: { target: 'source', message } } : { isValid }
    },
  }
}
