import { useNavigation } from 'expo-router'
import { useRoute } from 'expo-router/react-navigation'
import { useLayoutEffect } from 'react'
import { useDetailHeader } from './useDetailHeader'

/**
 * Titles a list that has a screen of its own; as a page of a tab it has no title. A list of one object's records uses
 * the detail header, which has no create button.
 */
export function useListHeader(title: string, { isScoped }: { isScoped: boolean }): void {
  const navigation = useNavigation()
  const isPage = useRoute().name === 'index'
  useLayoutEffect(() => {
    if (!isPage) navigation.setOptions({ title })
  }, [navigation, isPage, title])
  useDetailHeader(isScoped ? title : undefined)
}
