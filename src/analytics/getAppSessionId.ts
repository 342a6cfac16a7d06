import { randomUUID } from 'expo-crypto'

let appSessionId: string | undefined

/** One id for this run of the app: its events and its web pages share it. */
export function getAppSessionId(): string {
  appSessionId ??= randomUUID().toLowerCase()
  return appSessionId
}
