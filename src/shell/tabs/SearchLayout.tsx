/*
 * Builds the search stack, with the search screen first and then the results and a payout's
 * transactions. The options of the results are computed from the route by
 * `getSearchResultsOptions`, because their title depends on what was searched.
 */
import LumoStack from '@/navigation/LumoStack'
import { rootTabMessages } from '@/navigation/tabs/rootTabMessages'
import { SearchCategoryVisitProvider } from '@/ui/screen/Search/availability/SearchCategoryVisitProvider'
import { useIntl } from '@wisp/intl'
import { getSearchResultsOptions } from './getSearchResultsOptions'
import { useRootTabStack } from './useRootTabStack'

export function SearchLayout() {
  const intl = useIntl()
  const { newUI, screenOptions, indexOptions, titled } = useRootTabStack()
  // The provider encloses the whole stack, so the search screen and its results share one
  // instance. A results route opened without params has them undefined, hence the empty object.
  return (
    <SearchCategoryVisitProvider>
      <LumoStack initialRouteName="index" screenOptions={screenOptions}>
        <LumoStack.Screen
          name="index"
          options={{ title: intl.formatMessage(rootTabMessages.search), ...indexOptions }}
        />
        <LumoStack.Screen
          name="results"
          options={({ route, navigation }) =>
            getSearchResultsOptions(intl, newUI, route.params ?? {}, () => navigation.goBack())
          }
        />
        <LumoStack.Screen name="payout/[payoutId]/transactions" options={titled('payoutTransactions')} />
      </LumoStack>
    </SearchCategoryVisitProvider>
  )
}
