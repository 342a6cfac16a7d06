/*
 * Decides whether a conversion is offered, shown as disabled or hidden, and with which reason. The
 * balance check is turned into a matching mode and an enabled flag, then `decide` runs its tests
 * over the balances in a fixed order, and the first one that fails sets the answer. The hook adds
 * the loading and error state of both data sources and reports the status once they have settled.
 * An answer is computed even while data is loading, so it means nothing until the actionable check
 * passes.
 */
import { checkPermissions } from '@wisp/data'
import type { MessageDescriptor } from '@wisp/intl'
import { useEffect } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { lookUp } from '@/utils/lookUp'
import { useStable } from '@/utils/useStable'
import { defineAnalyticsFor } from '../../core/eventTables'
import { useAnalytics } from '../../core/scopedObservability'
import {
  type BalanceMatchMode,
  type ConversionBalanceSummary,
  hasAvailableCurrencies,
  hasAvailableFunds,
  hasReachedCurrencyConversionLimit,
  matchBalanceSummary,
} from './conversionBalances'
import { currencyConversionMessages as messages } from './currencyConversionMessages'
import type { AvailableBalancesResult } from './useRetrieveAvailableBalancesForCurrencyConversion'

export const currencyConversionAnalyticsEvents = defineAnalyticsFor(
  'money_management_common_currency_conversion',
)({
  availability: { events: { status: 'money_management_common_currency_conversion_availability_status' } },
})

/** Which balances the question is about. "single" without an id means the payments balance. */
export type BalanceCheck =
  { mode: 'allBalances' | 'allFinancialAccounts' } | { mode: 'single'; financialAccountId?: string }

/** Whether the balance summary shows any money. */
export type AccountsSummaryFundsResult = {
  /**
   * While this or `hasError` is true, the two fund flags below are ignored.
   */
  loading: boolean
  hasError: boolean
  hasPaymentsBalanceFunds: boolean
  hasFinancialAccountBalanceFunds: boolean
}

/**
 * "default" covers both a missing write permission and a missing token; the tooltip tells the two
 * apart.
 */
export type ConversionDisabledReason = 'default' | 'offboarded' | 'limit-reached' | 'no-funds'

type Decision = {
  status: 'enabled' | 'disabled' | 'hidden'
  /**
   * Set only when the status is "disabled"; a hidden conversion has just the tooltip message.
   */
  disabledReason?: ConversionDisabledReason
  /** Why it is not enabled. */
  tooltipMessage?: MessageDescriptor
  /** The token with the permissions that a conversion needs. */
  cucoToken?: CapabilityToken
}

export type CurrencyConversionAvailability = Decision & {
  availableBalances: readonly ConversionBalanceSummary[]
  loading: boolean
  hasError: boolean
}

type Options = {
  availableBalancesResult: AvailableBalancesResult
  /**
   * All balances when left out.
   */
  balanceCheck?: BalanceCheck
  hasCurrencyConversionWritePermission: boolean
  /** Whether the user's role may convert. */
  canCurrencyConversion: boolean
  /** Whether a currency can be added to a financial account, which then needs only one to convert from. */
  canAddFaCurrencies: boolean
  /** The same for each account. */
  canAddCurrencyByFinancialAccountId?: Readonly<Record<string, boolean>>
  /**
   * When left out, it adds no loading or error state, and the available balances alone decide
   * about funds.
   */
  accountsSummaryFundsResult?: AccountsSummaryFundsResult
  token: CapabilityToken | null | undefined
}

const conversionPermissions = {
  Query_v2ListFinancialAccounts: true,
  Query_v2ListPayoutMethods: true,
  Query_v2ListUsBankAccounts: true,
} as const

/**
 * A role that may not convert gets no token, and the permissions are then not checked at all.
 * Leaving out the second argument counts as "may not".
 */
export const useHasCurrencyConversionPermission = (
  token: CapabilityToken | null | undefined,
  canCurrencyConversion = false,
): CapabilityToken | undefined =>
  canCurrencyConversion ? checkPermissions(token, conversionPermissions) : undefined

/** Whether to offer a conversion, and why not. Check `isCurrencyConversionAvailabilityActionable` before use. */
export function useCurrencyConversionAvailability(options: Options): CurrencyConversionAvailability {
  const { availableBalancesResult: available, accountsSummaryFundsResult: funds } = options
  const token = useHasCurrencyConversionPermission(options.token, options.canCurrencyConversion)
  // Either source can hold up or fail the whole answer. A failed summary still counts as funds in
  // `decide`, but `hasError` is set, so the answer is not actionable.
  const availability = useStable({
    ...decide(options, token),
    availableBalances: available.balances,
    loading: available.loading || Boolean(funds?.loading),
    hasError: available.hasError || Boolean(funds?.hasError),
  })
  const isSettled = isCurrencyConversionAvailabilityActionable(availability)
  const { status, disabledReason } = availability
  const analytics = useAnalytics()
  // The effect depends on the status and reason, not on the whole availability object, so new
  // balances that lead to the same answer send no second event. Nothing is sent while loading or
  // after an error, which keeps provisional answers out of the figures.
  useEffect(() => {
    if (!isSettled) return
    analytics.action(currencyConversionAnalyticsEvents.availability.events.status, {
      status,
      disabled_reason: disabledReason,
    })
  }, [isSettled, status, disabledReason, analytics])
  return availability
}

export const isCurrencyConversionAvailabilityActionable = ({
  loading,
  hasError,
}: Pick<CurrencyConversionAvailability, 'loading' | 'hasError'>): boolean => !loading && !hasError

/**
 * The order of the checks matters: both hidden cases come before the disabled ones, and
 * permissions before funds and limits, so a user without permission is not told to add funds.
 */
function decide(options: Options, cucoToken: CapabilityToken | undefined): Decision {
  const { availableBalancesResult: available, balanceCheck = { mode: 'allBalances' } } = options
  const { isEnabled, mode, financialAccountId } = getScope(balanceCheck, available)
  const matches = (test: (balance: ConversionBalanceSummary) => boolean) =>
    matchBalanceSummary(mode, available.balances, test, financialAccountId)

  // One currency is enough where another can be added; otherwise it takes two, as there must be
  // something to convert into.
  const isConvertible = (balance: ConversionBalanceSummary) =>
    hasAvailableCurrencies(balance, canAddCurrency(balance, options) ? 1 : 2)
  // All three must hold for the same balance. Money in an account with a single fixed currency
  // does not make another, empty account funded.
  const isFunded = (balance: ConversionBalanceSummary) =>
    isConvertible(balance) &&
    hasAvailableFunds(balance) &&
    hasSummaryFunds(balance, options.accountsSummaryFundsResult)

  // Someone who has used conversions before gets past this check and, if nothing else fails first,
  // sees the disabled "offboarded" state below instead of having the feature vanish.
  if (!isEnabled && !available.previouslyUsed)
    return { status: 'hidden', tooltipMessage: messages.unavailable }
  if (!matches(isConvertible)) return { status: 'hidden', tooltipMessage: messages.noConvertibleCurrencies }
  const disable = (
    disabledReason: ConversionDisabledReason,
    tooltipMessage: MessageDescriptor,
  ): Decision => ({
    status: 'disabled',
    disabledReason,
    tooltipMessage,
    cucoToken,
  })
  // The token is taken out again here, because `disable` passes on whatever token there is, and
  // without write permission none may be handed out.
  if (!options.hasCurrencyConversionWritePermission)
    return { ...disable('default', messages.noPermission), cucoToken: undefined }
  if (!cucoToken) return disable('default', messages.disabledWithDoc)
  if (!isEnabled) return disable('offboarded', messages.unavailable)
  if (!matches(isFunded)) return disable('no-funds', messages.noFundsWithDoc)
  // Funds are tested again together with the limit, so that one balance has to pass both. In mode
  // "some", with account A funded but at its limit and account B empty but with allowance left,
  // testing the limit alone would let B pass and enable the conversion.
  if (!matches((balance) => isFunded(balance) && !hasReachedCurrencyConversionLimit(balance)))
    return disable('limit-reached', messages.limitReached)
  return { status: 'enabled', cucoToken }
}

/**
 * The payments balance depends on `v1Enabled` and financial accounts on `v2Enabled`; for all
 * balances either flag will do.
 */
function getScope(
  check: BalanceCheck,
  { v1Enabled, v2Enabled }: AvailableBalancesResult,
): { isEnabled: boolean; mode: BalanceMatchMode; financialAccountId?: string } {
  if (check.mode !== 'single') {
    return check.mode === 'allBalances'
      ? { isEnabled: v1Enabled || v2Enabled, mode: 'some' }
      : { isEnabled: v2Enabled, mode: 'some_financial_accounts' }
  }
  const { financialAccountId } = check
  return financialAccountId
    ? { isEnabled: v2Enabled, mode: 'financial_account', financialAccountId }
    : { isEnabled: v1Enabled, mode: 'balance_type' }
}

function canAddCurrency(
  { type, financialAccount }: ConversionBalanceSummary,
  { canAddCurrencyByFinancialAccountId, canAddFaCurrencies }: Options,
): boolean {
  if (type !== 'financial_account') return false
  // The map by account, when given, replaces the general flag entirely: an account without a true
  // entry cannot add a currency, even if `canAddFaCurrencies` is true.
  return canAddCurrencyByFinancialAccountId
    ? lookUp(canAddCurrencyByFinancialAccountId, financialAccount) === true
    : canAddFaCurrencies
}

/** An unknown summary counts as funds: the available balances alone decide then. */
function hasSummaryFunds(
  { type }: ConversionBalanceSummary,
  funds: AccountsSummaryFundsResult | undefined,
): boolean {
  if (!funds || funds.loading || funds.hasError) return true
  // The summary has one flag per kind of balance, so all financial accounts share the same answer.
  return type === 'financial_account' ? funds.hasFinancialAccountBalanceFunds : funds.hasPaymentsBalanceFunds
}
