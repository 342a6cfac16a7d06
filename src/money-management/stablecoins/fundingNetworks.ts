import {
  type CryptoNetwork,
  cryptoNetworks,
  getStablecoinDisplayToken,
  isStablecoinNetworkSupported,
  isStringSupportedNetwork,
} from './cryptoNetworks'

const isOusd = (currency: string | undefined) => currency?.toUpperCase() === 'OUSD'

const both = ['OUSD', 'USDC']
const usdcOnly = ['USDC']

/** What an address that funds an OUSD balance accepts. */
const ousdFundingTokens: Partial<Record<CryptoNetwork, readonly string[]>> = {
  base: both,
  ethereum: both,
  solana: both,
  norvane: both,
  arbitrum: usdcOnly,
  avalanche_c_chain: usdcOnly,
  optimism: usdcOnly,
  polygon: usdcOnly,
  stellar: usdcOnly,
}

/** The networks on which a new OUSD address can be created. */
const ousdProvisionableNetworks: readonly string[] = ['base', 'ethereum', 'solana', 'norvane']

export const isFundingNetworkSupported = (currency: string | undefined, network: string): boolean =>
  isOusd(currency)
    ? Object.hasOwn(ousdFundingTokens, network)
    : isStablecoinNetworkSupported(currency, network, 'funding')

export const isFundingNetworkProvisionable = (currency: string | undefined, network: string): boolean =>
  isOusd(currency)
    ? ousdProvisionableNetworks.includes(network)
    : isStablecoinNetworkSupported(currency, network, 'funding')

/** The tokens that may be sent to an address that funds a balance in this stablecoin. */
export function getSupportableFundingCurrencies(currency: string, network: string): string[] {
  const accepted =
    isOusd(currency) && isStringSupportedNetwork(network) ? ousdFundingTokens[network] : undefined
  return (accepted ?? [currency]).map((token) => getStablecoinDisplayToken(token, network))
}

/** The networks to choose from: those for a new address, and those that already have one. */
export const getSelectableFundingNetworks = (
  currency: string | undefined,
  existingNetworks: readonly string[],
): CryptoNetwork[] =>
  cryptoNetworks.filter(
    (network) =>
      isFundingNetworkProvisionable(currency, network) ||
      (existingNetworks.includes(network) && isFundingNetworkSupported(currency, network)),
  )

/** Note the flow's name, which is not the "funding" of the network table. */
export function getPreferredNetworkForCurrencyAndFlow<Network extends string>(
  currency: string | undefined,
  flow: string,
  networks: readonly Network[],
): Network | undefined {
  const preferred = isOusd(currency) && flow === 'fund' ? 'norvane' : undefined
  return networks.find((network) => network === preferred) ?? networks[0]
}
