/*
 * Checks that a write started during an unfinished delete of the same name wins. The encryption is
 * real Web Crypto, while the database and localStorage are fakes placed on `globalThis`.
 * Installing them in `beforeAll` is early enough, because the store opens its database on first
 * use and not on import.
 */
import { webcrypto } from 'node:crypto'
import { secureStore } from './secureStore.web'

jest.mock('./biometricDialog.web', () => ({}))

/** A fake IndexedDB whose transactions take effect in request order and complete asynchronously. */
function createDatabase() {
  const stores: Record<string, Map<string, unknown>> = { keys: new Map(), entries: new Map() }
  const transaction = (name: string) => {
    const store = stores[name]!
    // The map changes as soon as the request is made, before the transaction completes, so the
    // order of requests decides what stays.
    const put = (value: unknown, key: string) => ({ result: store.set(key, value) })
    const objectStore = () => ({
      get: (key: string) => ({ result: store.get(key) }),
      add: put,
      put,
      delete: (key: string) => ({ result: store.delete(key) }),
    })
    const running = { objectStore, oncomplete: () => {} }
    // The timer gives `run` time to assign its own `oncomplete`. Called at once, the empty default
    // would run and the store's promise would never settle.
    setTimeout(() => running.oncomplete())
    return running
  }
  return { transaction }
}

beforeAll(() => {
  const items: Record<string, string> = {}
  const request = { result: createDatabase(), onsuccess: () => {} }
  Object.assign(globalThis, {
    crypto: webcrypto,
    indexedDB: { open: () => (setTimeout(() => request.onsuccess()), request) },
    localStorage: {
      getItem: (key: string) => items[key] ?? null,
      setItem: (key: string, value: string) => (items[key] = value),
    },
  })
})

test('an entry written while the previous one is still being deleted is kept', async () => {
  await secureStore.setItem('login', 'of one person')
  const removal = secureStore.deleteItem('login')
  // Both start together, but the write encrypts before it requests its put, so the delete is
  // requested first and the new value lands last.
  await Promise.all([removal, secureStore.setItem('login', 'of the next')])
  expect(await secureStore.getItem('login')).toBe('of the next')
  await secureStore.deleteItem('login')
  expect(await secureStore.getItem('login')).toBe(null)
})
