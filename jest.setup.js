// Apollo Client reads the user agent to look for its developer tools, and Node has none.
if (!globalThis.navigator?.userAgent) {
  Object.defineProperty(globalThis, 'navigator', { value: { userAgent: 'jest' }, configurable: true })
}

// The phone's key-value storage, in memory.
jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
)

// The native module is missing in Jest, so `randomUUID` would return no id.
jest.mock('expo-crypto', () => ({
  ...jest.requireActual('expo-crypto'),
  randomUUID: () => require('node:crypto').randomUUID(),
}))

// These packages refuse to load outside a built app.
jest.mock('react-native-keyboard-controller', () => require('react-native-keyboard-controller/jest'))
jest.mock('expo-notifications', () => ({
  AndroidImportance: {},
  IosAuthorizationStatus: { PROVISIONAL: 3 },
  getPermissionsAsync: async () => ({ status: 'granted', canAskAgain: true }),
  unregisterForNotificationsAsync: async () => undefined,
  dismissAllNotificationsAsync: async () => undefined,
  setNotificationChannelAsync: async () => null,
  setNotificationHandler: () => undefined,
  addNotificationReceivedListener: () => ({ remove: () => undefined }),
  addNotificationResponseReceivedListener: () => ({ remove: () => undefined }),
  getLastNotificationResponse: () => null,
}))
globalThis.expo.modules.ExpoPushTokenManager = { getDevicePushTokenAsync: async () => 'push-token' }

jest.mock('expo-video', () => {
  const player = {
    play: () => undefined,
    replay: () => undefined,
    addListener: () => ({ remove: () => undefined }),
  }
  return { VideoView: 'VideoView', useVideoPlayer: () => player }
})

// jest-expo's own mock resolves to nothing.
jest.mock('expo-location', () => ({
  getForegroundPermissionsAsync: async () => ({ status: 'undetermined', canAskAgain: true }),
  requestForegroundPermissionsAsync: async () => ({ status: 'granted', canAskAgain: true }),
}))

// Otherwise analytics events would go to a real server, and the queue's timers would keep Jest from exiting.
jest.mock('./src/analytics/eventQueue', () => ({ queueEvent: jest.fn(async () => true) }))

// Loading this package starts an interval, which would keep Jest from exiting.
jest.mock('@sentry/react-native', () => ({
  init: () => undefined,
  reactNavigationIntegration: () => ({ registerNavigationContainer: () => undefined }),
}))

// An answer is rendered in a task of its own, after the promise that a test awaits.
jest.mock('@testing-library/react-native', () => {
  const library = jest.requireActual('@testing-library/react-native')
  // The real one, also when a test replaces the timers.
  const { setTimeout } = globalThis
  const finishRendering = async (promise) => {
    const value = await promise
    await new Promise((resolve) => setTimeout(resolve))
    return value
  }
  const act = (callback) =>
    library.act(() => {
      const result = callback()
      return typeof result?.then === 'function' ? finishRendering(result) : result
    })
  // `screen` is a getter, and a copy of its value would stay empty.
  const exported = Object.getOwnPropertyDescriptors(library)
  return Object.defineProperties({}, { ...exported, act: { value: act, enumerable: true } })
})
