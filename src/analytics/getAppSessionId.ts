import { randomUUID } from 'expo-crypto'

let appSessionId: string | undefined

/** One id per app launch, shared by analytics events and web views. */
export function getAppSessionId(): string {
  appSessionId ??= randomUUID().toLowerCase()
  return appSessionId
}
