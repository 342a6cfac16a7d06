import { getAppSessionId } from '@/analytics/getAppSessionId'
import { CookieNames } from './CookieNames'

export type WebViewCookie = { name: string; value: string }

/** What the backend recognises a device by. */
export type DeviceIdentifiers = {
  machineIdentifier?: string | null
  privateMachineIdentifier?: string | null
  lsid?: string | null
}

type Credentials = { sessionId?: string | null; authToken?: string | null }

/** The cookies of a web page that the app shows, without those that have no value. */
export function getWebViewCookies(device: DeviceIdentifiers, credentials: Credentials = {}): WebViewCookie[] {
  const values = {
    session: credentials.sessionId,
    authToken: credentials.authToken,
    machineIdentifier: device.machineIdentifier,
    privateMachineIdentifier: device.privateMachineIdentifier,
    cid: device.lsid?.toLowerCase(),
    secureSid: getAppSessionId(),
  }
  return Object.entries(CookieNames).flatMap(([key, name]) => {
    const value = values[key as keyof typeof values]
    return value ? [{ name, value }] : []
  })
}
