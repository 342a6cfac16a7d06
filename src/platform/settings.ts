/*
 * Gives the app the origins of its servers, each from an environment variable or else a fixed
 * default. Expo replaces these variables while bundling, and only where `process.env.NAME` is
 * written out, so they cannot be looked up by a computed name.
 */
import type { Settings } from './settings.types'

/**
 * A constant of its own because `pages` falls back to it.
 */
const tillbook = process.env.EXPO_PUBLIC_TILLBOOK_URL ?? 'https://tillbook.zorvak.com'

export const settings: Settings = {
  tillbook,
  api: process.env.EXPO_PUBLIC_API_URL ?? 'https://api.zorvak.com',
  files: process.env.EXPO_PUBLIC_FILES_URL ?? 'https://files.zorvak.com',
  analytics: process.env.EXPO_PUBLIC_ANALYTICS_URL ?? 'https://events.zorvak.com',
  pages: process.env.EXPO_PUBLIC_PAGES_URL ?? tillbook,
  support: process.env.EXPO_PUBLIC_SUPPORT_URL ?? 'https://support.zorvak.com',
  waitlist: process.env.EXPO_PUBLIC_WAITLIST_URL ?? 'https://previews.zorvak.com',
  observability: process.env.EXPO_PUBLIC_OBSERVABILITY_URL ?? 'https://observability.zorvak.com',
}
