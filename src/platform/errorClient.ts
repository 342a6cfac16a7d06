import { init, reactNavigationIntegration, type ReactNativeOptions } from '@sentry/react-native'

const navigation = reactNavigationIntegration()

type ErrorClientOptions = Pick<ReactNativeOptions, 'beforeBreadcrumb' | 'beforeSend' | 'dsn' | 'environment'>

export function startErrorClient(options: ErrorClientOptions): void {
  // Neither addresses nor what people type: names of events and errors are enough to follow a crash.
  init({ ...options, sendDefaultPii: false, integrations: [navigation] })
}

/** Tells the client's reports where in the app the user was. Takes the router's container reference. */
export function trackNavigation(container: unknown): void {
  navigation.registerNavigationContainer(container)
}
