import { message, useIntl } from '@wisp/intl'
import type { ReactNode } from 'react'
import { Text } from 'react-native'
import { getSupportableFundingCurrencies } from './fundingNetworks'

const warning = message({
  id: 'money_management_common.crypto.fundingCurrencyWarning.message',
  defaultMessage:
    'Only send <Strong>{currencies}</Strong> to this wallet. Sending any other token will result in permanent loss of funds.',
})

type Wallet = { currency: string; network: string }

/** The tokens that may be sent to a wallet which funds a balance: "OUSD or USDC.e". */
export function useSupportableFundingCurrency({ currency, network }: Wallet) {
  const intl = useIntl()
  const supportableCurrencies = getSupportableFundingCurrencies(currency, network)
  return {
    supportableCurrencies,
    formatSupportableCurrencies: () => intl.formatList(supportableCurrencies, { type: 'disjunction' }),
  }
}

/** The warning goes inside a `Text`, whose style it takes on. */
export function useFundingCurrencyWarningMessage(wallet: Wallet) {
  const intl = useIntl()
  const supportable = useSupportableFundingCurrency(wallet)
  const formatWarningMessage = () =>
    intl.formatMessage(warning, {
      currencies: supportable.formatSupportableCurrencies(),
      Strong: (currencies: ReactNode) => (
        <Text key="currencies" style={{ fontWeight: 600 }}>
          {currencies}
        </Text>
      ),
    })
  return { ...supportable, formatWarningMessage }
}
