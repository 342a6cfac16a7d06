import { getAppSessionId } from '@/analytics/getAppSessionId'
import { CookieNames } from './CookieNames'

export type WebViewCookie = { name: string; value: string }

/** The identifiers by which the backend recognizes a device. */
export type DeviceIdentifiers = {
  machineIdentifier?: string | null
  privateMachineIdentifier?: string | null
  lsid?: string | null
}

type Credentials = { sessionId?: string | null; authToken?: string | null }

/** The cookies for a web view. Those without a value are left out. */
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
