import { formatBankAccount, formatCard } from '@/intl/displayFormatters'
import type { BalanceQuery } from './useBalanceQuery.generated'
import type { BankAccountsQuery } from './useBankAccountsQuery.generated'
import type { ExternalAccountsQuery } from './useExternalAccountsQuery.generated'
import type { InstantPayoutsMerchantDataQuery } from './useInstantPayoutsMerchantDataQuery.generated'

export type PayoutType = 'standard' | 'instant'

const sourceTypes = ['card', 'bankAccount'] as const

/** The part of a balance that came from card payments, or from bank transfers. A payout draws on one. */
export type FundSource = { sourceType: (typeof sourceTypes)[number]; amount: number; currency: string }

/** A fund source's type as the request spells it. */
export const sourceTypeMapping = { card: 'card', bankAccount: 'bank_account' } as const

/** Card sources first. Null until the balance has loaded. */
export function availableFundSourcesFor(
  data: BalanceQuery | undefined,
  payoutType: PayoutType,
  currency?: string,
): FundSource[] | null {
  if (!data?.v1Balance) return null
  const entries = (data.v1Balance[payoutType === 'instant' ? 'instantAvailable' : 'available'] ?? []).filter(
    (entry) => entry.amount > 0 && (!currency || entry.currency.toLowerCase() === currency.toLowerCase()),
  )
  return sourceTypes.flatMap((sourceType) =>
    entries.flatMap((entry) => {
      const amount = entry.sourceTypes?.[sourceType]
      return amount && amount > 0 ? [{ sourceType, amount, currency: entry.currency }] : []
    }),
  )
}

/** In minor units of every currency, whatever its number of decimals. */
const MINIMUM_PAYOUT_AMOUNT = 100

export const isValidPayoutAmount = (source: FundSource, amount: number): boolean =>
  amount >= MINIMUM_PAYOUT_AMOUNT && amount <= source.amount

/** The currencies with a fund source that is large enough for a payout. */
const getPayableCurrencies = (balance: BalanceQuery | undefined, payoutType: PayoutType, currency?: string) =>
  (availableFundSourcesFor(balance, payoutType, currency) ?? [])
    .filter((source) => isValidPayoutAmount(source, source.amount))
    .map((source) => source.currency)

export const findInstantCurrency = (balance: BalanceQuery | undefined, currency?: string): string | null =>
  getPayableCurrencies(balance, 'instant', currency)[0] ?? null

/** A standard payout also needs a bank account in the currency. The first such account decides. */
export function findStandardCurrency(
  balance: BalanceQuery | undefined,
  bankAccounts: BankAccountsQuery | undefined,
  currency?: string,
): string | null {
  const payable = getPayableCurrencies(balance, 'standard', currency).map((code) => code.toLowerCase())
  const accounts = bankAccounts?.ajaxExternalAccountsBankAccounts?.externalBankAccounts
  return (
    accounts
      ?.map((account) => account.currency?.toLowerCase())
      .find((code) => code && payable.includes(code)) ?? null
  )
}

/** The fee of an instant payout in minor units, with its fraction. */
export function getFee(data: InstantPayoutsMerchantDataQuery | undefined, amount: number): number {
  const merchant = data?.ajaxInstantPayoutsMerchantData
  if (merchant?.hasCoupon) return 0
  const terms = merchant?.feeDefinition
  const fee = (terms?.fixedMonetaryAmount ?? 0) + ((terms?.variableRateBps ?? 0) * amount) / 10_000
  return Math.min(terms?.maximum ?? Infinity, Math.max(terms?.minimum ?? -Infinity, fee))
}

export type PayoutDestinationChoice = { id: string; description: string }

type ExternalAccount = NonNullable<
  NonNullable<ExternalAccountsQuery['ajaxExternalAccounts']>['externalAccounts']
>[number]

const getInstantAccounts = (data: ExternalAccountsQuery | undefined) =>
  data?.ajaxExternalAccounts?.externalAccounts?.filter((account) =>
    account.availablePayoutMethods?.includes('instant'),
  ) ?? []

function describeAccount(account: ExternalAccount): string | null {
  if (account.__typename === 'OpenapiExternalAccountCardKelmor') {
    return formatCard({ brand: account.brand ?? '', last4: account.last4 ?? '' })
  }
  const last4 = account.accountNumber?.replace(/\D/g, '').slice(-4)
  return last4 ? formatBankAccount({ bankName: account.bankName, last4 }) : account.bankName
}

function toChoice(account: ExternalAccount): PayoutDestinationChoice | null {
  const description = describeAccount(account)
  return description ? { id: account.id, description } : null
}

/** The accounts that can receive an instant payout. */
export const getAllPayoutDestinations = (
  data: ExternalAccountsQuery | undefined,
): PayoutDestinationChoice[] => getInstantAccounts(data).flatMap((account) => toChoice(account) ?? [])

/** The default destination of an instant payout: a debit card, if there is one. */
export function getPayoutDestination(
  data: ExternalAccountsQuery | undefined,
): PayoutDestinationChoice | null {
  const accounts = getInstantAccounts(data)
  const account =
    accounts.find(({ __typename }) => __typename === 'OpenapiExternalAccountCardKelmor') ?? accounts[0]
  return account ? toChoice(account) : null
}
