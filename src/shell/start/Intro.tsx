import SplashScreen from './SplashScreen'

export function Intro() {
  return <SplashScreen />
}
