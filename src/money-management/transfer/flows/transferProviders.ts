/*
 * Defines the transfers between financial accounts, the payments balance and bank accounts, and
 * offers each one only to a token with the matching permission. A definition judges the source,
 * the destination and the pair separately, and the pair check here demands the same currency.
 * Definitions that depend on nothing are module constants, while the outbound transfer is built in
 * a hook because it needs a flag and the merchant's country. Either way the identity stays the
 * same between renders, which `useFlowProviders` relies on.
 */
import { checkPermissions } from '@wisp/data'
import { message } from '@wisp/intl'
import { useMemo } from 'react'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { useFlag } from '../../core/flags'
import {
  BALANCE_TRANSFER_MIN_MAX_AMOUNT_BY_CURRENCY,
  OBP_OBT_MIN_MAX_AMOUNT_BY_CURRENCY,
} from '../../sendMoney/rules/amountLimits'
import type { TransferEndpoint } from '../../transferSources/TransferEndpoint'
import type { TransferFlowDefinition } from './TransferFlowDefinition'

type Token = CapabilityToken | null | undefined

/**
 * Takes the accepted types first, so that one list can be turned into a reusable check.
 */
export const createFaTypeValidator =
  (types: readonly string[]) =>
  (type: string): boolean =>
    types.includes(type)

/**
 * The endpoint's type is compared first, because only a financial account is known to carry
 * `financialAccount`.
 */
const financialAccountOf = (types: readonly string[]) => {
  const isAccepted = createFaTypeValidator(types)
  return (endpoint: TransferEndpoint) => ({
    isValid: endpoint.type === 'financial-account' && isAccepted(endpoint.financialAccount.type),
  })
}

/**
 * Any other type, such as "savings", is refused at both ends of an account transfer and as the
 * source of an outbound one.
 */
const storageOrPayments = financialAccountOf(['storage', 'payments'])
/**
 * Narrower than `storageOrPayments`: balance transfers do not accept a financial account of type
 * "payments".
 */
const storage = financialAccountOf(['storage'])
/**
 * Matches the payments balance exactly, so the refunds-and-disputes balance is refused.
 */
const paymentsBalance = ({ type }: TransferEndpoint) => ({ isValid: type === 'v1.payments' })

/**
 * Nothing is converted in these flows: usd to usd passes, usd to eur does not. A currency missing
 * on one side only is refused too, unlike in the v1 payout.
 */
const sameCurrency: TransferFlowDefinition['isValidFlow'] = ({ source, destination }) => ({
  isValid: source.currency === destination.currency,
})

/**
 * Kept outside the hook so that each render returns the same object.
 */
const financialAccountTransfer: TransferFlowDefinition = {
  flow: 'v2.financial-account-transfer',
  minMaxAmountByCurrency: BALANCE_TRANSFER_MIN_MAX_AMOUNT_BY_CURRENCY,
  flowSteps: [
    {
      title: message({
        id: 'money_management_common.transfer.V2FinancialAccountTransfer.step1.title',
        defaultMessage: 'Transfer details',
      }),
      subtitle: message({
        id: 'money_management_common.transfer.V2FinancialAccountTransfer.step1.subtitle',
        defaultMessage: 'Transfer money',
      }),
    },
    {
      title: message({
        id: 'money_management_common.transfer.V2FinancialAccountTransfer.step2.title',
        defaultMessage: 'Review details',
      }),
      subtitle: message({
        id: 'money_management_common.transfer.V2FinancialAccountTransfer.step2.subtitle',
        defaultMessage: 'Transfer money',
      }),
    },
  ],
  isSourceRequired: true,
  isValidSource: ({ source }) => storageOrPayments(source),
  isValidDestination: ({ destination }) => storageOrPayments(destination),
  isValidFlow: sameCurrency,
}

/** Between two financial accounts. */
export const useV2FinancialAccountTransferProvider = ({ token }: { token: Token }) =>
  checkPermissions(token, { Mutation_v2CreateOutboundTransfer: true }) && financialAccountTransfer

/**
 * Shared by each definition the hook builds, since the steps depend on neither the flag nor the
 * country.
 */
const outboundTransferSteps = [
  {
    title: message({
      id: 'money_management_common.transfer.V2OutboundTransfer.step1.title',
      defaultMessage: 'Transfer details',
    }),
    subtitle: message({
      id: 'money_management_common.transfer.V2OutboundTransfer.step1.subtitle',
      defaultMessage: 'Transfer money',
    }),
  },
  {
    title: message({
      id: 'money_management_common.transfer.V2OutboundTransfer.step2.title',
      defaultMessage: 'Review details',
    }),
    subtitle: message({
      id: 'money_management_common.transfer.V2OutboundTransfer.step2.subtitle',
      defaultMessage: 'Transfer money',
    }),
  },
]

/** From a financial account to a bank account of the business, abroad only with its flag. */
export function useV2OutboundTransferProvider({
  token,
  merchantCountry,
}: {
  token: Token
  merchantCountry: string | undefined
}): TransferFlowDefinition | undefined {
  // Hooks have to run on every render, so the flag and the memo come before the permission check.
  const mayCrossBorder = useFlag('mmc_enable_cross_border_obt')
  // Memoized: `useFlowProviders` compares definitions by identity.
  const definition = useMemo(
    (): TransferFlowDefinition => ({
      flow: 'v2.outbound-transfer',
      minMaxAmountByCurrency: OBP_OBT_MIN_MAX_AMOUNT_BY_CURRENCY.DOMESTIC,
      flowSteps: outboundTransferSteps,
      isSourceRequired: true,
      isValidSource: ({ source }) => storageOrPayments(source),
      isValidDestination: ({ destination }) => {
        // A v1 external account is paid through the v1 payout, never through this flow.
        if (destination.type !== 'bank-account' || destination.isV1ExternalAccount) return { isValid: false }
        // Either nested object may be absent; the country is then undefined and the account is
        // refused below.
        const country = destination.payoutMethod?.bankAccount?.country
        // For a US merchant, a US account passes, a CA account passes only with the flag, and an
        // account without a country fails even with it. If the merchant's country is undefined, no
        // account passes without the flag.
        return { isValid: Boolean(country) && (mayCrossBorder || country === merchantCountry) }
      },
      isValidFlow: sameCurrency,
    }),
    [mayCrossBorder, merchantCountry],
  )
  // Without the permission the result is falsy, and `useFlowProviders` leaves it out.
  return checkPermissions(token, { Mutation_v2CreateOutboundTransfer: true }) && definition
}

/**
 * Tied to the payouts permission below, whereas the opposite direction needs the one for top-ups.
 */
const paymentsToStorage: TransferFlowDefinition = {
  flow: 'v1v2.balance-transfer',
  minMaxAmountByCurrency: BALANCE_TRANSFER_MIN_MAX_AMOUNT_BY_CURRENCY,
  flowSteps: [
    {
      title: message({
        id: 'money_management_common.transfer.V1V2BalanceTransfer.step1.title',
        defaultMessage: 'Transfer details',
      }),
      subtitle: message({
        id: 'money_management_common.transfer.V1V2BalanceTransfer.step1.subtitle',
        defaultMessage: 'Add money for payouts',
      }),
    },
    {
      title: message({
        id: 'money_management_common.transfer.V1V2BalanceTransfer.step2.title',
        defaultMessage: 'Review details',
      }),
      subtitle: message({
        id: 'money_management_common.transfer.V1V2BalanceTransfer.step2.subtitle',
        defaultMessage: 'Add money for payouts',
      }),
    },
  ],
  isSourceRequired: true,
  isValidSource: ({ source }) => paymentsBalance(source),
  // The destination must be a "storage" account, so payments balance to a "payments" account is
  // not offered.
  isValidDestination: ({ destination }) => storage(destination),
  isValidFlow: sameCurrency,
}

/** From the payments balance to a financial account. */
export const useV1V2BalanceTransferProvider = ({ token }: { token: Token }) =>
  checkPermissions(token, { Mutation_v1Payouts: true }) && paymentsToStorage

/**
 * Reverses `paymentsToStorage` with the same limits and currency rule, but defines no `flowSteps`.
 */
const storageToPayments: TransferFlowDefinition = {
  flow: 'v2v1.balance-transfer',
  minMaxAmountByCurrency: BALANCE_TRANSFER_MIN_MAX_AMOUNT_BY_CURRENCY,
  isSourceRequired: true,
  isValidSource: ({ source }) => storage(source),
  isValidDestination: ({ destination }) => paymentsBalance(destination),
  isValidFlow: sameCurrency,
}

/** From a financial account to the payments balance. */
export const useV2V1BalanceTransferProvider = ({ token }: { token: Token }) =>
  checkPermissions(token, { Mutation_v1Topups: true }) && storageToPayments
