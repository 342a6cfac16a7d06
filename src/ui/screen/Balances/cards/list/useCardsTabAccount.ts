import { useNavigation } from 'expo-router'
import { type NavigationProp, type ParamListBase, useRoute } from 'expo-router/react-navigation'
import { useCallback } from 'react'
import { useTabReturn } from '@/navigation/tabs/useTabReturn'
import { useRouteParams } from '@/navigation/useRouteParams'

/** The financial account to which "View all" has narrowed the cards tab. Leaving the tab ends that. */
export function useCardsTabAccount(): string | undefined {
  const navigation = useNavigation<NavigationProp<ParamListBase>>()
  const { key } = useRoute()
  const showAll = useCallback(() => {
    // Asks the navigator: each change of params calls this again, perhaps before the hidden tab has rendered.
    const { params } = navigation.getState().routes.find((route) => route.key === key) ?? {}
    if (params && 'financialAccountId' in params && params.financialAccountId)
      navigation.setParams({ financialAccountId: undefined })
  }, [navigation, key])
  useTabReturn('cards', showAll)
  return useRouteParams('/cards').financialAccountId
}
