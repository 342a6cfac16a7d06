/*
 * Shows one financial account under a header, with a swipeable page per currency and sheets for
 * renaming it and for removing a currency. The headless wrapper loads the accounts; the component
 * finds the one from the route, derives the pages from its balances and turns the chosen currency
 * code into a page index. Header and pages share that index and the same setter, so a tap and a
 * swipe end in the same state. Both sheets reload the data through the page's refresh hook once
 * they settle.
 */
import { useState } from 'react'
import { Surface } from '@/design-system/classic/Surface'
import { FinancialAccountDetailsHeadless, resolveFinancialAccountLabel } from '@/money-management'
import type { FinancialAccountDetails as Account } from '@/money-management/accounts/toFinancialAccountDetails'
import { attach } from '@/money-management/core'
import { financialAccountDetailsTabStore } from '@/navigation/tabs/screenTabStores'
import type { ErrorViewProps } from '@/observability/ErrorBoundary'
import { useNewUI } from '@/session/access/useNewUI'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import { LoadingScreen } from '@/ui/kit/LoadingScreen'
import { MessageScreen } from '@/ui/kit/MessageScreen'
import { SwipedTabs } from '@/ui/kit/SwipedTabs'
import { TabPositionBridge } from '@/ui/kit/TabPositionBridge'
import { RefreshContext, useLastLoaded, usePageRefresh } from '@/ui/sections/RefreshContext'
import { useIntl } from '@wisp/intl'
import { useSheet } from '../parts/Sheet'
import { AccountHeader } from './AccountHeader'
import { accountMessages as messages } from './accountMessages'
import { CurrencyPage } from './CurrencyPage'
import { DeleteCurrencySheet, type Deletion } from './DeleteCurrencySheet'
import { RenameAccountSheet } from './RenameAccountSheet'
import { useRefetchAccount } from './useRefetchAccount'

type Props = {
  token: CapabilityToken
  financialAccountId: string
  selectedCurrency: string | undefined
  financialAccountDetails: { isLoading: boolean; error: Error | null; financialAccounts: Account[] | null }
}

/**
 * Available currencies come first, even at zero; pending ones add a page when their amount is not
 * zero, and the set drops repeats. With usd 0 and eur 250 available, gbp 500 inbound and cad 0
 * outbound, the pages are usd, eur, gbp.
 */
const currenciesOf = ({ available, inboundPending, outboundPending }: Account) => [
  ...new Set(
    [...available, ...[...inboundPending, ...outboundPending].filter(({ value }) => value !== 0)].map(
      ({ currency }) => currency,
    ),
  ),
]

/** The chosen page and the sheets are kept here, where neither a refetch nor its failure takes them away. */
function FinancialAccountDetailsUi({
  token,
  financialAccountId,
  selectedCurrency,
  financialAccountDetails,
}: Props) {
  const intl = useIntl()
  const newUI = useNewUI()
  const { isLoading, error, financialAccounts } = financialAccountDetails
  const accounts = useLastLoaded(financialAccounts, isLoading)
  const { refreshing, refresh, reload, context } = usePageRefresh(useRefetchAccount())
  const [chosen, choose] = useChosenCurrency(selectedCurrency)
  // Opening a sheet stores its subject, the account or deletion as it was at that moment. The
  // sheets below render from that subject and not from the account found in the latest data.
  const rename = useSheet<Account>()
  const deletion = useSheet<Deletion>()

  const account = accounts?.find(({ id }) => id === financialAccountId)
  const name = account ? resolveFinancialAccountLabel({ ...account, accountType: account.type, intl }) : ''
  // A closed account gets no pages whatever its balances say, which leads renderBody to its
  // message about closing.
  const currencies = account && account.status !== 'closed' ? currenciesOf(account) : []
  // A currency without a page gives -1, which becomes the first page: with usd and eur, a chosen
  // gbp opens usd. The choice itself stays stored, so its page is shown if it appears later.
  const index = Math.max(0, currencies.indexOf(chosen ?? ''))
  const routes = currencies.map((key) => ({ key, title: key.toUpperCase() }))

  // The order matters. An error replaces the pages even if an account is still at hand; loading
  // fills the screen when there is no account yet, so a refetch leaves the pages standing; and
  // "not found" is said after loading has ended.
  function renderBody() {
    if (error)
      return (
        <MessageScreen type="error" title={intl.formatMessage(messages.failed)} onActionPressed={refresh} />
      )
    if (!account && isLoading) return <LoadingScreen />
    if (!account)
      return (
        <MessageScreen
          type="error"
          title={intl.formatMessage(messages.notFound)}
          subtitle={intl.formatMessage(messages.notFoundHint)}
        />
      )
    // The account exists from here on, so an empty list means that it is closed or that it holds
    // nothing.
    if (routes.length === 0) {
      return (
        <MessageScreen
          title={intl.formatMessage(account.status === 'closed' ? messages.closed : messages.noCurrencies)}
        />
      )
    }
    // The key joins the codes, so a change from "usd,eur" to "usd,eur,gbp" mounts a new pager,
    // which opens at the index worked out from the chosen code. With the new UI or a single page,
    // the bar is replaced by a bridge that hands the swipe position to the tab store.
    return (
      <SwipedTabs
        // The native pager does not follow a change of its pages.
        key={currencies.join()}
        routes={routes}
        index={index}
        onIndexChange={(next) => choose(currencies[next])}
        renderScene={({ key }) => (
          <CurrencyPage token={token} account={account} currency={key} refreshing={refreshing} />
        )}
        renderTabBar={
          newUI || routes.length === 1
            ? (position) => (
                <TabPositionBridge
                  position={position}
                  handlePosition={financialAccountDetailsTabStore.setPagerPosition}
                />
              )
            : undefined
        }
      />
    )
  }

  // Header and sheets sit beside the body, so they stay mounted while the body switches between
  // pages, loading and error.
  return (
    <Surface fill>
      <AccountHeader
        token={token}
        account={account}
        title={name}
        routes={routes}
        index={index}
        onChoose={choose}
        onRename={rename.open}
        onDelete={deletion.open}
      />
      <RefreshContext value={context}>{renderBody()}</RefreshContext>
      {rename.subject && (
        <RenameAccountSheet
          control={rename.control}
          token={token}
          account={rename.subject}
          onSettled={reload}
        />
      )}
      {deletion.subject && (
        <DeleteCurrencySheet
          control={deletion.control}
          token={token}
          deletion={deletion.subject}
          onSettled={reload}
        />
      )}
    </Surface>
  )
}

/** By its code, since adding or removing a currency moves the pages. A new request from the route replaces the choice. */
function useChosenCurrency(requested: string | undefined) {
  // The request is stored next to the choice to notice when the route changes. After a route with
  // eur, picking usd holds until the route asks for something else, say gbp, which then replaces
  // it.
  const [choice, setChoice] = useState({ requested, chosen: requested })
  // Setting state during render makes React render again at once with the new choice, before
  // children see the old one. The comparison keeps this from looping.
  if (choice.requested !== requested) setChoice({ requested, chosen: requested })
  // Built once by the initializer, so the setter keeps its identity between renders. It updates
  // from the latest state and thereby leaves the stored request untouched.
  const [choose] = useState(
    () => (chosen: string | undefined) => setChoice((latest) => ({ ...latest, chosen })),
  )
  return [choice.chosen, choose] as const
}

function AccountCrash({ reset }: ErrorViewProps) {
  return (
    <MessageScreen type="error" title={useIntl().formatMessage(messages.failed)} onActionPressed={reset} />
  )
}

/** One financial account, with a page for each of its currencies. */
export const FinancialAccountDetails = attach(FinancialAccountDetailsHeadless, FinancialAccountDetailsUi, {
  uuid: 'Ac71DsKq',
  project: 'mobile_apps',
  component: 'FinancialAccountDetails',
  headlessComponent: 'FinancialAccountDetailsHeadless',
  ErrorComponent: AccountCrash,
  LoadingFallback: <LoadingScreen />,
})
