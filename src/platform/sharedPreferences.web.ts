import type { SharedPreferences as Module } from './sharedPreferences.types'

// A browser never had the previous app, so the files are empty until this app writes to them.
const entryName = (file: string, key: string) => `preferences:${file}:${key}`

function read<Value>(file: string, key: string): Value | null {
  const text = localStorage.getItem(entryName(file, key))
  return text === null ? null : (JSON.parse(text) as Value)
}

function write(file: string, key: string, value: string | boolean): void {
  localStorage.setItem(entryName(file, key), JSON.stringify(value))
}

export const SharedPreferences: Module | null = {
  getString: read,
  getInt: read,
  getLong: read,
  getFloat: read,
  getBoolean: read,
  getAllKeys: (file, keyPrefix) =>
    Object.keys(localStorage)
      .filter((name) => name.startsWith(entryName(file, keyPrefix)))
      .map((name) => name.slice(entryName(file, '').length)),
  getCookieValue: () => null,
  putString: write,
  putBoolean: write,
}
