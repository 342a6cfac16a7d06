import { useNavigation } from 'expo-router'
import type { NavigationProp, ParamListBase } from 'expo-router/react-navigation'
import { useCallback } from 'react'
import { useTabReturn } from '@/navigation/tabs/useTabReturn'
import { useRouteParams } from '@/navigation/useRouteParams'

/** The financial account to which "View all" has narrowed the cards tab. Leaving the tab ends that. */
export function useCardsTabAccount(): string | undefined {
  const navigation = useNavigation<NavigationProp<ParamListBase>>()
  const { financialAccountId } = useRouteParams('/cards')
  const showAll = useCallback(() => {
    if (financialAccountId) navigation.setParams({ financialAccountId: undefined })
  }, [navigation, financialAccountId])
  useTabReturn('cards', showAll)
  return financialAccountId
}
