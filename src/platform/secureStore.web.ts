import { askForBiometrics, type BiometricOutcome } from './biometricDialog.web'
import type { SecureStore, SecureStoreOptions } from './secureStore.types'

// A page has no keychain. Entries are encrypted with a non-extractable key that the browser holds, so neither another
// page nor a copy of the profile's plain storage reveals them.
const databaseName = 'tillbook-secure'
const keyEntry = 'key'

let database: Promise<IDBDatabase> | undefined

function open(): Promise<IDBDatabase> {
  database ??= new Promise((resolve, reject) => {
    const request = indexedDB.open(databaseName, 1)
    request.onupgradeneeded = () => {
      request.result.createObjectStore('keys')
      request.result.createObjectStore('entries')
    }
    request.onsuccess = () => resolve(request.result)
    request.onerror = () => reject(request.error ?? new Error('The secure database did not open'))
  })
  return database
}

async function run<Result>(
  store: 'keys' | 'entries',
  mode: IDBTransactionMode,
  action: (store: IDBObjectStore) => IDBRequest<Result>,
): Promise<Result> {
  const transaction = (await open()).transaction(store, mode)
  const request = action(transaction.objectStore(store))
  return new Promise((resolve, reject) => {
    transaction.oncomplete = () => resolve(request.result)
    transaction.onabort = () => reject(transaction.error ?? new Error('The secure database refused'))
  })
}

async function encryptionKey(): Promise<CryptoKey> {
  const stored = await run<CryptoKey | undefined>('keys', 'readonly', (store) => store.get(keyEntry))
  if (stored) return stored
  const made = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, [
    'encrypt',
    'decrypt',
  ])
  // Two tabs may race here. `add` keeps the first key; overwriting it would make that tab's entries unreadable.
  await run('keys', 'readwrite', (store) => store.add(made, keyEntry)).catch(() => undefined)
  return run<CryptoKey>('keys', 'readonly', (store) => store.get(keyEntry))
}

let key: Promise<CryptoKey> | undefined
const getKey = () => (key ??= encryptionKey())

type Entry = { iv: Uint8Array<ArrayBuffer>; data: ArrayBuffer }

const nameOf = (name: string, { keychainService = '', accessGroup = '' }: SecureStoreOptions = {}) =>
  [keychainService, accessGroup, name].join('|')

// The error codes that the native secure store uses.
const refusals: Partial<Record<BiometricOutcome, string>> = {
  cancelled: 'ERR_AUTHENTICATION',
  enrollmentChanged: 'ERR_DECRYPT',
  failed: 'ERR_UNKNOWN',
}

/** Shows the simulated prompt for an entry that requires authentication, and rejects like the native one. */
async function passPrompt(access: 'read' | 'write', options: SecureStoreOptions = {}): Promise<void> {
  if (!options.requireAuthentication) return
  const outcome = await askForBiometrics(options.authenticationPrompt)
  // A write binds the entry to the current enrollment, so an enrollment change does not fail it.
  if (outcome === 'passed' || (outcome === 'enrollmentChanged' && access === 'write')) return
  throw Object.assign(new Error('The secure store stays closed'), { code: refusals[outcome] })
}

export const secureStore: SecureStore = {
  async getItem(name, options) {
    const entry = await run<Entry | undefined>('entries', 'readonly', (store) =>
      store.get(nameOf(name, options)),
    )
    if (!entry) return null
    await passPrompt('read', options)
    const plain = await crypto.subtle.decrypt({ name: 'AES-GCM', iv: entry.iv }, await getKey(), entry.data)
    return new TextDecoder().decode(plain)
  },
  async setItem(name, value, options) {
    await passPrompt('write', options)
    const iv = crypto.getRandomValues(new Uint8Array(12))
    const text = new TextEncoder().encode(value)
    const data = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, await getKey(), text)
    await run('entries', 'readwrite', (store) => store.put({ iv, data }, nameOf(name, options)))
  },
  async deleteItem(name, options) {
    await run('entries', 'readwrite', (store) => store.delete(nameOf(name, options)))
  },
}
