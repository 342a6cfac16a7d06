/**
 * The previous app's preference files, which stay on the phone after the upgrade. All calls are synchronous and throw
 * if a file cannot be read.
 */
export type SharedPreferences = {
  getString: (file: string, key: string, encrypted: boolean) => string | null
  getInt: (file: string, key: string, encrypted: boolean) => number | null
  getLong: (file: string, key: string, encrypted: boolean) => number | null
  getFloat: (file: string, key: string, encrypted: boolean) => number | null
  getBoolean: (file: string, key: string, encrypted: boolean) => boolean | null
  getAllKeys: (file: string, keyPrefix: string, encrypted: boolean) => string[]
  getCookieValue: (jar: string, key: string) => string | null
  /** `waits`: block until the value has been written to disk. */
  putString: (file: string, key: string, value: string, encrypted: boolean, waits: boolean) => void
  putBoolean: (file: string, key: string, value: boolean, encrypted: boolean, waits: boolean) => void
}
