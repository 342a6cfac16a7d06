import { requireOptionalNativeModule } from 'expo'
import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen'

const SplashSpinnerModule = requireOptionalNativeModule<{ hide: () => void }>('SplashSpinnerModule')

const ignore = () => undefined

/** The picture that the phone shows while the app starts. A browser has none. */
export const launchSplash = {
  /** Once, while the code loads: without it the picture goes with the first screen. */
  keep: () => void preventAutoHideAsync().catch(ignore),
  /** The spinner lies above the picture, in builds that have one. */
  hide: () => {
    SplashSpinnerModule?.hide()
    hideAsync().catch(ignore)
  },
}
