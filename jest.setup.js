// The GraphQL client looks for its developer tools by the browser's name, which Node does not have.
if (!globalThis.navigator?.userAgent) {
  Object.defineProperty(globalThis, 'navigator', { value: { userAgent: 'jest' }, configurable: true })
}

// The phone's key-value storage, in memory.
jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
)

// Its native half is absent here, and would hand out no ids at all.
jest.mock('expo-crypto', () => ({
  ...jest.requireActual('expo-crypto'),
  randomUUID: () => require('node:crypto').randomUUID(),
}))

// These packages refuse to load outside a built app.
jest.mock('react-native-keyboard-controller', () => require('react-native-keyboard-controller/jest'))
jest.mock('expo-notifications', () => ({ getPermissionsAsync: async () => ({ status: 'undetermined' }) }))

// Product events would leave for a real server, and their queue looks after itself for ever: no run could end.
jest.mock('./src/analytics/eventQueue', () => ({ queueEvent: jest.fn(async () => true) }))
