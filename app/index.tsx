/*
 * Shows the splash screen at the app's root path.
 */
import { SplashScreen } from '@/shell/start/SplashScreen'

export default function IntroRoute() {
  return <SplashScreen />
}
