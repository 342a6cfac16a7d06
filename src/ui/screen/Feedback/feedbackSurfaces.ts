/*
 * Maps each place that asks for feedback to a tag and a screen name, and builds from them the page
 * path and the message text of a request. `useSendFeedback` calls both builders for each request
 * it sends.
 */
import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application'

/** The tag tells the receiving team which kind of feedback it is. */
const surfaces = {
  home: { tag: 'mobile_feedback', screen: 'home' },
  balances: { tag: 'mobile_balances_feedback', screen: 'balances' },
  search: { tag: 'mobile_feedback', screen: 'search' },
} as const

export type FeedbackSurface = keyof typeof surfaces

export type FeedbackEventFields = {
  feedback_surface: FeedbackSurface
  feedback_screen: string
  feedback_trigger: 'passive' | 'auto_present'
}

export const FEEDBACK_FLAG = 'ivro_feedback_button_enabled'
export const FEEDBACK_MAX_LENGTH = 1000

const lookName = (newUI: boolean) => (newUI ? 'new-ui' : 'classic')

/**
 * For example, `balances` in the new UI gives `/mobile/app/new-ui/tab-balances`.
 */
export function feedbackPage(surface: FeedbackSurface, newUI: boolean): string {
  return `/mobile/app/${lookName(newUI)}/tab-${surfaces[surface].screen}`
}

export function buildFeedbackMessage(surface: FeedbackSurface, text: string, newUI?: boolean): string {
  const { tag, screen } = surfaces[surface]
  const head = `${tag}: ${text.trim()}`
  // Without a native version the message ends here, so the `ui` line is dropped too.
  if (!nativeApplicationVersion) return head
  const app = `app: ${nativeApplicationVersion}${nativeBuildVersion ? ` (${nativeBuildVersion})` : ''}`
  // Only undefined omits this line; false still reports `ui: classic`.
  const ui = newUI === undefined ? '' : `\nui: ${lookName(newUI)}, tab-${screen}`
  return `${head}\n\n--\n${app}${ui}`
}
