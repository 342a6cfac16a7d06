/*
 * Opens the details of the financial account named in the route, remounted when the account, the
 * mode or the financial account changes.
 */
import { useRouteParams } from '@/navigation/useRouteParams'
import { WithMobileToken } from '@/transport/tokens/WithMobileToken'
import { FinancialAccountDetails } from './account/FinancialAccountDetails'

export function FinancialAccountDetailsWrapper() {
  // A missing id becomes an empty string. The currency may be absent, and is lowercased below, so
  // 'EUR' in a link selects 'eur'.
  const { financialAccountId = '', selectedCurrency } = useRouteParams(
    '/balances/financial-account/[financialAccountId]',
  )
  return (
    <WithMobileToken>
      {(token, _scopeId, { accountToken, liveMode }) => (
        <FinancialAccountDetails
          key={`${accountToken} ${liveMode} ${financialAccountId}`}
          token={token}
          financialAccountId={financialAccountId}
          selectedCurrency={selectedCurrency?.toLowerCase()}
        />
      )}
    </WithMobileToken>
  )
}
