/*
 * Lays out one currency of an account as a scrolling page: available, incoming and outgoing
 * amounts, then addresses, cards and activity. The account arrives loaded, and the figures are
 * picked from its lists by currency; the sections below get the token, account id and currency, or
 * just the id, and look after themselves. Pulling down calls the shared `refresh`, while the
 * spinner follows the `refreshing` prop. The old and the new look differ in the cards and activity
 * components.
 */
import { useContext } from 'react'
import { StyleSheet, View } from 'react-native'
import { dsSizes } from '@/design-system/tokens2026/dsSizes'
import type { MoneyAmount } from '@/money-management'
import type { FinancialAccountDetails as Account } from '@/money-management/accounts/toFinancialAccountDetails'
import { useNewUI } from '@/session/access/useNewUI'
import { useDefaultCurrency } from '@/session/records/useDefaultCurrency'
import type { CapabilityToken } from '@/transport/tokens/CapabilityToken'
import LumoScrollView from '@/ui/kit/LumoScrollView'
import { balancesMessages } from '@/ui/records/balance/balancesMessages'
import { ActivitySection, NewFinancialAccountActivitySection } from '@/ui/screen/Activity/ActivitySection'
import { HeadlineAmount, pageContent, useInset } from '@/ui/sections/look'
import { RefreshContext } from '@/ui/sections/RefreshContext'
import { useIntl } from '@wisp/intl'
import { CardsSummarySection, NewCardsSummarySection } from '../cards/list/CardsSummarySection'
import { AmountRow, Rows } from '../parts/rows'
import { AddressSection } from './AddressSection'

/**
 * `currency` must be spelled as in the account's amounts, since it is compared exactly: 'USD'
 * would not find 'usd' and would show zero.
 */
type Props = { token: CapabilityToken; account: Account; currency: string; refreshing: boolean }

/** One currency of an account: its figures, where it is received, and what has moved. */
export function CurrencyPage({ token, account, currency, refreshing }: Props) {
  const intl = useIntl()
  const newUI = useNewUI()
  // Only the older activity section is wrapped in this inset; the new one is placed without it.
  const inset = useInset()
  const { refresh } = useContext(RefreshContext)
  // Cards are shown on the page of this currency alone, so an account with several currencies does
  // not repeat them on each page.
  const defaultCurrency = useDefaultCurrency()
  // Held in a capitalized variable because JSX takes a lowercase tag for a built-in element. Both
  // variants take the same props.
  const Cards = newUI ? NewCardsSummarySection : CardsSummarySection
  const shown = { token, financialAccountId: account.id, currency }
  // The server leaves out a currency in which there is nothing.
  const valueIn = (amounts: MoneyAmount[]) => amounts.find((one) => one.currency === currency)?.value ?? 0
  // With only 'eur' in the incoming list, the 'usd' page finds no entry and formats 0 in 'usd', so
  // the row stays in place instead of vanishing.
  const format = (amounts: MoneyAmount[]) => intl.formatCurrency(valueIn(amounts), { currency })
  return (
    <LumoScrollView contentContainerStyle={pageContent} refreshing={refreshing} onRefresh={refresh}>
      <View style={styles.figures}>
        <HeadlineAmount
          label={intl.formatMessage(balancesMessages.available)}
          amount={{ value: valueIn(account.available), currency }}
        />
        <Rows>
          <AmountRow
            isPlain
            name={intl.formatMessage(balancesMessages.incoming)}
            amount={format(account.inboundPending)}
          />
          <AmountRow
            isPlain
            name={intl.formatMessage(balancesMessages.outgoing)}
            amount={format(account.outboundPending)}
          />
        </Rows>
      </View>
      <AddressSection {...shown} canRequest={account.type === 'storage' && account.status === 'open'} />
      {currency === defaultCurrency && <Cards financialAccountId={account.id} limit={3} />}
      {newUI ? (
        <NewFinancialAccountActivitySection {...shown} />
      ) : (
        <View style={inset}>
          <ActivitySection {...shown} />
        </View>
      )}
    </LumoScrollView>
  )
}

const styles = StyleSheet.create({ figures: { gap: dsSizes.padding.spacing4 } })
