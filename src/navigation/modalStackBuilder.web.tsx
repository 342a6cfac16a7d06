import { useNavigationBuilder as build } from 'expo-router/react-navigation'
import { layOutScreen } from './ScreenRenewal'

export * from 'expo-router/react-navigation'

/** The browser's stack ignores `screenLayout`. `metro.config.js` gives it this module in place of the one it imports. */
export const useNavigationBuilder: typeof build = (createRouter, options) =>
  build(createRouter, { ...options, screenLayout: layOutScreen })
