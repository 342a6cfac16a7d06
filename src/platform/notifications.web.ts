/*
 * Plays the part of a phone's notification system inside a browser page. The permission, token and
 * last tap are kept in localStorage and survive a reload, while listeners, banners and timers end
 * with the page. Both pushes and scheduled notifications go through `deliver`, which checks the
 * permission, shows a banner and informs the receivers. Clicking the banner leads to
 * `tapNotification`, which informs the responders.
 */
import { askInNativeDialog } from './nativeDialog.web'
import type {
  NotificationContent,
  NotificationResponse,
  Notifications,
  PermissionState,
  PhoneNotification,
} from './notifications.types'

declare global {
  // The permission until the user changes it. Tests set it before the app starts.
  var tillbookNotificationPermission: PermissionState | undefined
  // Plays a push from the server, which reaches only a registered phone. For tests and the console.
  var tillbookPush: ((content: NotificationContent) => void) | undefined
}

const keys = {
  permission: 'phone.notifications.permission',
  token: 'phone.notifications.token',
  lastResponse: 'phone.notifications.lastResponse',
}

/**
 * A missing key parses to null, so callers can supply a default with `??`. The type is asserted,
 * not checked.
 */
const read = <Value>(key: string) => JSON.parse(localStorage.getItem(key) ?? 'null') as Value | null
const write = (key: string, value: unknown) => localStorage.setItem(key, JSON.stringify(value))

/**
 * A stored choice wins over the global, which in turn wins over the state of a user who was never
 * asked.
 */
export const readPermission = (): PermissionState =>
  read<PermissionState>(keys.permission) ??
  globalThis.tillbookNotificationPermission ?? { status: 'undetermined', canAskAgain: true }

export const writePermission = (state: PermissionState): void => write(keys.permission, state)

const receivers = new Set<(notification: PhoneNotification) => void>()
const responders = new Set<(response: NotificationResponse) => void>()

/**
 * A set holds each function once, so if the same listener is added twice, the first unsubscribe
 * ends both.
 */
function listen<Listener>(listeners: Set<Listener>, listener: Listener) {
  listeners.add(listener)
  return () => void listeners.delete(listener)
}

/** The tap is kept until the app clears it, so loading the app afterwards plays a cold start. */
export function tapNotification(notification: PhoneNotification): void {
  const response = { notification, isPlainTap: true }
  // Stored before the responders run, so that one calling `clearLastResponse` clears this tap
  // instead of having it written afterwards.
  write(keys.lastResponse, response)
  for (const respond of responders) respond(response)
}

const bannerMs = 10_000
const bannerClass = 'phone-notification'
const bannerStyle = `position: fixed; inset: 8px 8px auto; z-index: 2147483647; width: calc(100% - 16px); max-width: 400px;
  margin: 0 auto; padding: 12px 16px; border: 1px solid #8884; border-radius: 20px; color-scheme: light dark;
  background: Canvas; color: CanvasText; font: 15px/1.4 system-ui; text-align: start; overflow-wrap: anywhere;
  box-shadow: 0 8px 32px #0004; cursor: pointer; pointer-events: auto`

function deliver(content: NotificationContent): void {
  // Checked on delivery, so a permission changed after scheduling still counts.
  if (readPermission().status !== 'granted') return
  const notification = { id: crypto.randomUUID(), ...content }
  const banner = document.createElement('button')
  banner.className = bannerClass
  banner.style.cssText = bannerStyle
  const title = document.createElement('strong')
  // Only the banner gets this fallback; receivers see the title as it was passed.
  title.textContent = content.title ?? 'Tillbook'
  // `append` makes a text node of the string, so markup in the body shows as plain text.
  banner.append(title, document.createElement('br'), content.body)
  banner.onclick = () => {
    banner.remove()
    tapNotification(notification)
  }
  document.body.append(banner)
  // Removing a banner that was already clicked away does nothing, so the timer needs no
  // cancelling.
  setTimeout(() => banner.remove(), bannerMs)
  for (const receive of receivers) receive(notification)
}
globalThis.tillbookPush = (content) => {
  if (read(keys.token)) deliver(content)
}

export const notifications: Notifications = {
  getPermission: async () => readPermission(),
  async requestPermission() {
    const before = readPermission()
    // A first refusal stores `denied` with `canAskAgain: true`, so the dialog can appear once
    // more. A second stores false, and later calls return here.
    if (before.status === 'granted' || !before.canAskAgain) return before
    const choice = await askInNativeDialog(
      'Notifications',
      ['Allow Tillbook to send you notifications?'],
      [
        ['granted', { label: 'Allow', tone: 'main' }],
        ['denied', { label: "Don't allow" }],
      ],
    )
    // Android stops asking after the second refusal.
    if (choice)
      writePermission({ status: choice, canAskAgain: choice === 'granted' || before.status !== 'denied' })
    // Read again because a dialog that ends without a choice writes nothing and leaves the earlier
    // state in force.
    return readPermission()
  },
  createChannel: async () => undefined,
  async getDeviceToken() {
    // Repeated calls return the same token until `unregister` removes it.
    const token = read<string>(keys.token) ?? `browser-${crypto.randomUUID()}`
    write(keys.token, token)
    return token
  },
  async unregister() {
    // The token gates only `tillbookPush`; timers started by `schedule` keep running.
    localStorage.removeItem(keys.token)
    for (const banner of document.querySelectorAll(`.${bannerClass}`)) banner.remove()
  },
  showInForeground: () => undefined,
  // Resolves as soon as the timer is set, not when the notification appears.
  schedule: async (content, seconds) => void setTimeout(() => deliver(content), seconds * 1000),
  onReceived: (listener) => listen(receivers, listener),
  onResponse: (listener) => listen(responders, listener),
  getLastResponse: () => read<NotificationResponse>(keys.lastResponse),
  clearLastResponse: () => localStorage.removeItem(keys.lastResponse),
}
