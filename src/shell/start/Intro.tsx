/*
 * Fills the screen with the brand's colour, without logo or text.
 */
import SplashScreen from '@/ui/kit/splash/SplashScreen'

export function Intro() {
  return <SplashScreen />
}
