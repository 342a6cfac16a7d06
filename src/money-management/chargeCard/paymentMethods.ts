/*
 * Defines the sources that can pay a charge card and translates between them and the saved autopay
 * configuration. The builder merges account balances and bank accounts into one list and drops
 * what can't be offered. Saving turns a chosen method into a type and a token; preselecting runs
 * the same translation over the list and looks for a match. Both directions share one function, so
 * a saved choice can be found again. The small predicates accept a missing item.
 */
import type { IntlObject } from '@wisp/intl'
import { buildFinancialAccounts, buildPayoutMethods } from '../transferSources/buildTransferSources'
import type {
  BankAccountEndpoint,
  FinancialAccountEndpoint,
  PaymentsBalanceEndpoint,
  TransferFinancialAccount,
  TransferPayoutMethod,
} from '../transferSources/TransferEndpoint'
import type { ListCreditBankAccountPaymentMethodsQuery } from './queries/useListCreditBankAccountPaymentMethodsQuery.generated'

/** `alternativeReference` holds the id under which the REST API knows the same bank account. */
type CreditPayoutMethod = TransferPayoutMethod & { alternativeReference?: { id: string } | null }

/** A source from which the card's balance could be paid. */
export type PaymentMethod =
  | FinancialAccountEndpoint
  | (BankAccountEndpoint<CreditPayoutMethod> & { requiresVerification?: boolean })
  | PaymentsBalanceEndpoint

type Item = PaymentMethod | null | undefined

/**
 * The tag alone isn't enough: the object must also carry the account, whose id is read after this
 * check.
 */
export const isV2FinancialAccountPaymentMethod = (item: Item): item is FinancialAccountEndpoint =>
  item?.type === 'financial-account' && 'financialAccount' in item

export const getFinancialAccountId = (item: Item) =>
  isV2FinancialAccountPaymentMethod(item) ? item.financialAccount.id : undefined

/** What is owed on a financial account whose balance is negative. NaN when the balance is unknown. */
export const getPostedCreditBalance = (item: Item): number =>
  isV2FinancialAccountPaymentMethod(item) ? Math.max(0, -(item.balance + (item.outboundPending ?? 0))) : 0

/**
 * The compiler infers a type guard from this comparison, and the reads of `payoutMethod` and
 * `balance` below depend on it. A declared return type of `boolean` would break them.
 */
export const isExternalBankAccount = (item: Item) => item?.type === 'bank-account'

export const isProjectedV1BankAccount = (item: Item) =>
  isExternalBankAccount(item) && Boolean(item.payoutMethod?.alternativeReference?.id)

export const requiresBankAccountVerification = (item: Item) =>
  isExternalBankAccount(item) && item.requiresVerification === true

export const hasSpendableSourceBalance = (item: PaymentMethod) =>
  !isExternalBankAccount(item) && typeof item.balance === 'number'

const currency = 'usd'

/** The dollar balances of accounts other than credit accounts, then the dollar bank accounts that need no verification. */
export function buildAutopayMethods(
  intl: IntlObject,
  financialAccounts: readonly TransferFinancialAccount[] | undefined,
  banks: ListCreditBankAccountPaymentMethodsQuery | undefined,
): PaymentMethod[] {
  const balances = buildFinancialAccounts(intl, financialAccounts).filter(
    ({ financialAccount }) => financialAccount.type !== 'credit',
  )
  const usBankAccounts = banks?.v2ListUsBankAccounts?.data ?? []
  const bankAccounts = buildPayoutMethods(intl, banks?.v2ListPayoutMethods?.data, currency).map((item) => {
    // The verification list may know the account by its own id or by its REST id, so both are
    // tried.
    const ids = [item.id, item.payoutMethod.alternativeReference?.id]
    // An account without an entry, or whose entry has no status, needs no verification. With
    // `unverified` or `failed` it does.
    const requiresVerification = usBankAccounts.some(
      ({ id, verification }) =>
        ids.includes(id) && Boolean(verification?.status) && verification?.status !== 'verified',
    )
    return { ...item, requiresVerification }
  })
  // Balances come before bank accounts, and the order matters: autopay preselects the first method
  // when no saved one matches.
  return [...balances, ...bankAccounts].filter(
    (item) => item.currency === currency && !requiresBankAccountVerification(item),
  )
}

/** How the autopay configuration names a source. A bank account that the REST API knows goes by its id there. */
function toPreferredSource(method: Item) {
  if (isV2FinancialAccountPaymentMethod(method)) {
    return { preferred_source_type: 'financial_account', preferred_source_token: method.financialAccount.id }
  }
  // A payments balance has no name in the configuration. Spreading the undefined result adds no
  // fields, so the mutation input then holds just the destination.
  if (!isExternalBankAccount(method)) return undefined
  return {
    preferred_source_type: 'v2_bank_account',
    preferred_source_token: method.payoutMethod?.alternativeReference?.id ?? method.id,
  }
}

export const buildAutopayMutationInput = (destinationFinancialAccount: string, method?: Item) => ({
  destination_financial_account: destinationFinancialAccount,
  ...toPreferredSource(method),
})

type Configuration = { preferredSourceType: string | null; preferredSourceToken: string | null }

/**
 * Gives the id of the offered method, not the saved token: `fa_2` in the configuration becomes
 * `fa_2-usd`. Null means that nothing is saved or that the saved source isn't among the methods.
 */
export function selectMethodIdFromConfig(
  config: Configuration | null | undefined,
  methods: readonly PaymentMethod[],
): string | null {
  if (!config) return null
  const configured = methods.find((method) => {
    const source = toPreferredSource(method)
    if (source?.preferred_source_type !== config.preferredSourceType) return false
    const token = config.preferredSourceToken
    // A configuration may name a bank account by its own id even though saving prefers the REST
    // id. With `ba_1` as the reference of `pm_verified`, either token finds it.
    return token === source.preferred_source_token || (isExternalBankAccount(method) && token === method.id)
  })
  return configured?.id ?? null
}
