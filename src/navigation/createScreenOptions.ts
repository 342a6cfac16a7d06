/*
 * Turns a screen's kind and a few overrides into options for the native stack.
 */
import type { NativeStackNavigationOptions } from 'expo-router'

export type ScreenKind = 'standard' | 'modal' | 'fullScreenModal' | 'fullScreen'

export type CreateScreenOptions = {
  kind?: ScreenKind
  title?: string | undefined
  headerShown?: boolean | undefined
  gestureEnabled?: boolean | undefined
}

const drawNothing = () => null

export default function createScreenOptions({
  kind = 'standard',
  title,
  headerShown,
  gestureEnabled,
}: CreateScreenOptions): NativeStackNavigationOptions {
  // An explicit `headerShown` wins, even `false`. Without one only 'standard' gets a header, so `{
  // kind: 'modal' }` yields `headerShown: false`.
  const options = { title, gestureEnabled, headerShown: headerShown ?? kind === 'standard' }
  // There is no default case, so the return type makes the compiler demand a branch for a new
  // kind.
  switch (kind) {
    case 'modal':
    case 'fullScreenModal':
      return {
        ...options,
        presentation: kind,
        animation: 'fade_from_bottom',
        ...(headerShown && { headerRight: drawNothing }),
      }
    case 'fullScreen':
      return { ...options, navigationBarColor: 'transparent', navigationBarTranslucent: true }
    case 'standard':
      return options
  }
}
