/*
 * Lists the currencies that the account can still take and opens the summary for the one that is
 * tapped. The screen gives openSummary to AddCurrencyListHeadless and gets back a result, whose
 * status decides what CurrencyList shows: a loading view, an error with a retry, a note that
 * nothing is left, or the rows.
 */
import { AddCurrencyListHeadless } from '@/money-management'
import type { AddCurrencyListResult } from '@/money-management/accounts/lifecycle/addCurrencySteps'
import { router } from '@/navigation/router'
import { useFlow } from '@/navigation/useFlow'
import { useNavigationOptions } from '@/ui/flow/useNavigationOptions'
import { LoadingScreen } from '@/ui/kit/LoadingScreen'
import LumoScrollView from '@/ui/kit/LumoScrollView'
import { MessageScreen } from '@/ui/kit/MessageScreen'
import { CurrencyCircleFlag } from '@/ui/money/CurrencyCircleFlag'
import { LookText, pageContent } from '@/ui/sections/look'
import { useIntl } from '@wisp/intl'
import { AmountRow, getCurrencyName, ROW_ICON_SIZE, Rows } from '../parts/rows'
import { Block } from '../parts/Sheet'
import { useAddCurrencyFlow } from './addCurrencyFlow'
import { addCurrencyMessages as messages } from './addCurrencyMessages'

export function AddCurrencyListScreen() {
  const { financialAccountId } = useAddCurrencyFlow()
  useNavigationOptions({ title: useIntl().formatMessage(messages.title), onClose: useFlow().close })
  // The currency travels in the route, not in the flow context, so the summary screen has to check
  // it against the addable ones.
  const openSummary = (currency: string) =>
    router.push({ pathname: '/addCurrencyFlow/summary', params: { financialAccountId, currency } })
  return (
    <AddCurrencyListHeadless onSelectCurrency={openSummary}>
      {(list) => <CurrencyList list={list} />}
    </AddCurrencyListHeadless>
  )
}

function CurrencyList({ list }: { list: AddCurrencyListResult }) {
  const intl = useIntl()
  // Comes from the layout and remounts the headless component there, so the retry starts from a
  // fresh load.
  const { restart } = useAddCurrencyFlow()
  if (list.status === 'loading') return <LoadingScreen />
  if (list.status === 'error')
    return (
      <MessageScreen type="error" title={intl.formatMessage(messages.loadFailed)} onActionPressed={restart} />
    )
  // Besides loading and error, a status other than ready means that there is nothing to choose.
  // Past this line the type is narrowed to the result with addableCurrencies.
  if (list.status !== 'ready') return <MessageScreen title={intl.formatMessage(messages.none)} />
  return (
    <LumoScrollView contentContainerStyle={pageContent}>
      <Block>
        <LookText kind="label">{intl.formatMessage(messages.choose)}</LookText>
      </Block>
      <Rows>
        {list.addableCurrencies.map((currency) => (
          <AmountRow
            key={currency}
            icon={<CurrencyCircleFlag currency={currency} size={ROW_ICON_SIZE} />}
            name={getCurrencyName(intl, currency)}
            detail={currency.toUpperCase()}
            onPress={() => list.onSelectCurrency(currency)}
          />
        ))}
      </Rows>
    </LumoScrollView>
  )
}
