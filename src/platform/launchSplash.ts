import { requireOptionalNativeModule } from 'expo'
import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen'

const SplashSpinnerModule = requireOptionalNativeModule<{ hide: () => void }>('SplashSpinnerModule')

const ignore = () => undefined

/** The native splash screen. A browser has none. */
export const launchSplash = {
  /** Call once at module load; otherwise the splash screen hides when the first screen renders. */
  keep: () => void preventAutoHideAsync().catch(ignore),
  /** Also hides the spinner above the splash screen, in builds that have one. */
  hide: () => {
    SplashSpinnerModule?.hide()
    hideAsync().catch(ignore)
  },
}
