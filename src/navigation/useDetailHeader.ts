import { useNavigation } from 'expo-router'
import { useLayoutEffect } from 'react'

const drawNothing = () => null

/** The header of a screen that shows one thing: its name, without the create menu of the lists. */
export function useDetailHeader(title: string | undefined): void {
  const navigation = useNavigation()
  useLayoutEffect(() => {
    if (title === undefined) return
    navigation.setOptions({ title, headerShadowVisible: true, headerRight: drawNothing })
  }, [navigation, title])
}
