/**
 * The preference files of the app that this one replaced, which an update leaves on the phone. Everything answers at
 * once; a file that cannot be read fails.
 */
export type SharedPreferences = {
  getString: (file: string, key: string, encrypted: boolean) => string | null
  getInt: (file: string, key: string, encrypted: boolean) => number | null
  getLong: (file: string, key: string, encrypted: boolean) => number | null
  getFloat: (file: string, key: string, encrypted: boolean) => number | null
  getBoolean: (file: string, key: string, encrypted: boolean) => boolean | null
  getAllKeys: (file: string, keyPrefix: string, encrypted: boolean) => string[]
  getCookieValue: (jar: string, key: string) => string | null
  /** `waits`: until the phone has the value on its disk. */
  putString: (file: string, key: string, value: string, encrypted: boolean, waits: boolean) => void
  putBoolean: (file: string, key: string, value: boolean, encrypted: boolean, waits: boolean) => void
}
