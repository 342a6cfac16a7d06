import type { SecureStore, SecureStoreOptions } from '../secureStore.types'

// For tests: `jest.mock('@/platform/secureStore')`. Like the real one, it keeps items of different groups apart.
const items = new Map<string, string>()

const nameOf = (key: string, { keychainService = '', accessGroup = '' }: SecureStoreOptions = {}) =>
  [keychainService, accessGroup, key].join('|')

export const secureStore: SecureStore = {
  getItem: async (key, options) => items.get(nameOf(key, options)) ?? null,
  setItem: async (key, value, options) => void items.set(nameOf(key, options), value),
  deleteItem: async (key, options) => void items.delete(nameOf(key, options)),
}
