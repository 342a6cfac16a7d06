/** "undetermined" until the user has been asked. */
export type PermissionStatus = 'granted' | 'undetermined' | 'denied'

export type PermissionState = {
  status: PermissionStatus
  /** Whether the system would still show its prompt. */
  canAskAgain: boolean
  /** Granted without asking the user: iOS lists such notifications, but shows no banner and plays no sound. */
  isQuiet?: boolean
}

/** Everything but `id` comes from the sender, unchecked. */
export type PhoneNotification = {
  id: string
  title?: string | null
  body?: string | null
  data?: unknown
  /** The raw payload of a remote push, where the platform keeps it apart from `data`. */
  triggerPayload?: unknown
}

export type NotificationResponse = {
  notification: PhoneNotification
  /** False when the user pressed one of the notification's action buttons. */
  isPlainTap: boolean
}

export type NotificationContent = { title?: string; body: string; data?: Record<string, unknown> }

type Unsubscribe = () => void

export type Notifications = {
  getPermission: () => Promise<PermissionState>
  /** Shows the system's prompt. `provisional` asks iOS for quiet notifications, which need no prompt. */
  requestPermission: (options: { provisional: boolean }) => Promise<PermissionState>
  /** Android files every notification under a channel, whose name appears in the system settings. */
  createChannel: (name: string) => Promise<void>
  /** Rejects when the push service is unreachable or the build has no settings for it. */
  getDeviceToken: () => Promise<string>
  /**
   * Ends pushes to this phone and removes those delivered. Rejects when the push service is unreachable, so call
   * `unregisterPhone`, which has it repeated.
   */
  unregister: () => Promise<void>
  /** From now on, a notification that arrives in the foreground is shown, without sound or badge. */
  showInForeground: () => void
  schedule: (content: NotificationContent, seconds: number) => Promise<void>
  onReceived: (listener: (notification: PhoneNotification) => void) => Unsubscribe
  onResponse: (listener: (response: NotificationResponse) => void) => Unsubscribe
  /** Also reports the tap that launched the app. */
  getLastResponse: () => NotificationResponse | null
  clearLastResponse: () => void
}
