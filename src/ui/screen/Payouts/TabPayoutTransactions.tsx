/*
 * Lists a payout's balance transactions on a filling Surface, taking the id from the route. A
 * route without an id redirects to the merchant home instead of rendering the list.
 */
import { Surface } from '@/design-system/classic/Surface'
import { MERCHANT_HOME_PATH } from '@/navigation/homeHref'
import { RedirectTo } from '@/navigation/RedirectTo'
import { useRouteParams } from '@/navigation/useRouteParams'
import { PayoutDetailBalanceTransactionList } from './transactions/PayoutDetailBalanceTransactionList'

export function TabPayoutTransactions() {
  const { payoutId } = useRouteParams('*/payout/[payoutId]/transactions')
  if (!payoutId) return <RedirectTo path={MERCHANT_HOME_PATH} />
  return (
    <Surface fill>
      <PayoutDetailBalanceTransactionList payoutId={payoutId} />
    </Surface>
  )
}
