// What only a device has, beyond what jest.setup.js and jest-expo replace. Nothing of src/ is replaced here.
import { join } from 'node:path'
import type { EmailLauncherModule } from '@/platform/emailLauncher'
import type {
  AndroidPrivacyScreen,
  PrivacyScreen as PrivacyScreenModule,
} from '@/platform/privacyScreen.types'
import type { SharedPreferences } from '@/platform/sharedPreferences.types'
import { ExpoFetchModule } from './network'
import { WebCookies } from './webCookies'

jest.unmock('@/analytics/eventQueue')

// In a debug build this library throws where a gesture has no root view above it, and in a test it does not check.
jest.mock('react-native-gesture-handler/lib/commonjs/utils', () => ({
  ...jest.requireActual('react-native-gesture-handler/lib/commonjs/utils'),
  isTestEnv: () => false,
}))

// Metro finds the route files.
const mockAppFolder = join(__dirname, '../app')
jest.mock('expo-router/_ctx', () => ({
  ctx: require('expo-router/build/testing-library/require-context-ponyfill').default(mockAppFolder),
}))
// These talk to the dev server.
jest.mock('@expo/metro-runtime', () => ({}))
jest.mock('@expo/log-box/lib', () => ({ setupLogBox: () => undefined }))

jest.mock('expo-secure-store', () => {
  const { secureStore } = require('@/platform/__mocks__/secureStore')
  return {
    getItemAsync: secureStore.getItem,
    setItemAsync: secureStore.setItem,
    canUseBiometricAuthentication: () => false,
    deleteItemAsync: secureStore.deleteItem,
  }
})
jest.mock('expo-application', () => ({
  applicationId: 'com.zorvak.tillbook',
  nativeApplicationVersion: '1.0.0',
  nativeBuildVersion: '1',
  getInstallationTimeAsync: async () => new Date(),
}))
jest.mock('expo-localization', () => ({
  getLocales: () => [{ languageTag: 'en-US', languageCode: 'en', regionCode: 'US' }],
  getCalendars: () => [{ timeZone: 'America/New_York' }],
}))
jest.mock('expo-network', () => ({
  getNetworkStateAsync: async () => ({ type: 'WIFI', isConnected: true, isInternetReachable: true }),
  addNetworkStateListener: () => ({ remove: () => undefined }),
}))
jest.mock('expo-local-authentication', () => ({
  ...jest.requireActual('expo-local-authentication'),
  isEnrolledAsync: async () => false,
  supportedAuthenticationTypesAsync: async () => [],
}))
jest.mock('expo-font', () => ({ ...jest.requireActual('expo-font'), useFonts: () => [true, null] }))
jest.mock('expo-linking', () => ({
  ...jest.requireActual('expo-linking'),
  createURL: (path: string) => `zorvak://${path}`,
}))
jest.mock('react-native-safe-area-context', () => require('react-native-safe-area-context/jest/mock').default)
jest.mock('@react-native-community/datetimepicker', () => ({
  __esModule: true,
  default: 'DateTimePicker',
  DateTimePickerAndroid: { open: () => undefined },
}))
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }))

// An error that the app reports fails the test like one that it logs.
jest.mock('@sentry/react', () => ({
  ...jest.requireActual('@sentry/react'),
  captureException: (error: unknown) => console.error('Reported:', error),
}))

// Our own modules that only Android has. No previous app has left any preferences.
const nothing = () => null
const done = async () => undefined
const androidModules = {
  SharedPreferences: {
    getString: nothing,
    getInt: nothing,
    getLong: nothing,
    getFloat: nothing,
    getBoolean: nothing,
    getAllKeys: () => [],
    getCookieValue: nothing,
    putString: nothing,
    putBoolean: nothing,
  } satisfies SharedPreferences,
  PrivacyScreen: {
    setEnabled: done,
    setModalVisible: done,
    addListener: () => ({ remove: nothing }),
    supportsExternalModalTracking: false,
  } satisfies AndroidPrivacyScreen,
  SensitiveClipboard: { setString: done },
  EmailLauncher: { openInbox: done } satisfies EmailLauncherModule,
}
const PrivacyScreen: PrivacyScreenModule = { setEnabled: done, setBiometricPromptActive: done }

Object.assign(
  globalThis.expo.modules,
  { ExpoFetchModule, PrivacyScreen, WebCookies },
  process.env.EXPO_OS === 'android' && androidModules,
)
// React Native's own classes, which can do less than Node's.
const { Headers, Request, Response } = jest.requireActual<typeof globalThis>('whatwg-fetch')
Object.assign(globalThis, { Headers, Request, Response })

// Node has these, and the phone's engine does not. In shipped code, .oxlintrc.json refuses them too.
const unavailable: [object, string[]][] = [
  [Array.prototype, ['toSorted']],
  [
    Intl,
    [
      'DisplayNames',
      'ListFormat',
      'Locale',
      'PluralRules',
      'RelativeTimeFormat',
      'Segmenter',
      'supportedValuesOf',
    ],
  ],
  [Intl.DateTimeFormat.prototype, ['formatRange', 'formatRangeToParts']],
  [Intl.NumberFormat.prototype, ['formatRange', 'formatRangeToParts']],
  [
    globalThis,
    [
      'Atomics',
      'BroadcastChannel',
      'CustomEvent',
      'Event',
      'EventTarget',
      'FinalizationRegistry',
      'MessageChannel',
      'PerformanceObserver',
      'SharedArrayBuffer',
      'WebAssembly',
      'crypto',
    ],
  ],
]
for (const [owner, names] of unavailable) for (const name of names) Reflect.deleteProperty(owner, name)
