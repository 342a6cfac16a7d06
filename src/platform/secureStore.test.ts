/*
 * Runs the iOS branch of `secureStore.setItem` against an in-memory keychain that counts prompts.
 * Reading or overwriting an existing key counts as one prompt and creating a key as none, so the
 * total shows in which state each call found the entry.
 */
import * as ExpoSecureStore from 'expo-secure-store'
import { Platform } from 'react-native'
import { secureStore } from './secureStore'

/**
 * Jest hoists `jest.mock` above these lines and lets its factory refer to outer variables only if
 * their names start with `mock`.
 */
const mockEntries = new Map<string, string>()
const mockPrompt = jest.fn()

// The keychain of iOS, which lets an entry be created without a prompt.
jest.mock('expo-secure-store', () => ({
  getItemAsync: jest.fn(async (key: string) => {
    if (mockEntries.has(key)) mockPrompt()
    return mockEntries.get(key) ?? null
  }),
  setItemAsync: jest.fn(async (key: string, value: string) => {
    if (mockEntries.has(key)) mockPrompt()
    mockEntries.set(key, value)
  }),
  deleteItemAsync: jest.fn(async (key: string) => void mockEntries.delete(key)),
}))

test('on iOS, a protected write prompts once, for a new entry too, and fails with the prompt', async () => {
  jest.replaceProperty(Platform, 'OS', 'ios')
  const write = () => secureStore.setItem('binding', '1', { requireAuthentication: true })
  await write()
  expect(mockPrompt).toHaveBeenCalledTimes(1)
  await write()
  // The entry exists by now, yet the total rises by one and not by two, because it is deleted
  // before it is set.
  expect(mockPrompt).toHaveBeenCalledTimes(2)

  // Rejects only the next read, which is the read-back inside the write.
  jest.mocked(ExpoSecureStore.getItemAsync).mockRejectedValueOnce(new Error('User canceled the operation.'))
  await expect(write()).rejects.toThrow('canceled')
})
