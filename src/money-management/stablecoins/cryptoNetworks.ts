/*
 * Describes the networks on which stablecoins move and answers which token can move where. One
 * table lists the networks with their labels, a second maps each stablecoin code to its networks.
 * Lookups by currency go through networksOf, which upper-cases the code and takes USDC when there
 * is none, so callers may pass either case. Network ids must match exactly. The flow check, the
 * display token and the per-currency lists all read the same entries, so a change to the second
 * table reaches all of them.
 */
import { message, type MessageDescriptor } from '@wisp/intl'
import { lookUp } from '@/utils/lookUp'

type NetworkEntry = { id: string; message: MessageDescriptor; chainType: string; isMemoRequired?: true }

/** In the order in which networks are listed everywhere. */
export const CRYPTO_NETWORKS_MAP = {
  arbitrum: {
    id: 'arbitrum',
    message: message({
      id: 'money_management_common.crypto.financialAccount.networks.arbitrum',
      defaultMessage: 'Arbitrum',
    }),
    chainType: 'evm',
  },
  avalanche_c_chain: {
    id: 'avalanche_c_chain',
    message: message({
      id: 'money_management_common.crypto.financialAccount.networks.avalancheC',
      defaultMessage: 'Avalanche C-Chain',
    }),
    chainType: 'evm',
  },
  base: {
    id: 'base',
    message: message({
      id: 'money_management_common.crypto.financialAccount.networks.base',
      defaultMessage: 'Base',
    }),
    chainType: 'evm',
  },
  ethereum: {
    id: 'ethereum',
    message: message({
      id: 'money_management_common.crypto.financialAccount.networks.ethereum',
      defaultMessage: 'Ethereum',
    }),
    chainType: 'evm',
  },
  optimism: {
    id: 'optimism',
    message: message({
      id: 'money_management_common.crypto.financialAccount.networks.optimism',
      defaultMessage: 'Optimism',
    }),
    chainType: 'evm',
  },
  polygon: {
    id: 'polygon',
    message: message({
      id: 'money_management_common.crypto.financialAccount.networks.polygon',
      defaultMessage: 'Polygon',
    }),
    chainType: 'evm',
  },
  solana: {
    id: 'solana',
    message: message({
      id: 'money_management_common.crypto.financialAccount.networks.solana',
      defaultMessage: 'Solana',
    }),
    chainType: 'solana',
  },
  stellar: {
    id: 'stellar',
    message: message({
      id: 'money_management_common.crypto.financialAccount.networks.stellar',
      defaultMessage: 'Stellar',
    }),
    chainType: 'stellar',
    isMemoRequired: true,
  },
  sui: {
    id: 'sui',
    message: message({
      id: 'money_management_common.crypto.financialAccount.networks.sui',
      defaultMessage: 'Sui',
    }),
    chainType: 'sui',
  },
  norvane: {
    id: 'norvane',
    message: message({
      id: 'money_management_common.crypto.financialAccount.networks.norvane',
      defaultMessage: 'Norvane',
    }),
    chainType: 'evm',
  },
  tron: {
    id: 'tron',
    message: message({
      id: 'money_management_common.crypto.financialAccount.networks.tron',
      defaultMessage: 'Tron',
    }),
    chainType: 'tron',
  },
} satisfies Record<string, NetworkEntry>

/**
 * The map uses "satisfies" instead of a type annotation, which keeps its literal keys; a network
 * added there joins this union by itself.
 */
export type CryptoNetwork = keyof typeof CRYPTO_NETWORKS_MAP

/**
 * Object.keys keeps the insertion order of these keys, so moving an entry in the map reorders
 * lists filtered from this one, such as getSelectableFundingNetworks.
 */
export const cryptoNetworks = Object.keys(CRYPTO_NETWORKS_MAP) as CryptoNetwork[]

/**
 * Kept by hand: a network added to the map does not join it. Now sui, norvane and tron are not in
 * it.
 */
export const CUSTODIAN_SUPPORTED_NETWORKS: readonly CryptoNetwork[] = [
  'arbitrum',
  'avalanche_c_chain',
  'base',
  'ethereum',
  'optimism',
  'polygon',
  'solana',
  'stellar',
]

/**
 * Own keys only, so an inherited name such as "toString" is not taken for a network.
 */
export const isStringSupportedNetwork = (value: string): value is CryptoNetwork =>
  Object.hasOwn(CRYPTO_NETWORKS_MAP, value)

/**
 * Accepts any string; an unknown network gives false, as does one without the flag. Only stellar
 * sets it.
 */
export const isMemoRequiredNetwork = (network: string): boolean =>
  lookUp<NetworkEntry>(CRYPTO_NETWORKS_MAP, network)?.isMemoRequired ?? false

export type StablecoinFlow = 'payout' | 'funding'

export type StablecoinNetworkEntry = {
  displayToken: string
  /** Every flow when absent. */
  supportedFlows?: readonly StablecoinFlow[]
}

/**
 * Listing the flows also makes a check without a flow fail, see isStablecoinNetworkSupported.
 */
const payoutOnly = (displayToken: string): StablecoinNetworkEntry => ({
  displayToken,
  supportedFlows: ['payout'],
})
const usdc: StablecoinNetworkEntry = { displayToken: 'USDC' }
const usdt = payoutOnly('USDT')
const ousd: StablecoinNetworkEntry = { displayToken: 'OUSD' }

type NetworksOfStablecoin = Partial<Record<CryptoNetwork, StablecoinNetworkEntry>>

/** By upper-case code: on which networks each stablecoin can be moved, and its token there. */
export const STABLECOIN_NETWORK_DATA: Readonly<
  Record<'USDC' | 'USDT' | 'USDSUI' | 'OUSD', NetworksOfStablecoin>
> = {
  USDC: {
    arbitrum: usdc,
    avalanche_c_chain: usdc,
    base: usdc,
    ethereum: usdc,
    optimism: usdc,
    polygon: usdc,
    solana: usdc,
    stellar: usdc,
    sui: payoutOnly('USDC'),
    norvane: { displayToken: 'USDC.e' },
    tron: usdc,
  },
  USDT: { ethereum: usdt, solana: usdt, polygon: usdt, tron: usdt },
  USDSUI: { sui: payoutOnly('USDsui') },
  OUSD: { base: ousd, ethereum: ousd, solana: ousd, norvane: ousd },
}

/** Without a currency, the networks of USDC. */
const networksOf = (currency: string | undefined) =>
  lookUp<NetworksOfStablecoin>(STABLECOIN_NETWORK_DATA, currency?.toUpperCase() ?? 'USDC')

/**
 * Undefined both for an unknown currency and for a network that the currency is not on.
 */
export const getStablecoinNetworkEntry = (
  currency: string | undefined,
  network: string,
): StablecoinNetworkEntry | undefined => lookUp(networksOf(currency) ?? {}, network)

/**
 * In the order of the currency's own table, not of the network list: USDT gives solana before
 * polygon. An unknown currency gives an empty array.
 */
export const getSupportedNetworksForCurrency = (currency?: string): CryptoNetwork[] =>
  Object.keys(networksOf(currency) ?? {}) as CryptoNetwork[]

/** Without a flow, false for a network that allows only some flows. */
export function isStablecoinNetworkSupported(
  currency: string | undefined,
  network: string,
  flow?: StablecoinFlow,
): boolean {
  const entry = getStablecoinNetworkEntry(currency, network)
  // No entry gives false, and an entry without a list of flows gives true whatever the flow.
  if (!entry?.supportedFlows) return Boolean(entry)
  // USDC on sui passes for "payout", but not for "funding" or for no flow.
  return flow !== undefined && entry.supportedFlows.includes(flow)
}

/** The token that stands for a stablecoin on a network: on some it is a bridged one, such as "USDC.e". */
export const getStablecoinDisplayToken = (currency: string, network: string): string =>
  getStablecoinNetworkEntry(currency, network)?.displayToken ?? currency.toUpperCase()

export const getBridgeDisplaySymbol = getStablecoinDisplayToken

/**
 * The comparison minds case, so USDSUI on sui, shown as "USDsui", gives true. A pair without an
 * entry falls back to the code itself and gives false.
 */
export const isBridgedOrWrappedToken = (currency: string, network: string): boolean =>
  getStablecoinDisplayToken(currency, network) !== currency.toUpperCase()

/**
 * Computed while the module loads, so it must stay below the table and the arrow functions that it
 * calls.
 */
export const USDT_SUPPORTED_NETWORKS = getSupportedNetworksForCurrency('USDT')
export const USDSUI_SUPPORTED_NETWORKS = getSupportedNetworksForCurrency('USDSUI')

const isOneOf = (networks: readonly string[]) => (network: string) => networks.includes(network)

/**
 * Tells only that the network is listed, not for which flow: tron gives true although USDT there
 * is for payouts only.
 */
export const isUsdtSupportedNetwork = isOneOf(USDT_SUPPORTED_NETWORKS)
export const isUsdsuiSupportedNetwork = isOneOf(USDSUI_SUPPORTED_NETWORKS)
