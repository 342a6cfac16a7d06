import { init, reactNavigationIntegration, type ReactNativeOptions } from '@sentry/react-native'

const navigation = reactNavigationIntegration()

type ErrorClientOptions = Pick<ReactNativeOptions, 'beforeBreadcrumb' | 'beforeSend' | 'dsn' | 'environment'>

export function startErrorClient(options: ErrorClientOptions): void {
  // Send no personal data or user input: event and error names are enough to trace a crash.
  init({ ...options, sendDefaultPii: false, integrations: [navigation] })
}

/** Adds navigation events to error reports. Takes the router's container ref. */
export function trackNavigation(container: unknown): void {
  navigation.registerNavigationContainer(container)
}
