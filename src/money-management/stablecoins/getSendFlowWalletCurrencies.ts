import { isStablecoinNetworkSupported } from './cryptoNetworks'

/** The stablecoins that a wallet on one of these networks can be paid in, in lower case. */
export const getSendFlowWalletCurrencies = (
  networks: readonly string[],
  candidates: readonly string[] = ['USDSUI', 'OUSD'],
): string[] =>
  candidates
    .filter((currency) =>
      networks.some((network) => isStablecoinNetworkSupported(currency, network, 'payout')),
    )
    .map((currency) => currency.toLowerCase())
