/*
 * Turns a wish for an address into the variables of the V1 or V2 create mutation, or null when it
 * cannot be met. V1 describes the address by its credential type, V2 by a general type plus the
 * currency sent. In both, a stablecoin can be funded through a bank account or a wallet, and a
 * wallet needs a listed network.
 */
import type { V2FinancialAddressesCurrency as AddressCurrency } from '@contracts/v2.generated'
import {
  currencyToFinancialAddressCredentialType,
  currencyToFinancialAddressType,
  isAddressCurrency,
} from './currencyToFinancialAddressType'
import type { CredentialType } from './NormalizedFinancialAddress'
import type { CreateFinancialAddressMutationVariables } from './useCreateFinancialAddressMutation.generated'
import type { CreateFinancialAddressV2MutationVariables } from './useCreateFinancialAddressV2Mutation.generated'

/** How a stablecoin balance is funded. */
export type FundingKind = CredentialType | 'eur_bank_account'

export type AddressWish = {
  currency: string
  /**
   * Read only for V1; the V2 variables do not depend on it.
   */
  credentialType?: CredentialType
  /** The blockchain network, for a wallet. */
  network?: string
  funding?: FundingKind
}

/**
 * Leaves out the context and the account id, which whoever sends the mutation has to add.
 */
type Own<Variables> = Omit<Variables, 'v2Context' | 'financialAccountId'>
/**
 * `generation` tells which mutation the variables belong to, and checking it narrows their type.
 */
export type AddressCreation =
  | { generation: 1; variables: Own<CreateFinancialAddressMutationVariables> }
  | { generation: 2; variables: Own<CreateFinancialAddressV2MutationVariables> }

export const FINANCIAL_ADDRESS_CRYPTO_NETWORKS: readonly string[] = [
  'arbitrum',
  'avalanche_c_chain',
  'base',
  'ethereum',
  'optimism',
  'polygon',
  'solana',
  'stellar',
  'norvane',
]

type Stablecoin = 'usdc' | 'ousd'
const isStablecoin = (currency: string): currency is Stablecoin => currency === 'usdc' || currency === 'ousd'

/** Builds the mutation variables for the wanted address; returns null when such an address is not supported. */
export function buildAddressCreation(wish: AddressWish, isV2: boolean): AddressCreation | null {
  return isV2 ? buildV2Creation(wish) : buildV1Creation(wish)
}

function buildV1Creation({
  currency,
  credentialType,
  network,
  funding,
}: AddressWish): AddressCreation | null {
  if (!isStablecoin(currency)) {
    // An explicit type wins over the currency's usual one: "usd" with "sepa_bank_account" gives
    // only that type, and the currency itself is not sent.
    const type = credentialType ?? currencyToFinancialAddressCredentialType(currency)
    return type && { generation: 1, variables: { type } }
  }
  const wished = funding || credentialType
  // A stablecoin has no default kind of account here, so the wish must name one.
  if (!wished) return null
  // "eur_bank_account" exists only as a funding kind; V1 knows it as a SEPA account.
  const type = wished === 'eur_bank_account' ? 'sepa_bank_account' : wished
  if (type !== 'crypto_wallet') return { generation: 1, variables: { type, settlementCurrency: currency } }
  const cryptoWallet = walletOn(network)
  return cryptoWallet && { generation: 1, variables: { type, settlementCurrency: currency, cryptoWallet } }
}

/** The currency that payers send to each kind of account; all others take USD. */
const fundingCurrencies: Partial<Record<FundingKind, AddressCurrency>> = {
  eur_bank_account: 'eur',
  sepa_bank_account: 'eur',
  mx_bank_account: 'mxn',
}

function buildV2Creation({ currency, network, funding }: AddressWish): AddressCreation | null {
  const settlementCurrency = isStablecoin(currency) ? currency : undefined
  // Must come before the lookup by currency, which would turn any stablecoin into a wallet. For
  // example, "ousd" funded by "mx_bank_account" receives "mxn" and settles in "ousd".
  if (settlementCurrency && funding && funding !== 'crypto_wallet') {
    const bankAccount = { currency: fundingCurrencies[funding] ?? 'usd' }
    return { generation: 2, variables: { type: 'bank_account', settlementCurrency, bankAccount } }
  }
  const type = currencyToFinancialAddressType(currency)
  // The second check also narrows `currency` to the type that the bank account variables require.
  if (!type || !isAddressCurrency(currency)) return null
  if (type === 'bank_account') return { generation: 2, variables: { type, bankAccount: { currency } } }
  const cryptoWallet = walletOn(network)
  return cryptoWallet && { generation: 2, variables: { type, settlementCurrency, cryptoWallet } }
}

/**
 * Null for an absent or unlisted network, which makes both builders return null rather than a
 * wallet without a network.
 */
const walletOn = (network: string | undefined) =>
  network !== undefined && FINANCIAL_ADDRESS_CRYPTO_NETWORKS.includes(network) ? { network } : null
