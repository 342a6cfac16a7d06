import { useNavigation } from 'expo-router'
import { useLayoutEffect } from 'react'

const drawNothing = () => null

/** Sets a detail screen's header: its title, without the create menu that lists have. */
export function useDetailHeader(title: string | undefined): void {
  const navigation = useNavigation()
  useLayoutEffect(() => {
    if (title === undefined) return
    navigation.setOptions({ title, headerShadowVisible: true, headerRight: drawNothing })
  }, [navigation, title])
}
