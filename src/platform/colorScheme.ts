import { Appearance, useColorScheme as useReactNativeColorScheme } from 'react-native'
import type { ColorSchemes } from './colorScheme.types'

// While a scheme is forced, `Appearance` reports that one, so the system's scheme is read beforehand.
let systemScheme: ReturnType<ColorSchemes['getSystemColorScheme']>

export const setColorScheme: ColorSchemes['setColorScheme'] = (scheme) => {
  systemScheme = scheme === 'unspecified' ? undefined : getSystemColorScheme()
  Appearance.setColorScheme(scheme)
}

export const useColorScheme: ColorSchemes['useColorScheme'] = useReactNativeColorScheme

export const getSystemColorScheme: ColorSchemes['getSystemColorScheme'] = () =>
  systemScheme ?? Appearance.getColorScheme()
