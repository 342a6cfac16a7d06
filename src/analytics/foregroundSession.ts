/*
 * Reports when the app enters and leaves the foreground, linking both events through one session
 * id. `reportForeground` creates the session or reuses the running one, and `reportBackground`
 * ends it and reports its length.
 */
import { randomUUID } from 'expo-crypto'
import { getSystemColorScheme } from '@/platform/colorScheme'
import {
  getA11yBooleans,
  getA11yFontScale,
  getNotificationStatus,
  getScreenOrientation,
} from './deviceConditions'
import type { Analytics } from './useAnalytics'

type ForegroundSession = { sessionId: string; startedAt: number }

/** Lasts from entering the foreground until entering the background. Shared by the process, not tied to a screen. */
let session: ForegroundSession | undefined

export function getOrCreateForegroundSession(): ForegroundSession {
  session ??= { sessionId: randomUUID(), startedAt: Date.now() }
  return session
}

export async function reportForeground(track: Analytics['track']): Promise<void> {
  // Taken before the device queries, so their duration counts as foreground time and the event
  // keeps this id even if the session ends meanwhile.
  const { sessionId } = getOrCreateForegroundSession()
  const [notificationStatus, flags, fontScale] = await Promise.all([
    getNotificationStatus(),
    getA11yBooleans(),
    getA11yFontScale(),
  ])
  await track('became_active.viewed', {
    foreground_session_id: sessionId,
    screen_orientation: getScreenOrientation(),
    notification_status: notificationStatus,
    dark_mode: getSystemColorScheme() === 'dark',
    a11y_font_scale: fontScale,
    a11y_bold_text: flags.boldText,
    a11y_size_category: 'l',
    a11y_button_shapes: false,
    a11y_darker_colors: false,
    a11y_inverted_colors: flags.invertedColors,
    a11y_reduced_animations: flags.reducedMotion,
    a11y_voice_over: flags.screenReader,
  })
}

export async function reportBackground(track: Analytics['track']): Promise<void> {
  if (!session) return
  const { sessionId, startedAt } = session
  // Cleared before the await, so a second background report finds no session and sends nothing.
  session = undefined
  // The elapsed time is in seconds: 90,500 ms is sent as 90.5.
  await track('entered_background.viewed', {
    foreground_session_id: sessionId,
    foreground_elapsed_time: (Date.now() - startedAt) / 1000,
  })
}

export function forgetForegroundSession(): void {
  session = undefined
}
